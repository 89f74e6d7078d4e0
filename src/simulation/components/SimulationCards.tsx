import introSound from '@assets/sounds/intro.wav'
import { StyleSheet, View } from 'react-native'
import { getSegmentTranslation } from '@/core/contentTranslation'
import type { OpeningLook } from '../hooks/useOpeningLook'
import type { SimulationScreenController } from '../hooks/useVideoSimulationScreenController'
import type { SimulationLayoutGate } from '../model/layoutGate'
import { isTeachingSegment } from '../model/segmentClock'
import { isVideoReady } from '../model/simulationState'
import { SimulationSceneOverlay } from './SimulationSceneOverlay'
import { TeachingSessionPreparationLayout } from './TeachingSessionPreparationLayout'
import { TeachingSetupModal } from './TeachingSetupModal'

type Props = { gate: SimulationLayoutGate; screen: SimulationScreenController; look: OpeningLook }

/** The views before the first segment and after the last. The film gets ready beneath them. */
export function SimulationCards({ gate, screen, look }: Props) {
  const { state, send } = screen
  const { isAway } = state
  const isReady = isVideoReady(state)
  const preparation = { isReady, isAway, backgroundImageSource: look.backgroundImageSource }
  switch (gate) {
    case 'intro':
      return (
        <SimulationSceneOverlay
          key={gate}
          type="intro"
          {...state.introData}
          audioSource={introSound}
          videoAssetProgress={isReady ? 1 : 0.75}
          isAway={isAway}
          onDismiss={() => send({ type: 'DISMISS_INTRO' })}
        />
      )
    case 'outro':
      return (
        <SimulationSceneOverlay
          key={gate}
          type="outro"
          {...state.outroData}
          isAway={isAway}
          onDismiss={() => send({ type: 'DISMISS_OUTRO' })}
        />
      )
    case 'session_prep':
      return (
        <View style={StyleSheet.absoluteFill} testID="simulation-opening-prep-gate">
          <TeachingSessionPreparationLayout
            {...preparation}
            headline={look.defaultSessionPrepHeadline}
            progress={isReady ? 1 : 0.75}
            onPress={() => send({ type: 'DISMISS_SESSION_PREP' })}
            testID="simulation-session-prep-layout"
          />
        </View>
      )
    case 'teaching_start':
      return (
        <TeachingSessionPreparationLayout
          {...preparation}
          headline={look.teachingPrepHeadline}
          progress={isReady ? 1 : 0.7}
          onPress={() => send({ type: 'DISMISS_TEACHING_START' })}
          testID="teaching-start-loading-screen"
        />
      )
    case 'teaching_setup': {
      const expressions = (state.metadata?.segments ?? []).flatMap((segment, index) =>
        isTeachingSegment(segment)
          ? [{ index, sentence: segment.sentence, translation: getSegmentTranslation(segment) || undefined }]
          : [],
      )
      const select = (indexes: number[]) => send({ type: 'SET_SELECTED_TEACHING_INDEXES', indexes })
      return (
        <TeachingSetupModal
          characterName={look.characterName}
          backgroundImageSource={look.backgroundImageSource}
          expressions={expressions}
          selectedIndexes={state.selectedTeachingIndexes}
          onToggle={(index) => send({ type: 'TOGGLE_TEACHING_EXPRESSION', index })}
          onSelectAll={() => select(expressions.map(({ index }) => index))}
          onDeselectAll={() => select([])}
          onMeet={() => send({ type: 'CONFIRM_TEACHING_SETUP' })}
          onSkip={() => send({ type: 'SKIP_TEACHING_SETUP' })}
          onBack={screen.shouldHideCloseButton ? undefined : () => send({ type: 'LEAVE', exit: 'back' })}
        />
      )
    }
    default:
      return null
  }
}
