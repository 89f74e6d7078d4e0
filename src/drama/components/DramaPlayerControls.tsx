import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { BookIcon, SettingsIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, shadow, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { webTransition } from '@/ui/webMotion'
import { Appear } from './Appear'
import { ChevronLeftIcon, PauseIcon, PlayIcon } from './icons'
import { dramaColors, level } from './look'

const { white } = semanticColors

/** Back, on any picture. */
export function DramaBackButton(props: {
  label: string
  onPress: () => void
  ground?: string
  testID: string
}) {
  const { top } = useSafeAreaInsets()
  return (
    <IconButton
      ground={dramaColors.shade}
      {...props}
      icon={ChevronLeftIcon}
      color={white}
      size={26}
      style={[styles.back, { top: top + spacing.lg }]}
    />
  )
}

type TopControlsProps = {
  listeningModeEnabled: boolean
  /** Points to the study-mode switch. */
  showsStudyCoach: boolean
  onDismissStudyCoach: () => void
  onExit: () => void
  onOpenSettings: () => void
  onToggleListeningMode: () => void
}

export function DramaPlayerTopControls({
  listeningModeEnabled: isOn,
  showsStudyCoach,
  ...on
}: TopControlsProps) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const { isNarrow } = useAppWindow()
  return (
    <>
      <DramaBackButton label={t('drama.player.exit')} onPress={on.onExit} testID="drama-player-exit-button" />
      <View style={[styles.corner, { top: top + spacing.lg }]}>
        <View style={styles.row}>
          <PressableScale
            accessibilityRole="switch"
            aria-checked={isOn}
            accessibilityLabel={t(isOn ? 'drama.player.studyModeOff' : 'drama.player.studyModeOn')}
            onPress={on.onToggleListeningMode}
            style={[styles.pill, isNarrow && styles.narrow, showsStudyCoach && styles.highlighted]}
            testID="drama-player-listening-mode-button"
          >
            {!isNarrow && <BookIcon color={white} size={18} />}
            <AppText variant="label" weight="semibold" color="white" numberOfLines={1} style={styles.name}>
              {t('simulation.listeningMode')}
            </AppText>
            <View style={[styles.track, isOn && styles.trackOn]}>
              <View style={[styles.knob, isOn && styles.knobOn]} />
            </View>
          </PressableScale>
          <IconButton
            icon={SettingsIcon}
            label={t('drama.player.settings')}
            color={white}
            size={22}
            ground={dramaColors.shade}
            onPress={on.onOpenSettings}
            style={showsStudyCoach && styles.dimmed}
            testID="drama-player-settings-button"
          />
        </View>
        {showsStudyCoach && <StudyCoach onDismiss={on.onDismissStudyCoach} />}
      </View>
    </>
  )
}

function StudyCoach({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useTranslation('common')
  const bubble = useFollowingFocus()
  return (
    <Appear rise={-8}>
      <Pressable
        ref={bubble}
        accessibilityRole="button"
        onPress={onDismiss}
        style={styles.bubble}
        testID="drama-study-mode-coach"
      >
        <View style={styles.tip} />
        <AppText variant="label" weight="semibold">
          {t('drama.player.coach.studyMode')}
        </AppText>
      </Pressable>
    </Appear>
  )
}

export function DramaPlayButton({ isPaused, onPress }: { isPaused: boolean; onPress: () => void }) {
  const { t } = useTranslation('common')
  const Icon = isPaused ? PlayIcon : PauseIcon
  return (
    <PressableScale
      accessibilityLabel={t(isPaused ? 'drama.player.resume' : 'drama.player.pause')}
      onPress={onPress}
      pressedScale={0.92}
      style={styles.play}
      testID={isPaused ? 'drama-player-play-button' : 'drama-player-pause-button'}
    >
      <Icon color={white} fill={white} size={30} />
    </PressableScale>
  )
}

export const PLAY_SIZE = 72

const styles = StyleSheet.create({
  back: { position: 'absolute', left: spacing.lg, zIndex: level.topControls },
  corner: {
    position: 'absolute',
    // Beside the way back, also where the words are long and the window narrow.
    left: spacing.lg + touchTarget + spacing.sm,
    right: spacing.lg,
    zIndex: level.topControls,
    alignItems: 'flex-end',
    pointerEvents: 'box-none',
  },
  row: { maxWidth: '100%', flexDirection: 'row', gap: spacing.sm, pointerEvents: 'box-none' },
  name: { flexShrink: 1 },
  pill: {
    flexShrink: 1,
    height: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 14,
    borderRadius: radius.full,
    backgroundColor: dramaColors.shade,
  },
  narrow: { paddingHorizontal: spacing.md },
  highlighted: { backgroundColor: dramaColors.accent, boxShadow: `0 0 18px 2px ${dramaColors.accent}` },
  track: {
    width: 32,
    padding: 2,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.35)',
    ...webTransition('background-color', motion.quick),
  },
  trackOn: { backgroundColor: dramaColors.accent },
  knob: {
    width: 14,
    height: 14,
    borderRadius: radius.full,
    backgroundColor: white,
    ...webTransition('transform', motion.quick),
  },
  knobOn: { transform: [{ translateX: 14 }] },
  dimmed: { opacity: 0.32 },
  bubble: {
    maxWidth: 210,
    marginTop: 14,
    marginRight: spacing.xxl,
    paddingHorizontal: 14,
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: white,
    ...shadow.raised,
  },
  tip: {
    position: 'absolute',
    top: -6,
    right: 44,
    width: 14,
    height: 14,
    borderRadius: 3,
    backgroundColor: white,
    transform: [{ rotate: '45deg' }],
  },
  play: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    zIndex: level.playButton,
    width: PLAY_SIZE,
    height: PLAY_SIZE,
    margin: -PLAY_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: dramaColors.shade,
  },
})
