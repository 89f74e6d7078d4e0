import { Alert, type AlertButton } from 'react-native'

/** The system's dialogs that wait for an answer. */
export const dialogs: { title: string; buttons: AlertButton[] }[] = []

Alert.alert = (title, _text, buttons = []) => {
  if (process.env.EXPO_OS === 'android' && buttons.length > 3) throw new Error('Android shows three buttons')
  dialogs.push({ title, buttons })
}

/** False while no dialog has such a button. */
export function answerDialog(text: string): boolean {
  const button = dialogs.at(-1)?.buttons.find((one) => one.text === text)
  if (!button) return false
  dialogs.pop()
  button.onPress?.()
  return true
}
