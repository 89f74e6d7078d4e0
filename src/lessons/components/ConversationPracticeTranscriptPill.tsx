import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { touchTarget } from '@/ui/tokens'
import { SpeakerIcon } from './icons'

type ConversationPracticeTranscriptPillProps = {
  /** Distance from the lower edge of the owner's area. */
  bottom: number
  displayTranscript: string
  /** The attempt is over. */
  isResultState: boolean
  maxHeight: number
  onPlayUserRecording?: () => void
  romanization?: string
  shouldShowRoman?: boolean
  shouldShowSpeaker?: boolean
}

/**
 * What the recogniser has heard: growing while the learner speaks, at rest afterwards. The live pill is as wide
 * as its text on one line; text that is too long for that shows its end.
 */
export function ConversationPracticeTranscriptPill({
  bottom,
  displayTranscript,
  isResultState,
  maxHeight,
  onPlayUserRecording,
  romanization,
  shouldShowRoman = false,
  shouldShowSpeaker = false,
}: ConversationPracticeTranscriptPillProps) {
  const { t } = useTranslation('lessons')
  return (
    <View style={[styles.row, { bottom, maxHeight }]} testID="compact-pronunciation-transcript-pill">
      {isResultState ? (
        <View style={[styles.pill, styles.result]}>
          {shouldShowSpeaker && (
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel={t('speech.playRecording')}
              onPress={onPlayUserRecording}
              style={styles.speaker}
            >
              <SpeakerIcon size={18} color={semanticColors.white} />
            </PressableScale>
          )}
          <View style={styles.texts}>
            <AppText
              numberOfLines={1}
              center={!shouldShowSpeaker}
              weight="semibold"
              style={styles.resultText}
            >
              {displayTranscript}
            </AppText>
            {shouldShowRoman && (
              <AppText numberOfLines={1} center={!shouldShowSpeaker} weight="medium" style={styles.roman}>
                {romanization}
              </AppText>
            )}
          </View>
        </View>
      ) : (
        <View style={[styles.pill, styles.live]}>
          <View style={styles.line}>
            <AppText
              numberOfLines={1}
              weight="semibold"
              aria-hidden
              style={[styles.liveText, styles.measure]}
            >
              {displayTranscript}
            </AppText>
            <AppText center weight="semibold" style={[styles.liveText, styles.end]}>
              {displayTranscript}
            </AppText>
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  pill: { maxWidth: '90%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  live: { paddingVertical: 8, borderRadius: 20, backgroundColor: 'rgba(251, 49, 140, 0.85)' },
  line: { flexShrink: 1, height: 24, overflow: 'hidden' },
  measure: { opacity: 0 },
  end: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  liveText: { fontSize: 16, lineHeight: 24, color: semanticColors.white },
  result: {
    gap: 10,
    paddingVertical: 8,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  // Wider than it looks: the finger needs the room.
  speaker: {
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    margin: -12,
  },
  texts: { flexShrink: 1 },
  resultText: { fontSize: 18, lineHeight: 26, color: semanticColors.white },
  roman: { marginTop: 2, fontSize: 12, lineHeight: 16, color: 'rgba(255, 255, 255, 0.78)' },
})
