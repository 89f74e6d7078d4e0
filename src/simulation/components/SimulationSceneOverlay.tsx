import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, Text } from 'react-native'
import type { SimulationSceneCopy } from '@/courses/simulationRecords'
import type { AudioSource } from '@/platform/audio/types'
import { AppText } from '@/ui/AppText'
import { useSimulationSceneIntroAudio } from '../hooks/useSimulationSceneIntroAudio'
import { useTimeout } from '../hooks/useTimeout'
import { useTypewriter } from '../hooks/useTypewriter'
import { AUTO_CONTINUE_MS, LoadBar, OpeningBackdrop, TapPrompt, useSettledPicture } from './OpeningParts'

type SimulationSceneOverlayProps = SimulationSceneCopy & {
  type: 'intro' | 'outro'
  audioSource?: AudioSource
  /** Given: a bar shows how far the film has loaded. */
  videoAssetProgress?: number
  /** The card waits for a learner who isn't looking. */
  isAway: boolean
  onDismiss: () => void
}

/** The card before and after a scene. The first tap completes its text, the next one leaves it. */
export function SimulationSceneOverlay(props: SimulationSceneOverlayProps) {
  const { imageUrl, text = '', type, videoAssetProgress, onDismiss } = props
  const { t } = useTranslation('video')
  const typed = useTypewriter(text)
  const picture = useSettledPicture(imageUrl)
  const shouldShowCta = typed.isComplete && picture.isSettled
  // A closing card without words is its picture alone.
  const hasFoot = text !== '' || videoAssetProgress !== undefined
  const label = t(type === 'intro' ? 'simulation.tapToStartScene' : 'simulation.tapToContinueScene')
  useSimulationSceneIntroAudio(props.audioSource)
  useTimeout(shouldShowCta && !props.isAway, AUTO_CONTINUE_MS, onDismiss)
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${text} ${label}`}
      onPress={typed.isComplete ? onDismiss : typed.complete}
      style={StyleSheet.absoluteFill}
      testID="overlay-simulation-scene"
    >
      <OpeningBackdrop source={imageUrl} onSettled={picture.onSettled}>
        {shouldShowCta && hasFoot && <TapPrompt label={label} testID="scene-overlay-cta" />}
        {text !== '' && (
          <AppText variant="heading" color="white">
            {typed.shown}
            {/* It keeps its room, so that no word jumps to the next line while it is typed. */}
            <Text style={styles.untyped}>{typed.rest}</Text>
          </AppText>
        )}
        {videoAssetProgress !== undefined && (
          <LoadBar progress={videoAssetProgress} testID="intro-asset-progress-bar" />
        )}
      </OpeningBackdrop>
    </Pressable>
  )
}

const styles = StyleSheet.create({ untyped: { color: 'transparent', opacity: 0 } })
