import { serve } from '../_shared/serve.ts'
import { speech } from './speech.ts'

serve(speech)
