import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useInterruption } from '@/core/interruptions'
import type { useLearningPlaybackSettings } from '@/core/learningPlaybackSettings'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { PlaybackSettingsModal } from '@/ui/PlaybackSettingsModal'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useTouchShield } from '@/ui/useTouchShield'
import { useCaptionAudio } from '../hooks/useCaptionAudio'
import { useDramaPlaybackControls } from '../hooks/useDramaPlaybackControls'
import type { EpisodeRun } from '../hooks/useEpisodeRun'
import type { FirstSteps } from '../hooks/useFirstSteps'
import type { LineNotes } from '../hooks/useLineNotes'
import { type DramaLocales, resolveCaptionBadgeLabel, resolveRuntimeLineGuide } from '../model/lineTexts'
import {
  getAiCaptionAwaitingContinue,
  getOverlayCaption,
  getQuestion,
  isPracticeVisible,
  isStoryRunning,
} from '../model/playerState'
import { isAiCaption, isTextLineDue } from '../model/segmentTimeline'
import { Appear } from './Appear'
import { DramaChoicePanel } from './DramaChoicePanel'
import { WaitingDots } from './DramaGate'
import { DramaKaraokeCaption } from './DramaKaraokeCaption'
import { DramaLineNotesSheet } from './DramaLineNotesSheet'
import { DramaPlayButton, DramaPlayerTopControls } from './DramaPlayerControls'
import { DramaPractice } from './DramaPractice'
import { DramaTextOverlay } from './DramaTextOverlay'
import { dramaColors, level, textOnFilm } from './look'

/** Where "Tap to continue" stands; a tall caption pushes it up. */
const CONTINUE_TOP = 36 / 65
const CONTINUE_HEIGHT = 37

type Props = {
  run: EpisodeRun
  locales: DramaLocales
  title: string
  settings: ReturnType<typeof useLearningPlaybackSettings>
  firstSteps: FirstSteps
  lineNotes: LineNotes
  /** The learner is on the way out: an open practice is taken away, and starts over when they stay. */
  isExiting: boolean
  onExit: () => void
}

/** Everything that lies over the film while an episode plays. */
export function DramaPlayerSurface({ run, locales, settings, firstSteps, lineNotes, ...props }: Props) {
  const { t } = useTranslation('common')
  const { state, send } = run
  const { slowCoach, studyCoach } = firstSteps
  const { height, isLow } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  const [showSettings, setShowSettings] = useState(false)
  // What the learner has opened isn't covered by what the app shows by itself.
  useInterruption(showSettings || lineNotes.notes !== null)
  const [captionHeight, setCaptionHeight] = useState(0)
  const gapAboveCaption = height * (0.95 - CONTINUE_TOP) - bottom - captionHeight - CONTINUE_HEIGHT
  const controls = useDramaPlaybackControls(run, showSettings)
  const playCaptionAudio = useCaptionAudio(run)

  const isHeld = getAiCaptionAwaitingContinue(state) !== null
  const isPractising = isPracticeVisible(state)
  const decision = isPractising ? null : state.activeDecision
  const overlay = isStoryRunning(state) ? getOverlayCaption(state) : decision && getQuestion(state)
  const caption = overlay && isAiCaption(overlay) ? overlay : null
  const guide = caption && resolveRuntimeLineGuide(caption, locales)
  const { segment, durationMs } = state.visit
  const lines = segment?.lines?.filter((line) => isTextLineDue(line, state.timeMs, durationMs)) ?? []
  const hasPlayButton =
    controls.areVisible && isStoryRunning(state) && !isHeld && !controls.isFilmLate && !studyCoach.isShown
  useTouchShield(isPractising ? 'practice' : (decision?.decisionKey ?? 'film'))

  /** The controls are in the way of a film that goes on. */
  const goOn = (action: () => void) => () => {
    controls.hide()
    action()
  }
  const continueOn = goOn(() => send({ type: 'continueAfterAiCaption' }))
  const dismissStudyCoach = goOn(studyCoach.dismiss)

  return (
    <>
      {state.status !== 'loading_next_segment' && (
        <DramaTextOverlay lines={lines} locales={locales} hasPlayButton={hasPlayButton} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t(isHeld ? 'drama.player.continuePlayback' : 'drama.player.showControls')}
        onPress={isHeld ? continueOn : controls.areVisible ? controls.hide : controls.reveal}
        onLongPress={isHeld ? undefined : controls.reveal}
        style={styles.tapSurface}
        testID={isHeld ? 'drama-ai-continue-prompt' : 'drama-video-tap-surface'}
      />
      {(decision || isPractising) && (
        <Appear style={styles.scrim}>
          <LinearGradient
            colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.8)']}
            style={StyleSheet.absoluteFill}
          />
        </Appear>
      )}
      <View style={[styles.lower, { bottom: bottom + height * 0.05 }]}>
        {isHeld && (
          <Appear>
            <Pressable
              accessibilityRole="button"
              onPress={continueOn}
              style={[styles.continue, { marginBottom: Math.max(spacing.lg, gapAboveCaption) }]}
              testID="drama-ai-continue-prompt-pill"
            >
              <AppText variant="label" weight="semibold" color="white" center style={textOnFilm}>
                {t('drama.player.continue')}
              </AppText>
            </Pressable>
          </Appear>
        )}
        {caption && (
          <View
            onLayout={({ nativeEvent }) => setCaptionHeight(nativeEvent.layout.height)}
            style={decision && { marginBottom: isLow ? spacing.sm : spacing.md }}
          >
            <Appear>
              <DramaKaraokeCaption
                caption={caption}
                badgeLabel={resolveCaptionBadgeLabel(caption, locales, props.title)}
                locales={locales}
                currentTimeMs={isHeld ? null : state.timeMs}
                showRoman={settings.showRoman}
                actions={
                  decision
                    ? undefined
                    : {
                        onReplay: () => playCaptionAudio(caption, 'normal'),
                        onSlowReplay: () => {
                          slowCoach.dismiss()
                          playCaptionAudio(caption, 'slow')
                        },
                        onReplaySegment: goOn(() => send({ type: 'replay' })),
                        onNotesPress: guide ? () => lineNotes.open('ai', caption.lineKey, guide) : undefined,
                      }
                }
              />
            </Appear>
          </View>
        )}
        {decision && (
          <DramaChoicePanel
            key={decision.decisionKey}
            decision={decision}
            locales={locales}
            onSelectChoice={({ choiceKey }) => {
              controls.hide()
              send({ type: 'choose', decisionKey: decision.decisionKey, choiceKey })
            }}
          />
        )}
      </View>
      {controls.isFilmLate && !isPractising && (
        <Appear style={styles.waiting}>
          <WaitingDots />
        </Appear>
      )}
      {hasPlayButton && (
        <DramaPlayButton
          isPaused={state.isPaused}
          onPress={() => send({ type: state.isPaused ? 'play' : 'pause' })}
        />
      )}
      {isPractising && !props.isExiting && (
        <DramaPractice
          state={state}
          locales={locales}
          playbackSpeed={settings.playbackSpeed}
          showRoman={settings.showRoman}
          showsCoach={slowCoach.isShown}
          onCoachDismiss={slowCoach.dismiss}
          onOpenNotes={(lineKey, notes) => lineNotes.open('user', lineKey, notes)}
          onContinue={goOn(() => {
            if (slowCoach.isShown) slowCoach.dismiss()
            send({ type: 'continuePractice' })
          })}
        />
      )}
      {studyCoach.isShown && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('drama.player.dismissCoach')}
          onPress={dismissStudyCoach}
          style={styles.coachBackdrop}
          testID="drama-study-mode-coach-backdrop"
        />
      )}
      {(controls.areVisible || isPractising || studyCoach.isShown) && (
        <DramaPlayerTopControls
          listeningModeEnabled={settings.listeningModeEnabled}
          showsStudyCoach={studyCoach.isShown}
          onDismissStudyCoach={dismissStudyCoach}
          onExit={props.onExit}
          onOpenSettings={() => setShowSettings(true)}
          onToggleListeningMode={() => {
            controls.reveal()
            studyCoach.dismiss()
            settings.toggleListeningMode()
          }}
        />
      )}
      {lineNotes.notes && (
        <DramaLineNotesSheet
          guide={lineNotes.notes.guide}
          appearance={lineNotes.notes.source === 'user' ? 'light' : 'dark'}
          showRoman={settings.showRoman}
          tab={lineNotes.notes.tab}
          onTabSelect={lineNotes.selectTab}
          onClose={lineNotes.close}
        />
      )}
      <PlaybackSettingsModal
        visible={showSettings}
        playbackSpeed={settings.playbackSpeed}
        showRoman={settings.showRoman}
        listeningModeEnabled={settings.listeningModeEnabled}
        onClose={() => setShowSettings(false)}
        onSpeedChange={(speed) => {
          settings.setPlaybackSpeed(speed)
          setShowSettings(false)
        }}
        onToggleRoman={settings.toggleShowRoman}
        onToggleListeningMode={settings.toggleListeningMode}
      />
    </>
  )
}

const styles = StyleSheet.create({
  tapSurface: { ...StyleSheet.absoluteFill, zIndex: level.tapSurface, cursor: 'auto' },
  scrim: { ...StyleSheet.absoluteFill, top: '40%', pointerEvents: 'none' },
  lower: { position: 'absolute', left: '7%', width: '86%', zIndex: level.caption, pointerEvents: 'box-none' },
  continue: {
    alignSelf: 'center',
    width: 258,
    height: CONTINUE_HEIGHT,
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: dramaColors.shade,
    pointerEvents: 'none',
  },
  coachBackdrop: { ...StyleSheet.absoluteFill, zIndex: level.coach, backgroundColor: 'rgba(0, 0, 0, 0.72)' },
})
