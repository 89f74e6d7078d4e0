import type { Microphone, MicrophonePermission, ReadRecording } from './types'

/** `jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))` */
export const permission: { now: MicrophonePermission; answer: MicrophonePermission } = {
  now: { status: 'granted', canAskAgain: true },
  answer: { status: 'granted', canAskAgain: true },
}
export const recordings = new Map<string, Uint8Array>()

export const microphone: Microphone = {
  get: async () => permission.now,
  ask: async () => {
    permission.now = permission.answer
    return permission.answer
  },
}
export const readRecording: ReadRecording = async (uri) => recordings.get(uri) ?? null
