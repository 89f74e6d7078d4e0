import { pictureOf } from './pictureOf'
import type { CaptureView, Share, ShareContent } from './types'

const FILE_NAME = 'zuvo-ai.png'

export const captureView: CaptureView = async (view) => {
  const element = view.current as unknown as HTMLElement | null
  if (!element) throw new Error('The view is not on screen')
  return URL.createObjectURL(await pictureOf(element))
}

async function fileOf(uri: string): Promise<File> {
  const blob = await (await fetch(uri)).blob()
  return new File([blob], FILE_NAME, { type: blob.type })
}

/** Only devices that are held in the hand have a sheet worth opening. */
const hasSheet = () => typeof navigator.share === 'function' && matchMedia('(pointer: coarse)').matches

async function save({ text, url, imageUri }: ShareContent): Promise<'saved'> {
  if (imageUri) {
    const link = document.createElement('a')
    link.href = imageUri
    link.download = FILE_NAME
    link.click()
  }
  const copied = navigator.clipboard?.writeText(!url || text.includes(url) ? text : `${text}\n${url}`)
  // With the picture saved, a browser that refuses to copy the text is no failure.
  if (imageUri) await copied?.catch(() => {})
  else if (copied) await copied
  else throw new Error('This browser can neither share nor copy')
  return 'saved'
}

export const share: Share = async (content) => {
  if (!hasSheet()) return save(content)
  const { text, title, url, imageUri } = content
  const files = imageUri ? [await fileOf(imageUri)] : undefined
  const data = { text, title, url, ...(files && navigator.canShare?.({ files }) && { files }) }
  try {
    await navigator.share(data)
    return 'shared'
  } catch (error) {
    if ((error as Error).name === 'AbortError') return 'dismissed'
    return save(content)
  }
}
