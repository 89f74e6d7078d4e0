import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { fadeIn } from '@/ui/entrances'
import { IconButton } from '@/ui/IconButton'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { SpeakerIcon } from './icons'
import { LatestWords } from './LatestWords'

const LINE = 24

/** What is being heard, on one line. */
export function LiveTranscriptPill({ transcript }: { transcript: string }) {
  return (
    <MovingView style={[styles.pill, styles.live, fadeIn]} testID="pronunciation-live-transcript">
      <LatestWords text={transcript} lineHeight={LINE} style={styles.liveText} />
    </MovingView>
  )
}

/** What was heard in the end, with the learner's own voice. */
export function ResultTranscriptPill({
  transcript,
  romanization,
  onPlayRecording,
}: {
  transcript: string
  romanization: string
  onPlayRecording: (() => void) | null
}) {
  const { t } = useTranslation('lessons')
  return (
    <View style={[styles.pill, styles.result]} testID="pronunciation-result-transcript">
      {onPlayRecording && (
        <IconButton
          icon={SpeakerIcon}
          label={t('speech.playRecording')}
          color={semanticColors.white}
          size={20}
          onPress={onPlayRecording}
          style={styles.speaker}
          testID="btn-pronunciation-play-recording"
        />
      )}
      <View style={styles.lines}>
        <AppText numberOfLines={1} weight="medium" style={styles.resultText}>
          {transcript}
        </AppText>
        {romanization !== '' && (
          <AppText numberOfLines={1} variant="caption" style={styles.romanization}>
            {romanization}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { maxWidth: '90%', alignSelf: 'center' },
  live: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: 20,
    backgroundColor: 'rgba(251, 49, 140, 0.85)',
  },
  liveText: { fontSize: 16, color: semanticColors.white },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.24)',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  speaker: { marginLeft: -spacing.md },
  lines: { flexShrink: 1, paddingVertical: 2 },
  resultText: { fontSize: 18, lineHeight: 26, color: semanticColors.white },
  romanization: { lineHeight: 16, color: 'rgba(255, 255, 255, 0.78)' },
})
