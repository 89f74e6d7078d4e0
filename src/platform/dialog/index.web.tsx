import { type ComponentType, lazy, Suspense, useEffect, useSyncExternalStore } from 'react'
import { createPortal } from 'react-dom'
import { withTimeLimit } from '@/core/withTimeLimit'
import { APP_FRAME_ID } from '@/platform/modal/appFrameId'
import { scripts } from '@/platform/scripts'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { semanticColors } from '@/ui/semanticColors'
import { dialogQueue, type OpenDialog } from './dialogQueue'
import { cancelKey, type DialogButton, type DialogRequest, okButton } from './types'

/** Whoever has pressed something waits no longer for it. */
const FETCH_LIMIT_MS = 3000
const fetchCard = () => import('./DialogCard')
// Most of what it tells happens without a connection.
scripts.fetchAhead(fetchCard)

const DialogCard = lazy<ComponentType<{ dialog: OpenDialog }>>(() =>
  withTimeLimit(fetchCard(), FETCH_LIMIT_MS).then(
    (module) => ({ default: module.DialogCard }),
    () => ({ default: BrowserDialog }),
  ),
)

/** The browser's own dialog, for when the card could not be fetched. */
function BrowserDialog({ dialog }: { dialog: OpenDialog }) {
  useEffect(() => {
    const { title, text, buttons, answer } = dialog
    const words = [title, text].filter(Boolean).join('\n\n')
    const other = cancelKey(buttons) ?? buttons[0]!.key
    const main = buttons.find(({ key }) => key !== other)?.key
    if (main === undefined) window.alert(words)
    answer(main !== undefined && window.confirm(words) ? main : other)
  }, [dialog])
  return null
}

/** Shows a dialog over the app and answers with the key of the button pressed. */
export function confirmDialog<Key extends string = 'ok'>(request: DialogRequest<Key>): Promise<Key> {
  const buttons = request.buttons ?? [okButton as unknown as DialogButton<Key>]
  return new Promise((resolve) => {
    dialogQueue.add({ title: request.title, text: request.text, buttons }, (key) => resolve(key as Key))
  })
}

/** Draws the dialog that is open. The shell mounts it once, above everything else. */
export function DialogHost() {
  const dialog = useSyncExternalStore(dialogQueue.subscribe, dialogQueue.first, () => undefined)
  if (!dialog) return null
  // Beside the sheets, which stand in the frame too: from deeper down no layer could lie above them.
  return createPortal(
    <Suspense fallback={<LoadingOverlay backdropOpacity={0.4} color={semanticColors.white} />}>
      <DialogCard key={dialog.id} dialog={dialog} />
    </Suspense>,
    document.getElementById(APP_FRAME_ID) ?? document.body,
  )
}
