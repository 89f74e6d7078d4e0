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

export type SegmentContentOverlayKaraokeBlockProps = {
  badgeLabel: string
  segment: SimulationSegment
  currentTime: number
  showRoman: boolean
  onReplay?: () => void
}

/** A line of the film under its speaker's name. The words light up as they are said. */
export function SegmentContentOverlayKaraokeBlock(props: SegmentContentOverlayKaraokeBlockProps) {
  const { segment, currentTime, onReplay } = props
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
      <View style={styles.card}>
        <View style={styles.lines}>
          <KaraokeText
            text={segment.sentence}
            words={segment.words}
            currentTime={currentTime}
            style={styles.korean}
          />
          {props.showRoman && roman !== '' && (
            <>
              <KaraokeText text={roman} words={romanWords} currentTime={currentTime} style={styles.roman} />
              {secondRoman ? <AppText style={styles.roman}>{secondRoman}</AppText> : null}
              <View style={styles.divider} />
            </>
          )}
          {translation ? (
            <AppText weight="semibold" color="white" style={styles.translation}>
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
    paddingTop: spacing.screen,
    paddingBottom: spacing.md,
    paddingLeft: spacing.lg,
    paddingRight: spacing.md,
    borderRadius: radius.xl,
    backgroundColor: 'rgba(20, 17, 18, 0.84)',
  },
  lines: { flex: 1 },
  korean: { fontFamily: fonts.bold, fontSize: 21, lineHeight: 28, color: semanticColors.white },
  roman: {
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 20,
    marginTop: 2,
    color: semanticColors.white,
  },
  divider: { height: 1, marginTop: spacing.sm, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  translation: { fontSize: 15, lineHeight: 22, marginTop: 6 },
})
