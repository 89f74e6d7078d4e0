import Check from 'lucide-react-native/icons/check'
import { type RefObject, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, StyleSheet, View, type ViewInstance } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { ClockColor } from '@/ui/ClockColor'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useBottomSheetModalAnimation } from '@/ui/useBottomSheetModalAnimation'
import { getStreakShareCardSize } from '../services/shareStreak'
import { ShareCard, type ShareCardTheme } from './ShareCard'

const CheckIcon = icon(Check)
/** What stands above and below the card. */
const CONTROLS_HEIGHT = 188

interface ShareSheetProps {
  visible: boolean
  streak: number
  theme: ShareCardTheme
  includeTutor: boolean
  tutorImage?: number
  isSharing: boolean
  /** Says for a moment how it went. */
  notice: string | null
  onChangeTheme: (theme: ShareCardTheme) => void
  onToggleTutor: () => void
  onShare: (picture: RefObject<ViewInstance | null>) => void
  onClose: () => void
}

/** The picture as it will be posted, and the choices a learner has about it. */
export function ShareSheet(props: ShareSheetProps) {
  const { visible, onClose } = props
  const { t } = useTranslation('course')
  const { isMounted, translateY } = useBottomSheetModalAnimation(visible)
  return (
    <AppModal
      visible={isMounted}
      onRequestClose={onClose}
      label={t('streakShare.share')}
      testID="streak-share-sheet"
    >
      <ClockColor color="light" />
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY }] }]}>
        <SheetContent {...props} />
      </Animated.View>
    </AppModal>
  )
}

function SheetContent({
  streak,
  theme,
  includeTutor,
  tutorImage,
  isSharing,
  notice,
  onChangeTheme,
  onToggleTutor,
  onShare,
  onClose,
}: ShareSheetProps) {
  const { t } = useTranslation(['course', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const { width, height } = useAppWindow()
  const picture = useRef<ViewInstance>(null)
  const size = getStreakShareCardSize(width)
  const scale = Math.min(1, (height - top - bottom - CONTROLS_HEIGHT) / size.height)

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom + spacing.lg }]}>
      <IconButton
        icon={CloseIcon}
        label={t('common:common.close')}
        color="white"
        onPress={onClose}
        style={styles.close}
      />
      <View style={styles.middle}>
        <View style={{ transform: [{ scale }] }}>
          <ShareCard
            streak={streak}
            themeKey={theme}
            includeTutor={includeTutor}
            tutorImageSource={tutorImage}
            pictureRef={picture}
            {...size}
          />
        </View>
      </View>
      <View style={styles.choices}>
        <PressableScale
          accessibilityRole="checkbox"
          aria-checked={includeTutor}
          accessibilityLabel={t('streakShare.includeTutor', 'Include tutor')}
          onPress={onToggleTutor}
          style={styles.toggle}
          testID="btn-streak-share-tutor"
        >
          <View style={[styles.tick, includeTutor && styles.ticked]}>
            {includeTutor && <CheckIcon size={16} color="white" strokeWidth={3.4} />}
          </View>
          <AppText weight="medium" color="white">
            {t('streakShare.includeTutor', 'Include tutor')}
          </AppText>
        </PressableScale>
        <View accessibilityRole="radiogroup" style={styles.themes}>
          <Swatch theme="light" color="#FFD6D6" chosen={theme} onChoose={onChangeTheme} />
          <Swatch theme="bold" color={semanticColors.point} chosen={theme} onChoose={onChangeTheme} />
        </View>
      </View>
      {/* Takes no second press meanwhile, but keeps the keyboard's focus: Escape has to go on working. */}
      <Button
        title={t('streakShare.share', 'SHARE')}
        onPress={() => onShare(picture)}
        style={[styles.share, isSharing && styles.busy]}
        testID="btn-streak-share-card"
      />
      {notice !== null && (
        <View accessibilityLiveRegion="polite" style={[styles.notice, { top: top + spacing.sm }]}>
          <AppText variant="label" weight="semibold">
            {notice}
          </AppText>
        </View>
      )}
    </View>
  )
}

function Swatch({
  theme,
  color,
  chosen,
  onChoose,
}: {
  theme: ShareCardTheme
  color: string
  chosen: ShareCardTheme
  onChoose: (theme: ShareCardTheme) => void
}) {
  const { t } = useTranslation('course')
  const isChosen = theme === chosen
  return (
    <PressableScale
      accessibilityRole="radio"
      aria-checked={isChosen}
      accessibilityLabel={t(`streakShare.themes.${theme}`)}
      onPress={() => onChoose(theme)}
      style={styles.swatchTarget}
      testID={`btn-streak-share-${theme}`}
    >
      <View style={[styles.outline, isChosen && styles.chosen]}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.night },
  close: { marginLeft: spacing.sm },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  choices: {
    height: 68,
    marginHorizontal: spacing.xxl,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  toggle: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  tick: {
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  ticked: { borderColor: semanticColors.point, backgroundColor: semanticColors.point },
  themes: { flexDirection: 'row' },
  swatchTarget: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
  outline: { padding: 3, borderWidth: 2, borderColor: 'transparent', borderRadius: 19 },
  chosen: { borderColor: semanticColors.white },
  swatch: { width: 28, height: 28, borderRadius: 14 },
  share: { marginHorizontal: spacing.xxl },
  busy: { opacity: 0.6 },
  notice: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: 6,
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
  },
})
