import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { NpcReactionOverlay } from '@/characters/NpcReactionOverlay'
import { getAppEnvironment } from '@/core/buildEnv'
import { SimulationExitSurveyModal } from '@/feedback/SimulationExitSurveyModal'
import { SimulationCloseConfirmModal } from '@/lessons/SimulationCloseConfirmModal'
import { ClockColor } from '@/ui/ClockColor'
import { IconButton } from '@/ui/IconButton'
import { SettingsIcon } from '@/ui/icons'
import { PlaybackSettingsModal } from '@/ui/PlaybackSettingsModal'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'
import { type OpeningLook, useOpeningLook } from '../hooks/useOpeningLook'
import type { SimulationScreenController } from '../hooks/useVideoSimulationScreenController'
import { selectSimulationLayoutGate, selectTrouble } from '../model/layoutGate'
import { ChevronLeftIcon, NoSoundIcon, NoVideoIcon } from './runIcons'
import { SegmentContentOverlay } from './SegmentContentOverlay'
import { SimulationCards } from './SimulationCards'
import { SimulationHelp } from './SimulationHelp'
import { SimulationNotice, SimulationTroubleView, SimulationWaiting } from './SimulationNotices'
import { SimulationPractice } from './SimulationPractice'
import { SimulationVideoSurface } from './SimulationVideoSurface'

const BUTTON_GROUND = 'rgba(20, 17, 18, 0.4)'

/** The film at the bottom, all the time, and over it what the run asks for. */
export function VideoSimulationScreenLayout({ screen }: { screen: SimulationScreenController }) {
  const { state, send, params, settings } = screen
  const { t } = useTranslation('video')
  const top = useSafeAreaInsets().top + spacing.lg
  const look = useOpeningLook(params.videoId, state.metadata)
  const gate = selectSimulationLayoutGate(state)
  const trouble = selectTrouble(state)
  const isPlaying = gate === 'main' && !trouble
  const isOver = gate === 'black_after_end' || gate === 'black_after_skip'
  const canClose = !isOver && !['teaching_setup', 'outro'].includes(gate) && !trouble
  const isDevelopment = getAppEnvironment() === 'development'
  const leave = () => send({ type: 'LEAVE', exit: 'close' })
  useTouchShield([gate, trouble, state.practice?.id].join())

  return (
    <View style={styles.root} testID="screen-video-simulation">
      {!state.isAway && gate !== 'teaching_setup' && <ClockColor color="light" />}
      <SimulationVideoSurface projector={screen.projector} />
      {(gate === 'boot_loading' || gate === 'main') &&
        state.wait &&
        !trouble &&
        !params.suppressReadyLoader && (
          <SimulationWaiting
            key={state.wait.id}
            label={gate === 'main' ? undefined : t('simulation.run.loading')}
          />
        )}
      {gate === 'black_after_skip' && <View style={styles.black} />}
      {isOver && !state.sheet && <SimulationWaiting />}
      {isPlaying && (!state.sheet || state.sheet === 'settings') && <Playing screen={screen} look={look} />}
      {!trouble && <SimulationCards gate={gate} screen={screen} look={look} />}
      {trouble && (
        <SimulationTroubleView
          trouble={trouble}
          detail={isDevelopment ? state.loadError : null}
          onRetry={() => send({ type: 'RETRY' })}
          onClose={leave}
        >
          {isDevelopment && trouble === 'loadFailed' && <SimulationHelp videoId={params.videoId} />}
        </SimulationTroubleView>
      )}
      {canClose && !screen.shouldHideCloseButton && (
        <IconButton
          icon={ChevronLeftIcon}
          size={28}
          label={t('common:buttons.close')}
          color={semanticColors.white}
          ground={BUTTON_GROUND}
          onPress={gate === 'main' ? () => send({ type: 'ASK_TO_CLOSE' }) : leave}
          style={[styles.button, { top, left: spacing.lg }]}
          testID="btn-simulation-close"
        />
      )}
      {isPlaying && (
        <IconButton
          icon={SettingsIcon}
          label={t('common:simulation.settings')}
          color={semanticColors.white}
          ground={BUTTON_GROUND}
          onPress={() => send({ type: 'OPEN_SETTINGS' })}
          style={[styles.button, { top, right: spacing.lg }]}
          testID="btn-simulation-settings"
        />
      )}
      <PlaybackSettingsModal
        visible={state.sheet === 'settings'}
        playbackSpeed={settings.playbackSpeed}
        showRoman={settings.showRoman}
        onClose={() => send({ type: 'CLOSE_SETTINGS' })}
        onSpeedChange={(speed) => {
          settings.setPlaybackSpeed(speed)
          send({ type: 'CLOSE_SETTINGS' })
        }}
        onToggleRoman={settings.toggleShowRoman}
      />
      <SimulationCloseConfirmModal
        visible={state.sheet === 'closeConfirm'}
        onKeepGoing={() => send({ type: 'KEEP_GOING' })}
        onQuit={() => send({ type: 'QUIT' })}
      />
      <SimulationExitSurveyModal
        visible={state.sheet === 'exitSurvey'}
        hasFinished={state.hasEnded}
        onSubmit={screen.submitExitSurvey}
        onSkip={screen.skipExitSurvey}
      />
    </View>
  )
}

function Playing({ screen, look }: { screen: SimulationScreenController; look: OpeningLook }) {
  const { state } = screen
  const { take } = state
  const { t, i18n } = useTranslation('video')
  const { top } = useSafeAreaInsets()
  const isLearnersTurn = take?.kind === 'reference' && take.isOver
  return (
    <>
      <SegmentContentOverlay
        state={state}
        currentTimeRef={screen.currentTimeRef}
        showRoman={screen.settings.showRoman}
        repetitionCount={screen.progress.repetitionCount}
        send={screen.send}
      />
      {take?.picture === 'lost' ? (
        <SimulationNotice icon={NoVideoIcon} text={t('simulation.run.videoFailed')} />
      ) : (
        state.isSoundMissing && (
          <SimulationNotice icon={NoSoundIcon} text={t('simulation.run.soundMissing')} />
        )
      )}
      {take?.kind === 'reference' && (
        <View style={[styles.reaction, { top: top + 68 }]}>
          <NpcReactionOverlay
            activeReaction={
              isLearnersTurn
                ? { type: 'teaching_start', dialogue: '', timestamp: state.currentSegmentIndex }
                : null
            }
            comboCount={0}
            config={{
              characterName: look.characterName,
              characterKey: look.characterKey,
              language: i18n.language,
            }}
            autoDismiss={false}
            playSound={false}
            persistVisible
          />
        </View>
      )}
      <SimulationPractice screen={screen} />
    </>
  )
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden', backgroundColor: semanticColors.night },
  black: { ...StyleSheet.absoluteFill, backgroundColor: semanticColors.night },
  /** Above the practice, which is left through these too. */
  button: { position: 'absolute', zIndex: 1000, width: 48, height: 48 },
  reaction: {
    position: 'absolute',
    right: 0,
    width: 220,
    height: 180,
    transform: [{ scale: 0.7 }],
    transformOrigin: 'top right',
    pointerEvents: 'none',
  },
})
