import { isRecord } from '@/core/isRecord'

/**
 * How many characters the backend's columns take. The schema says the same in its checks "text_length" and
 * "long_text_length", and refuses whatever is longer.
 */
export const TEXT_LENGTH = 500
export const LONG_TEXT_LENGTH = 5000
export const LONG_TEXTS = ['review_text', 'audio_url']

/** For fields in which a learner types a name. */
export const NAME_LENGTH = 50

function cut(value: unknown, length: number): unknown {
  if (Array.isArray(value)) return value.map((item) => (typeof item === 'string' ? cut(item, length) : item))
  // Half an emoji would be refused as well.
  return typeof value === 'string' ? value.slice(0, length).replace(/[\ud800-\udbff]$/, '') : value
}

const cutRow = (row: unknown) =>
  isRecord(row)
    ? Object.fromEntries(
        Object.entries(row).map(([name, value]) => [
          name,
          cut(value, LONG_TEXTS.includes(name) ? LONG_TEXT_LENGTH : TEXT_LENGTH),
        ]),
      )
    : row

/**
 * The body of a request to tables and procedures with every text cut to its column's length: a learner's step must
 * not be lost for a name that is too long.
 */
export function withinTextLimits(body: RequestInit['body']): RequestInit['body'] {
  if (typeof body !== 'string' || body.length <= TEXT_LENGTH) return body
  const sent: unknown = JSON.parse(body)
  return JSON.stringify(Array.isArray(sent) ? sent.map(cutRow) : cutRow(sent))
}
