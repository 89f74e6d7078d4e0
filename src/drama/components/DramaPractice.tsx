import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VideoSimulationPronunciationModal } from '@/speech/VideoSimulationPronunciationModal'
import {
  buildChoicePracticeCaption,
  buildPronunciationModalTexts,
  type DramaLocales,
  resolveRuntimeLineGuide,
} from '../model/lineTexts'
import { type DramaPlayerState, getOverlayCaption } from '../model/playerState'
import type { DramaResolvedLineGuide } from '../types'

/** The row of the top controls stays free. */
const CONTROLS_HEIGHT = 82

const stayOpen = () => {}

type Props = {
  state: DramaPlayerState
  locales: DramaLocales
  playbackSpeed: number
  showRoman: boolean
  showsCoach: boolean
  onCoachDismiss: () => void
  onOpenNotes: (lineKey: string, guide: DramaResolvedLineGuide) => void
  onContinue: () => void
}

/** The learner says their line, or the reply that they have chosen. It ends only by going on. */
export function DramaPractice({ state, locales, ...props }: Props) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const { pendingChoicePractice: picked, activeUserCaption, payload, visit } = state
  const caption = useMemo(
    () => (picked ? buildChoicePracticeCaption(picked.decision, picked.choice, locales) : activeUserCaption),
    [picked, activeUserCaption, locales],
  )
  const texts = useMemo(() => caption && buildPronunciationModalTexts(caption, locales), [caption, locales])
  if (!caption || !texts) return null

  const guide = resolveRuntimeLineGuide(
    caption.lineGuide ? caption : (getOverlayCaption(state) ?? caption),
    locales,
  )
  const audioUrl = caption.audioUrl || undefined
  return (
    <VideoSimulationPronunciationModal
      key={`${visit.segmentKey}:${caption.lineKey}`}
      visible
      {...texts}
      romanText={props.showRoman ? texts.romanText : undefined}
      showRoman={props.showRoman}
      videoId={payload.dramaId}
      preloadedAudioUrl={audioUrl}
      preloadedSlowAudioUrl={picked?.choice.slowAudioUrl || audioUrl}
      shouldAutoPlaySampleAudio={!!audioUrl}
      playbackSpeed={picked ? props.playbackSpeed : 1}
      coachHintText={props.showsCoach && audioUrl ? t('drama.player.coach.slowListen') : undefined}
      onCoachHintDismiss={props.onCoachDismiss}
      onNotesPress={guide ? () => props.onOpenNotes(caption.lineKey, guide) : undefined}
      backdropPressTopOffset={top + CONTROLS_HEIGHT}
      onClose={stayOpen}
      onContinue={props.onContinue}
    />
  )
}
