/** A chat's preview with the learner's name in it. Without a name, the greeting that held it goes too. */
export function previewOf(previewText: string, name: string | null | undefined): string {
  const known = name?.trim()
  if (known) return previewText.replaceAll('{{name}}', () => known).trim()
  if (!previewText.includes('{{name}}')) return previewText.trim()
  const rest = previewText.replace(/\{\{name\}\}(さん)?[\s,!、，！]*/g, '').trim()
  return rest.replace(/^[¿¡]?./, (start) => start.toUpperCase())
}
