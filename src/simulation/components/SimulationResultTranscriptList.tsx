import CirclePause from 'lucide-react-native/icons/circle-pause'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, View } from 'react-native'
import { withKoreanName } from '@/characters/withKoreanName'
import { getSegmentTranslation, getTranslated } from '@/core/contentTranslation'
import { inLowerCase } from '@/core/i18n'
import { SimulationMedia } from '@/core/simulationMedia'
import { readRecording } from '@/platform/audioRecording'
import { CORRECT_ANSWER_THRESHOLD } from '@/speech/types'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { icon, PlayIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import {
  getPromptPlaybackWindow,
  getSelectionGrade,
  mapFeedbackToDisplayParts,
  type PromptPlaybackWindow,
} from '../model/grades'
import type { SimulationHistoryEntry, SimulationSelection } from '../model/historyEntry'

const PauseIcon = icon(CirclePause)

type Props = {
  displayCharacterName: string
  entries: readonly SimulationHistoryEntry[]
  videoId: string
  /** "prompt-" or "selection-" and the entry's place. */
  playingId: string | null
  onPlayPrompt: (entryId: string, window: PromptPlaybackWindow) => void
  onPlaySelection: (entryId: string, userAudioUri: string) => void
}

/** Everything that was said, in its order. A row is named by its place: a segment can be visited twice. */
export function SimulationResultTranscriptList(props: Props) {
  const { t } = useTranslation('video')
  if (props.entries.length === 0) return null
  return (
    <View style={styles.list}>
      <AppText variant="heading" accessibilityRole="header">
        {t('result.transcripts')}
      </AppText>
      {props.entries.map((entry, index) => {
        const prompt = entry.prompt.text ? <Prompt {...props} entry={entry} id={`prompt-${index}`} /> : null
        const selection = entry.selection && (
          <Selection {...props} selection={entry.selection} id={`selection-${index}`} />
        )
        const [first, second] = entry.speaker === 'user' ? [selection, prompt] : [prompt, selection]
        return (
          <View key={index} style={styles.list}>
            {first}
            {second}
          </View>
        )
      })}
    </View>
  )
}

function ReplayButton(props: {
  id: string
  isPlaying: boolean
  size: number
  label: string
  onPress: () => void
}) {
  const { t } = useTranslation('video')
  return (
    <IconButton
      icon={props.isPlaying ? PauseIcon : PlayIcon}
      size={props.size}
      color={props.isPlaying ? semanticColors.point : semanticColors.inkSoft}
      label={props.isPlaying ? t('result.stop') : props.label}
      onPress={props.onPress}
      testID={`btn-simulation-result-${props.id}`}
    />
  )
}

function Prompt({ entry, id, ...list }: Props & { entry: SimulationHistoryEntry; id: string }) {
  const { t } = useTranslation('video')
  return (
    <View style={styles.prompt}>
      <Image source={SimulationMedia.getThumbnailUrl(list.videoId)} alt="" style={styles.portrait} />
      <View style={styles.texts}>
        <AppText variant="caption" color="inkSoft">
          {withKoreanName(
            getTranslated(entry.speakerName, entry.speakerName_i18n) || list.displayCharacterName,
          )}
        </AppText>
        <AppText weight="semibold">{entry.prompt.text}</AppText>
        <AppText variant="label" weight="regular" color="inkSoft">
          {getSegmentTranslation(entry.prompt)}
        </AppText>
      </View>
      <ReplayButton
        id={id}
        isPlaying={list.playingId === id}
        size={26}
        label={t('result.playLine', { line: entry.prompt.text })}
        onPress={() => list.onPlayPrompt(id, getPromptPlaybackWindow(entry))}
      />
    </View>
  )
}

/** In a browser the learner's recording lasts only as long as the page that made it. */
function useRecording(uri: string | undefined) {
  const [lost, setLost] = useState<string>()
  useEffect(() => {
    if (uri) void readRecording(uri).then((bytes) => bytes || setLost(uri))
  }, [uri])
  return uri === lost ? undefined : uri
}

function Selection({ selection, id, ...list }: Props & { selection: SimulationSelection; id: string }) {
  const { t } = useTranslation('video')
  const result = selection.pronunciationResult
  const grade = getSelectionGrade(result?.score, t)
  const recording = useRecording(result?.userAudioUri)
  return (
    <View style={styles.selection} testID={`simulation-result-${id}`}>
      <View style={styles.caption}>
        <AppText variant="caption" color="inkSoft">
          {t('result.option', { number: selection.optionIndex })}
        </AppText>
        {result && (
          <AppText variant="caption" weight="bold" style={[styles.grade, { color: grade.color }]}>
            {grade.label}
          </AppText>
        )}
      </View>
      <View style={styles.box}>
        <View style={styles.texts}>
          <AppText weight="bold">
            {mapFeedbackToDisplayParts(selection.text, result?.wordFeedbacks).map(({ text, status }, at) => (
              <Text key={at} style={status && status !== 'correct' && styles.missed}>
                {text}
              </Text>
            ))}
          </AppText>
          <AppText variant="label" weight="regular" color="inkSoft">
            {getSegmentTranslation(selection)}
          </AppText>
        </View>
        {recording ? (
          <ReplayButton
            id={id}
            isPlaying={list.playingId === id}
            size={32}
            label={t('result.playRecording')}
            onPress={() => list.onPlaySelection(id, recording)}
          />
        ) : null}
      </View>
      {result?.recognizedText && result.score < CORRECT_ANSWER_THRESHOLD ? (
        <AppText variant="caption" weight="regular" color="inkSoft" style={styles.heard}>
          {t('result.youSaid', { text: result.recognizedText, grade: inLowerCase(grade.label) })}
        </AppText>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: spacing.lg },
  prompt: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  portrait: {
    width: 44,
    height: 60,
    alignSelf: 'flex-start',
    borderRadius: radius.sm,
    backgroundColor: semanticColors.disabled,
  },
  texts: { flex: 1 },
  selection: { marginLeft: 44 + spacing.md, gap: spacing.xs },
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The colours of the grades are light: they stand on dark.
  grade: {
    overflow: 'hidden',
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.md,
    backgroundColor: semanticColors.ink,
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
  missed: { color: semanticColors.pointDeep, textDecorationLine: 'underline' },
  heard: { textAlign: 'right' },
})
