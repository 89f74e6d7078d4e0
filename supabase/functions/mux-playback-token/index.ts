import { serve } from '../_shared/serve.ts'
import { playbackToken } from './playbackToken.ts'

serve(playbackToken)
