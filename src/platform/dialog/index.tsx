import { Alert } from 'react-native'
import { cancelKey, type DialogButton, type DialogRequest, okButton } from './types'

/** Shows the system's dialog and answers with the key of the button pressed. */
export function confirmDialog<Key extends string = 'ok'>(request: DialogRequest<Key>): Promise<Key> {
  const buttons = request.buttons ?? [okButton as unknown as DialogButton<Key>]
  const left = cancelKey(buttons)
  return new Promise((resolve) => {
    Alert.alert(
      request.title,
      request.text,
      buttons.map(({ key, label, style }) => ({ text: label, style, onPress: () => resolve(key) })),
      { cancelable: left !== undefined, onDismiss: () => left !== undefined && resolve(left) },
    )
  })
}

/** Where dialogs are drawn: by the system on a phone. */
export function DialogHost() {
  return null
}
