import { useRef } from 'react'
import { Keyboard, Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useInterruption } from '@/core/interruptions'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { useModalFocus } from '@/ui/useModalFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { RisingSheet } from './components/RisingSheet'
import { useOneAnswer } from './hooks/useOneAnswer'
import {
  SimulationExitSurveyModalContent,
  type SimulationExitSurveyModalContentProps,
  useExitQuestion,
} from './SimulationExitSurveyModalContent'

type SimulationExitSurveyModalProps = SimulationExitSurveyModalContentProps & { visible: boolean }

/**
 * Asks why a simulation, a lesson or an episode is left. It covers its parent, which should be the whole screen.
 * Each showing gives one answer, and the system's back is a skip; the host hides it and sends the events.
 */
export function SimulationExitSurveyModal({ visible, ...props }: SimulationExitSurveyModalProps) {
  return visible ? <Overlay {...props} /> : null
}

function Overlay({ hasFinished, isExiting, onSubmit, onSkip }: SimulationExitSurveyModalContentProps) {
  useInterruption(true, 'surveyNow')
  const { title } = useExitQuestion(hasFinished)
  const { height } = useAppWindow()
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const answer = useOneAnswer()
  const skip = () => {
    if (!isExiting) answer(onSkip)
  }
  const layer = useRef<ViewInstance>(null)
  useModalFocus(layer, skip)
  useSystemBack(skip)

  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={title}
      style={[styles.overlay, { paddingTop: insets.top + spacing.sm }]}
      testID="simulation-exit-survey-inline-overlay"
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={StyleSheet.absoluteFill}
        testID="simulation-exit-survey-keyboard-dismiss-layer"
      />
      <RisingSheet
        style={
          keyboard > 0
            ? { marginBottom: keyboard + spacing.sm, borderRadius: radius.sheet }
            : { maxHeight: height * 0.82, paddingBottom: insets.bottom }
        }
        testID="simulation-exit-survey-inline-sheet"
      >
        <SimulationExitSurveyModalContent
          hasFinished={hasFinished}
          isExiting={isExiting}
          onSubmit={(result) => answer(() => onSubmit(result))}
          onSkip={skip}
        />
      </RisingSheet>
    </View>
  )
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 9000,
    overflow: 'hidden',
    outlineWidth: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.38)',
  },
})
