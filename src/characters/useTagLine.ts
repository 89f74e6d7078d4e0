import { useTranslation } from 'react-i18next'

/** No line ends between the sign and its word. */
const SIGN = '#\u2060'

/** What a character is like, in the app's language. A tag without a translation stands as it is. */
export function useTagLine(tags: readonly string[]): string {
  const { t } = useTranslation('common')
  return tags.map((tag) => `${SIGN}${t(`characterTags.${tag}`, { defaultValue: tag })}`).join(' ')
}
