import { serve } from '../_shared/serve.ts'
import { replySuggestions } from './replySuggestions.ts'

serve(replySuggestions)
