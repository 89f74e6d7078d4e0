import { serve } from '../_shared/serve.ts'
import { deleteAccount } from './deleteAccount.ts'

serve(deleteAccount)
