type Note = { data?: Record<string, unknown> }

/** The library notes every request by itself; the end of an address holds tokens and what was asked for. */
export function withoutQuery<N extends Note>(note: N): N {
  const url = note.data?.url
  return typeof url === 'string' ? { ...note, data: { ...note.data, url: url.replace(/[?#].*/s, '') } } : note
}
