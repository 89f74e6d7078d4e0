import { serve } from '../_shared/serve.ts'
import { pronunciationCheck } from './pronunciationCheck.ts'

serve(pronunciationCheck)
