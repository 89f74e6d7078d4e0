/** The meaning that a storage key names behind its first "_": "sa-gwa_apple" → "apple". */
export function getWordFromFilePath(path: string | null | undefined): string | null {
  const [, ...rest] = (path ?? '').split('_')
  return rest.length > 0 ? rest.join('_') : null
}
