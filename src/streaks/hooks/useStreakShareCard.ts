import { type RefObject, useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { ViewInstance } from 'react-native'
import { StreakShareEvents } from '@/core/analyticsEvents'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { captureView, share } from '@/platform/share'
import type { ShareCardTheme } from '../components/ShareCard'

const NOTICE_MS = 2000

/** Without a picture the message goes alone. */
async function takePicture(card: RefObject<ViewInstance | null>): Promise<string | undefined> {
  if (!card.current) return undefined
  try {
    return await captureView(card)
  } catch (error) {
    LoggerService.warn('StreakShareScreen', 'The card could not be captured', { error })
    return undefined
  }
}

/** The learner's choices about the card, and the way it takes out of the app. */
export function useStreakShareCard(streak: number) {
  const { t } = useTranslation(['course', 'video'])
  const { capture } = usePostHogCapture()
  const [isOpen, setOpen] = useState(false)
  const [theme, setTheme] = useState<ShareCardTheme>('light')
  const [includeTutor, setIncludeTutor] = useState(true)
  const [notice, setNotice] = useState<string | null>(null)

  useEffect(() => {
    if (notice === null) return
    const timer = setTimeout(() => setNotice(null), NOTICE_MS)
    return () => clearTimeout(timer)
  }, [notice])

  const open = useCallback(() => {
    capture(StreakShareEvents.SHARE_CARD_OPEN, { streak })
    setOpen(true)
  }, [capture, streak])

  const [shareCard, isSharing] = useOneAtATime(async (card: RefObject<ViewInstance | null>) => {
    capture(StreakShareEvents.SHARE_CARD_SHARE, { streak, theme, include_tutor: includeTutor })
    try {
      const imageUri = await takePicture(card)
      const outcome = await share({ text: t('streakShare.message', { count: streak }), imageUri })
      if (outcome === 'shared') setNotice(t('streakShare.shared', 'Shared!'))
      if (outcome === 'saved') setNotice(t(imageUri ? 'streakShare.saved' : 'video:controls.copied'))
    } catch (error) {
      LoggerService.info('StreakShareScreen', 'The card was not shared', { error })
    }
  })

  return {
    open,
    sheet: {
      visible: isOpen,
      theme,
      includeTutor,
      isSharing,
      notice,
      onChangeTheme: setTheme,
      onToggleTutor: useCallback(() => setIncludeTutor((included) => !included), []),
      onShare: shareCard,
      onClose: useCallback(() => setOpen(false), []),
    },
  }
}
