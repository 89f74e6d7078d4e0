import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { firstSegmentOf } from '@/navigation/tabBar'

const APP = 'Zuvo AI'
const LABELS: Record<string, string> = {
  home: 'labels.home',
  story: 'labels.course',
  library: 'labels.library',
  explore: 'labels.clip',
  chat: 'labels.chat',
  me: 'labels.me',
}

/** Names the page in a browser's tabs and history, and for screen readers. */
export function usePageTitle(pathname: string): void {
  const { t } = useTranslation('common')
  const label = LABELS[firstSegmentOf(pathname) ?? '']
  const title = label ? `${t(label)} · ${APP}` : APP
  useEffect(() => {
    if (typeof document !== 'undefined') document.title = title
  }, [title])
}
