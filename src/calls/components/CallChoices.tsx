import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import type { SpokenLine } from '../model/callSession'
import { CallAudioChip } from './CallAudioChip'
import { DemoLines, type Karaoke, useLineTranslation } from './DemoLines'
import { CORAL, DARK_LINE, MUTED, rise } from './look'

type Props = {
  choices: SpokenLine[]
  selected: number | null
  playingUrl: string | null
  karaoke: Karaoke
  onChoose: (index: number) => void
}

function Meaning({ line, isDimmed }: SpokenLine & { isDimmed: boolean }) {
  return (
    <AppText weight="medium" color="white" numberOfLines={2} style={isDimmed && styles.muted}>
      {useLineTranslation(line)}
    </AppText>
  )
}

/** The learner's turn: the answers by their meaning, and the chosen one in Korean. */
export function CallChoices({ choices, selected, playingUrl, karaoke, onChoose }: Props) {
  const { t } = useTranslation('common')
  const panel = useFollowingFocus()
  return (
    <MovingView style={rise}>
      <View ref={panel} collapsable={false} style={styles.panel}>
        <AppText variant="label" style={styles.muted}>
          {`✨ ${t('chat.call.practice.tryResponding')}`}
        </AppText>
        {choices.map((choice, index) => {
          const isChosen = index === selected
          const isDimmed = selected !== null && !isChosen
          return (
            <PressableScale
              key={choice.audioUrl}
              aria-pressed={isChosen}
              onPress={() => onChoose(index)}
              style={[styles.choice, isChosen && styles.chosen, isDimmed && styles.dimmed]}
              testID={`call-practice-choice-${index}`}
            >
              {isChosen ? (
                <DemoLines line={choice.line} karaoke={karaoke}>
                  <CallAudioChip line={choice.line} isPlaying={playingUrl === choice.audioUrl} />
                </DemoLines>
              ) : (
                <Meaning {...choice} isDimmed={isDimmed} />
              )}
            </PressableScale>
          )
        })}
      </View>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  panel: { gap: spacing.sm, marginLeft: 40 },
  muted: { color: MUTED },
  choice: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.xl,
    borderWidth: 1.5,
    borderColor: DARK_LINE,
    backgroundColor: semanticColors.nightSurface,
  },
  chosen: { borderColor: CORAL },
  dimmed: { borderColor: semanticColors.nightSurface, backgroundColor: 'transparent' },
})
