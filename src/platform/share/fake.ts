import type { CaptureView, Share, ShareContent, ShareOutcome } from './types'

/** `jest.mock('@/platform/share', () => require('@/platform/share/fake'))` */
export const shared: { contents: ShareContent[]; outcome: ShareOutcome | Error; picture: string | Error } = {
  contents: [],
  outcome: 'shared',
  picture: 'file://card.png',
}

export const captureView: CaptureView = async () => {
  if (shared.picture instanceof Error) throw shared.picture
  return shared.picture
}

export const share: Share = async (content) => {
  shared.contents.push(content)
  if (shared.outcome instanceof Error) throw shared.outcome
  return shared.outcome
}
