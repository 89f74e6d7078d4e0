import { cancelKey, type DialogButton } from './types'

export interface OpenDialog {
  id: number
  title: string
  text?: string
  buttons: readonly DialogButton<string>[]
  answer: (key: string) => void
}

let open: readonly OpenDialog[] = []
let lastId = 0
/** Who else waits for the answer to a dialog, by its id. */
const twins = new Map<number, ((key: string) => void)[]>()
const listeners = new Set<() => void>()

function publish(next: readonly OpenDialog[]) {
  open = next
  for (const listener of listeners) listener()
}

/** Dialogs of a browser wait here in order; the first one is on screen. */
export const dialogQueue = {
  add(dialog: Omit<OpenDialog, 'id' | 'answer'>, resolve: (key: string) => void) {
    // A double tap asks twice. The question is shown once, and the second asker is told that it was cancelled.
    const same = open.find(({ title, text }) => title === dialog.title && text === dialog.text)
    if (same) return void twins.get(same.id)?.push((key) => resolve(cancelKey(dialog.buttons) ?? key))
    lastId += 1
    const id = lastId
    const answer = (key: string) => {
      if (!open.some((one) => one.id === id)) return
      publish(open.filter((one) => one.id !== id))
      resolve(key)
      for (const tell of twins.get(id) ?? []) tell(key)
      twins.delete(id)
    }
    twins.set(id, [])
    publish([...open, { ...dialog, id, answer }])
  },
  first: () => open[0],
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },
}
