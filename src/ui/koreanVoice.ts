import { isValidElement, type ReactNode } from 'react'
import { Platform } from 'react-native'

const textOf = (node: ReactNode): string => {
  if (typeof node === 'string' || typeof node === 'number') return String(node)
  if (Array.isArray(node)) return node.map(textOf).join('')
  return isValidElement<{ children?: ReactNode }>(node) ? textOf(node.props.children) : ''
}

const count = (text: string, signs: RegExp) => text.match(signs)?.length ?? 0
const HANGUL = /[\u1100-\u11ff\u3130-\u318f가-힣]/g
const OTHER_LETTERS = /[a-z\u00c0-\u024f\u3040-\u30ff\u3400-\u9fff]/gi

/** Sentences, words and single letters; not a sentence in another language that names a Korean word. */
export function isKorean(node: ReactNode): boolean {
  const text = textOf(node)
  const hangul = count(text, HANGUL)
  return hangul > 0 && hangul > count(text, OTHER_LETTERS)
}

const VOICE =
  Platform.OS === 'web' ? { lang: 'ko' } : Platform.OS === 'ios' ? { accessibilityLanguage: 'ko-KR' } : {}

/** What a text needs so that a screen reader says Korean with its Korean voice. */
export const koreanVoice = (node: ReactNode): object | undefined => (isKorean(node) ? VOICE : undefined)
