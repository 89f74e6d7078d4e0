import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { launchScenario } from './services/launcher'

type QALauncherEntry = [scenarioId: string, name: string, label: string]

const ENTRIES: QALauncherEntry[] = [
  ['onboarding.full', 'onboarding-full', 'QA Onboarding'],
  ['onboarding.fresh', 'onboarding-fresh', 'QA Fresh Onboarding'],
  ['review.session', 'review-session', 'QA Review'],
  ['course.lesson-content', 'lesson-content', 'QA Lesson'],
  ['course.flash-card-dev', 'flash-card-dev', 'QA Cards'],
  ['course.character-ordering-8', 'character-ordering-8', 'QA Char 8'],
  ['course.pronunciation-card', 'pronunciation-card', 'QA Pron Card'],
  ['course.pronunciation-card-correct', 'pronunciation-card-correct', 'QA Pron OK'],
  ['course.pronunciation-card-incorrect', 'pronunciation-card-incorrect', 'QA Pron NG'],
  ['course.roadmap-simulation', 'course-roadmap-simulation', 'QA Course Sim'],
  ['course.video-simulation', 'video-simulation', 'QA Video'],
  ['course.teaching-session-entry', 'teaching-session-entry', 'QA Teach Start'],
  ['course.teaching-complete', 'teaching-complete', 'QA Teach Done'],
  ['course.simulation-complete', 'simulation-complete', 'QA Complete'],
  ['dev.hangul-tracing', 'hangul-tracing', 'QA Hangul'],
  ['dev.library-alphabet', 'library-alphabet', 'QA Alphabet'],
]

/** Buttons over every screen that start a scenario by hand. After any press they are gone until the next start. */
export function QALauncherOverlay({ appRoutingReady }: { appRoutingReady: boolean }) {
  const [isHidden, setHidden] = useState(false)
  if (!appRoutingReady || isHidden) return null

  const button = (testID: string, label: string, scenarioId?: string) => (
    <Pressable
      key={testID}
      role="button"
      hitSlop={spacing.sm}
      style={styles.button}
      testID={testID}
      onPress={() => {
        setHidden(true)
        if (scenarioId) void launchScenario(scenarioId)
      }}
    >
      <AppText variant="caption" color="white">
        {label}
      </AppText>
    </Pressable>
  )
  return (
    <View style={styles.column} testID="qa-launcher-ready">
      {button('qa-hide-launcher', 'QA Hide')}
      {ENTRIES.map(([scenarioId, name, label]) => button(`qa-launch-${name}`, label, scenarioId))}
    </View>
  )
}

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: spacing.md,
    bottom: spacing.xl,
    zIndex: 1,
    alignItems: 'flex-end',
    gap: 6,
    pointerEvents: 'box-none',
  },
  button: {
    minHeight: 24,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: semanticColors.ink,
  },
})
