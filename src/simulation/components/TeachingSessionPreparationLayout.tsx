import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { useTimeout } from '../hooks/useTimeout'
import {
  AUTO_CONTINUE_MS,
  LoadBar,
  OpeningBackdrop,
  type PictureSource,
  TapPrompt,
  useSettledPicture,
} from './OpeningParts'

type TeachingSessionPreparationLayoutProps = {
  isReady: boolean
  progress: number
  headline: string
  backgroundImageSource: PictureSource
  /** The view waits for a learner who isn't looking. */
  isAway: boolean
  onPress: () => void
  testID: string
}

/** What is seen while the film of a conversation or a teaching gets ready. */
export function TeachingSessionPreparationLayout(props: TeachingSessionPreparationLayoutProps) {
  const { isReady, headline, backgroundImageSource, onPress } = props
  const { t } = useTranslation('video')
  const picture = useSettledPicture(backgroundImageSource)
  useTimeout(isReady && !props.isAway, AUTO_CONTINUE_MS, onPress)
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!isReady}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
      testID={props.testID}
    >
      <OpeningBackdrop source={backgroundImageSource} onSettled={picture.onSettled}>
        {isReady && picture.isSettled && (
          <TapPrompt label={t('simulation.tapToStartScene')} testID="teaching-prep-tap-cta" />
        )}
        {headline !== '' && (
          <AppText variant="title" color="white" center>
            {headline}
          </AppText>
        )}
        <LoadBar progress={props.progress} testID="teaching-start-progress-bar" />
      </OpeningBackdrop>
    </Pressable>
  )
}
