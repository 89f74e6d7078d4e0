import { buildPublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { type CallDemoScript, getChoicesForLevel, isCharacterTurn } from './callScript'
import { pad2 } from './durations'

const CALL_DEMO_BUCKET = 'call-assets'
const CALL_DEMO_PREFIX = 'zuvo-call-demo'

export const getCallDemoStorageObjectUrl = (object: { bucket: string; path: string }) =>
  buildPublicStorageAssetUrl(object)

const asset = (path: string) =>
  getCallDemoStorageObjectUrl({ bucket: CALL_DEMO_BUCKET, path: `${CALL_DEMO_PREFIX}/${path}` })

export const getCallDemoAvatarUrl = () => asset('tutor.webp')

/** The character's lines are counted from 1, and so are the learner's turns. */
export const getCallDemoAiAudioUrl = (scriptId: string, lineNumber: number) =>
  asset(`audio/${scriptId}/ai-${pad2(lineNumber)}.mp3`)

export function getCallDemoUserAudioUrl(answer: {
  scriptId: string
  userTurnIndex: number
  level?: string | null
  choiceIndex: number
}): string {
  const { scriptId, userTurnIndex, level, choiceIndex } = answer
  const variant = `${level ? `${level.toLowerCase()}-` : ''}${choiceIndex === 0 ? 'a' : 'b'}`
  return asset(`audio/${scriptId}/user-${pad2(userTurnIndex)}-${variant}.mp3`)
}

/** Every recording of a call, in the order in which it can be heard. */
export function getCallAudioUrls({ id: scriptId, turns }: CallDemoScript): string[] {
  let lines = 0
  let userTurnIndex = 0
  return turns.flatMap((turn) => {
    if (isCharacterTurn(turn)) return getCallDemoAiAudioUrl(scriptId, ++lines)
    userTurnIndex += 1
    return getChoicesForLevel(turn).map(({ level }, choiceIndex) =>
      getCallDemoUserAudioUrl({ scriptId, userTurnIndex, level, choiceIndex }),
    )
  })
}
