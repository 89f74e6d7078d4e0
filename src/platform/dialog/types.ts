export interface DialogButton<Key extends string> {
  key: Key
  label: string
  style?: 'default' | 'cancel' | 'destructive'
}

export interface DialogRequest<Key extends string> {
  title: string
  text?: string
  /** Up to three. Without any there is one, "OK". */
  buttons?: readonly DialogButton<Key>[]
}

/** A dialog that is left without a button (system back, Escape) answers as its "cancel" button. */
export function cancelKey<Key extends string>(buttons: readonly DialogButton<Key>[]): Key | undefined {
  return buttons.find((button) => button.style === 'cancel')?.key
}

export const okButton: DialogButton<'ok'> = { key: 'ok', label: 'OK' }
