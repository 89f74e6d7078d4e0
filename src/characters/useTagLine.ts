import { useTranslation } from 'react-i18next'

/** What a character is like, in the app's language. A tag without a translation stands as it is. */
export function useTagLine(tags: readonly string[]): string {
  const { t } = useTranslation('common')
  return tags.map((tag) => `#${t(`characterTags.${tag}`, { defaultValue: tag })}`).join(' ')
}
