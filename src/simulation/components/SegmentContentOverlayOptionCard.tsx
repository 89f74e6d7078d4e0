import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { getSegmentTranslation } from '@/core/contentTranslation'
import type { SimulationOption } from '@/courses/simulationRecords'
import { expandBlanks } from '@/speech/expandBlanks'
import { MaskedKaraokeText } from '@/speech/MaskedKaraokeText'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, shadow, spacing, wholeWords } from '@/ui/tokens'
import { MicrophoneIcon } from './runIcons'

const FACE = [semanticColors.lilacSoft, semanticColors.white]

type SegmentContentOverlayOptionCardProps = {
  option: SimulationOption
  /** Counted from 1. */
  number: number
  /** Above 0 the Korean is hidden: the learner knows it from before. */
  repetitionCount: number
  onSelect: (number: number) => void
}

/** One reply to choose. */
export const SegmentContentOverlayOptionCard = memo(function SegmentContentOverlayOptionCard({
  option,
  number,
  repetitionCount,
  onSelect,
}: SegmentContentOverlayOptionCardProps) {
  const korean = expandBlanks(option.label || option.sentence || '')
  const meaning = getSegmentTranslation(option) || korean
  const isMasked = repetitionCount > 0
  return (
    <PressableScale
      accessibilityLabel={isMasked ? meaning : undefined}
      onPress={() => onSelect(number)}
      style={styles.card}
      testID={`btn-simulation-option-${number}`}
    >
      <LinearGradient colors={FACE} style={styles.face}>
        <View aria-hidden={isMasked} style={styles.lines}>
          <AppText weight="semibold" style={styles.meaning}>
            {meaning}
          </AppText>
          {isMasked ? (
            <MaskedKaraokeText
              text={korean}
              blurMode="sentence"
              disableTapReveal
              repetitionCount={repetitionCount}
              style={styles.korean}
            />
          ) : (
            <AppText style={styles.korean}>{korean}</AppText>
          )}
        </View>
        <MicrophoneIcon size={20} color={semanticColors.inkFaint} />
      </LinearGradient>
    </PressableScale>
  )
})

const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, ...shadow.raised },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    pointerEvents: 'none',
  },
  lines: { flex: 1 },
  meaning: { lineHeight: 22 },
  korean: {
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 24,
    color: semanticColors.inkSoft,
    ...wholeWords,
  },
})
