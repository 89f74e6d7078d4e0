import BookmarkCheck from 'lucide-react-native/icons/bookmark-check'
import BookmarkX from 'lucide-react-native/icons/bookmark-x'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { MovingView, moving, still } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { radius, shadow, spacing, touchTarget } from '@/ui/tokens'
import { useVideoSavedStore } from '../services/videoSavedStore'
import { clipColors } from './clipLook'

const SHOWN_MS = 2400
const LOOKS = {
  saved: { Icon: icon(BookmarkCheck), color: clipColors.gold },
  removed: { Icon: icon(BookmarkX), color: '#F87171' },
}

const away = { opacity: 0, transform: [{ translateY: -20 }] }
const there = { opacity: 1, transform: [{ translateY: 0 }] }
const comesAndGoes = moving({
  animationName: { '0%': away, '9%': there, '92%': there, '100%': away },
  animationDuration: `${SHOWN_MS}ms`,
  animationFillMode: 'both',
})

/** Confirms what happens to the bookmarks while it is there; what happened before counts as seen. */
export function ClipSaveToast({ onViewAll }: { onViewAll: () => void }) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const action = useVideoSavedStore((store) => store.lastAction)
  const [seen, setSeen] = useState(action)
  useEffect(() => {
    const timer = setTimeout(() => setSeen(action), SHOWN_MS)
    return () => clearTimeout(timer)
  }, [action])
  if (!action || action === seen) return null

  const { Icon, color } = LOOKS[action.kind]
  return (
    <MovingView
      key={action.at}
      role="alert"
      style={[styles.toast, { top: top + 56 }, !still && comesAndGoes]}
      testID="clip-toast"
    >
      <Icon size={20} color={color} />
      <AppText variant="label" color="white" style={styles.text}>
        {t(action.kind === 'saved' ? 'clip.toast.saved' : 'clip.toast.removed')}
      </AppText>
      {action.kind === 'saved' && (
        <PressableScale onPress={onViewAll} style={styles.button} testID="btn-clip-toast-view-all">
          <AppText variant="caption" weight="semibold" color="white">
            {t('clip.toast.viewAll')}
          </AppText>
        </PressableScale>
      )}
    </MovingView>
  )
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: 6,
    borderRadius: radius.sheet,
    backgroundColor: '#111827',
    ...shadow.raised,
  },
  text: { flex: 1 },
  button: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: '#374151',
  },
})
