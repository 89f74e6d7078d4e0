import { NativeModules, Platform } from 'react-native'

type Dialog = {
  title: string
  /** By what stands on the buttons. */
  answers: Map<string, () => void>
  /** Only Android's can be left without an answer. */
  leave?: () => void
}

/** The system's dialogs that wait for an answer. */
export const dialogs: Dialog[] = []

function show(dialog: Dialog) {
  dialogs.push(dialog)
}

type Config = Record<'title' | 'buttonPositive' | 'buttonNegative' | 'buttonNeutral', string> & {
  cancelable: boolean
}

/** DialogModule.kt, AlertFragment.kt */
const androidDialogs = {
  getConstants: () => ({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  }),
  showAlert(config: Config, _onError: unknown, onAction: (action: string, button?: number) => void) {
    const buttons = [config.buttonPositive, config.buttonNegative, config.buttonNeutral]
    const answers = buttons.flatMap((text, place): [string, () => void][] =>
      text ? [[text, () => onAction('buttonClicked', -1 - place)]] : [],
    )
    const leave = config.cancelable ? () => onAction('dismissed') : undefined
    show({ title: config.title, answers: new Map(answers), leave })
  },
}

type Args = { title: string; buttons: Record<string, string>[] }

/** RCTAlertManager.mm */
function alertWithArgs({ title, buttons }: Args, onPress: (button: number) => void) {
  const answers = buttons.flatMap((button) =>
    Object.entries(button).map(([key, text]): [string, () => void] => [text, () => onPress(Number(key))]),
  )
  show({ title, answers: new Map(answers) })
}

if (Platform.OS === 'android') NativeModules.DialogManagerAndroid = androidDialogs
else Object.assign(NativeModules.AlertManager, { alertWithArgs })

/** False while the last dialog has no such button. */
export function answerDialog(text: string): boolean {
  const answer = dialogs.at(-1)?.answers.get(text)
  if (!answer) return false
  dialogs.pop()
  answer()
  return true
}

/** The phone's own way back. False when the dialog insists on an answer. */
export function leaveDialog(): boolean {
  const leave = dialogs.at(-1)?.leave
  if (!leave) return false
  dialogs.pop()
  leave()
  return true
}
