import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import { revokeAppleAccess } from './revokeAppleAccess.ts'

/** Everything that belongs to the learner goes with the account. */
export const deleteAccount: Handler = async (fields, { client, userId, appleId, setting }) => {
  textField(fields, 'confirmation')
  const code = optionalText(fields, 'appleAuthorizationCode')
  const { error } = await client.auth.admin.deleteUser(userId)
  if (error) throw error
  if (code && appleId) {
    // The account is gone either way. Its owner can take the app off the list as well.
    await revokeAppleAccess(code, appleId, setting).catch((error: unknown) =>
      console.error('Apple still lists the app:', String(error)),
    )
  }
  return json({ success: true })
}
