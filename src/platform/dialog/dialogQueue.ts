import type { DialogButton } from './types'

export interface OpenDialog {
  id: number
  title: string
  text?: string
  buttons: readonly DialogButton<string>[]
  answer: (key: string) => void
}

let open: readonly OpenDialog[] = []
let lastId = 0
const listeners = new Set<() => void>()

function publish(next: readonly OpenDialog[]) {
  open = next
  for (const listener of listeners) listener()
}

/** Dialogs of a browser wait here in order; the first one is on screen. */
export const dialogQueue = {
  add(dialog: Omit<OpenDialog, 'id' | 'answer'>, resolve: (key: string) => void) {
    lastId += 1
    const id = lastId
    const answer = (key: string) => {
      if (!open.some((one) => one.id === id)) return
      publish(open.filter((one) => one.id !== id))
      resolve(key)
    }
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
