import { type Handler, json, textField } from '../_shared/handler.ts'

/** Everything that belongs to the learner goes with the account. */
export const deleteAccount: Handler = async (fields, { client, userId }) => {
  textField(fields, 'confirmation')
  const { error } = await client.auth.admin.deleteUser(userId)
  if (error) throw error
  return json({ success: true })
}
