import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { PressableScale } from '@/ui/PressableScale'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { resolveLocalizedText } from '../localizedText'
import type { DramaLocales } from '../model/lineTexts'
import type { DramaChoice, DramaDecision } from '../types'
import { Appear } from './Appear'
import { textOnFilm } from './look'

const STAGGER_MS = 70

/** The learner chooses by meaning; the Korean comes in the practice. */
export function DramaChoicePanel({
  decision,
  locales: { locale, defaultLocale },
  onSelectChoice,
}: {
  decision: DramaDecision
  locales: DramaLocales
  onSelectChoice: (choice: DramaChoice) => void
}) {
  const panel = useFollowingFocus()
  const { isLow } = useAppWindow()
  return (
    <View ref={panel} style={[styles.panel, isLow && low.panel]} testID="drama-choice-panel">
      <Appear rise={8}>
        <AppText weight="bold" color="white" accessibilityRole="header" style={textOnFilm}>
          {resolveLocalizedText(decision.prompt, locale, defaultLocale)}
        </AppText>
      </Appear>
      {decision.choices.map((choice, index) => (
        <Appear key={choice.choiceKey} rise={16} delayMs={(index + 1) * STAGGER_MS}>
          <PressableScale
            onPress={() => onSelectChoice(choice)}
            testID={`drama-choice-card-${choice.choiceKey}`}
          >
            <LinearGradient
              colors={['rgba(248, 235, 255, 0.92)', '#FFFFFF']}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={[styles.card, isLow && low.card]}
            >
              <AppText weight="semibold" style={isLow && low.text}>
                {resolveLocalizedText(choice.label, locale, defaultLocale)}
              </AppText>
            </LinearGradient>
          </PressableScale>
        </Appear>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: spacing.md },
  card: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderRadius: radius.lg,
    borderTopRightRadius: 0,
    ...shadow.raised,
  },
})

/** Three long replies and their question leave the speaker's mouth free. */
const low = StyleSheet.create({
  panel: { gap: spacing.sm },
  card: { minHeight: 44, paddingVertical: 6 },
  text: { lineHeight: 20 },
})
