import { type Handler, json, textField } from '../_shared/handler.ts'

/** Speech is scored on the device. Nothing listens here, so the learner passes without a score. */
export const pronunciationCheck: Handler = async (fields) => {
  textField(fields, 'audioBase64', 12_000_000)
  textField(fields, 'expectedText')
  return json({ transcript: '', score: 0, isCorrect: false, autoPass: true })
}
