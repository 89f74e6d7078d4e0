import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getSegmentTranslation } from '@/core/contentTranslation'
import type { SimulationSegment } from '@/courses/simulationRecords'
import { buildRomanWords } from '@/speech/buildRomanWords'
import { KaraokeText } from '@/speech/KaraokeText'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, spacing } from '@/ui/tokens'
import { SpeakerIcon } from './runIcons'

type SegmentContentOverlayKaraokeBlockProps = {
  badgeLabel: string
  segment: SimulationSegment
  currentTime: number
  showRoman: boolean
  /** On a small phone the replies below push it up: it leaves the speaker's face free. */
  isSmall?: boolean
  onReplay?: () => void
}

/** A line of the film under its speaker's name. The words light up as they are said. */
export function SegmentContentOverlayKaraokeBlock(props: SegmentContentOverlayKaraokeBlockProps) {
  const { segment, currentTime, onReplay } = props
  const size = props.isSmall ? small : large
  const { t } = useTranslation('video')
  const [roman = '', secondRoman] = (segment.roman ?? '').split('\n')
  const romanWords = useMemo(() => buildRomanWords(roman, segment.words), [roman, segment.words])
  const translation = getSegmentTranslation(segment)
  return (
    <View testID="simulation-caption">
      <View style={styles.badge}>
        <AppText variant="label" weight="semibold" numberOfLines={1}>
          {props.badgeLabel}
        </AppText>
      </View>
      <View style={[styles.card, size.card]}>
        <View style={styles.lines}>
          <KaraokeText
            text={segment.sentence}
            words={segment.words}
            currentTime={currentTime}
            style={size.korean}
          />
          {props.showRoman && roman !== '' && (
            <>
              <KaraokeText text={roman} words={romanWords} currentTime={currentTime} style={size.roman} />
              {secondRoman ? <AppText style={size.roman}>{secondRoman}</AppText> : null}
              <View style={[styles.divider, size.divider]} />
            </>
          )}
          {translation ? (
            <AppText weight="semibold" color="white" style={size.translation}>
              {translation}
            </AppText>
          ) : null}
        </View>
        {onReplay && (
          <IconButton
            icon={SpeakerIcon}
            label={t('simulation.run.replay')}
            color={semanticColors.white}
            size={22}
            ground="rgba(255, 255, 255, 0.14)"
            onPress={onReplay}
            testID="btn-simulation-replay"
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    zIndex: 1,
    alignSelf: 'flex-start',
    maxWidth: '80%',
    marginLeft: spacing.lg,
    marginBottom: -14,
    paddingHorizontal: spacing.md,
    paddingVertical: 3,
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
  },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.md,
    borderRadius: radius.xl,
    backgroundColor: 'rgba(20, 17, 18, 0.84)',
  },
  lines: { flex: 1 },
  divider: { height: 1, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
})

const korean = { fontFamily: fonts.bold, color: semanticColors.white }
const roman = { fontFamily: fonts.regular, marginTop: 2, color: semanticColors.white }

const large = StyleSheet.create({
  card: { paddingTop: spacing.screen, paddingBottom: spacing.md },
  korean: { ...korean, fontSize: 21, lineHeight: 28 },
  roman: { ...roman, fontSize: 13, lineHeight: 20 },
  divider: { marginTop: spacing.sm },
  translation: { fontSize: 15, lineHeight: 22, marginTop: 6 },
})

const small = StyleSheet.create({
  card: { paddingTop: spacing.lg, paddingBottom: spacing.sm },
  korean: { ...korean, fontSize: 17, lineHeight: 23 },
  roman: { ...roman, fontSize: 12, lineHeight: 16 },
  divider: { marginTop: spacing.xs },
  translation: { fontSize: 13, lineHeight: 18, marginTop: spacing.xs },
})
