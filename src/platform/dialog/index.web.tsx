import { lazy, Suspense, useSyncExternalStore } from 'react'
import { dialogQueue } from './dialogQueue'
import { type DialogButton, type DialogRequest, okButton } from './types'

const DialogCard = lazy(() => import('./DialogCard').then((module) => ({ default: module.DialogCard })))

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
  return (
    <Suspense fallback={null}>
      <DialogCard key={dialog.id} dialog={dialog} />
    </Suspense>
  )
}
