import { serve } from '../_shared/serve.ts'
import { translateDialog } from './translateDialog.ts'

serve(translateDialog)
