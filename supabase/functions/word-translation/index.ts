import { serve } from '../_shared/serve.ts'
import { wordTranslation } from './wordTranslation.ts'

serve(wordTranslation)
