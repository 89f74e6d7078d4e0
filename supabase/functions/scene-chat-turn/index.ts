import { serve } from '../_shared/serve.ts'
import { sceneChatTurn } from './sceneChatTurn.ts'

serve(sceneChatTurn)
