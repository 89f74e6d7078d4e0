import { type Handler, json, Refusal, textField } from '../_shared/handler.ts'

export const playbackToken: Handler = async (fields, backend) => {
  const playbackUrl = await backend.signStream(textField(fields, 'playbackId', 300))
  if (!playbackUrl) throw new Refusal(404, 'There is no stream with this id')
  return json({ playbackUrl })
}
