import cat from '@assets/images/cat-character.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { ImageContainer } from '../components/ImageContainer'
import { QuizCard } from '../components/QuizCard'
import { SoundButton } from '../components/SoundButton'
import { WordOptions } from '../components/WordOptions'
import { useOptionImages } from '../hooks/useOptionImages'
import type { LessonCardProps } from './cardContract'

/** Hear a word and find it among pictures. */
export function VoiceQuizRenderer(props: LessonCardProps<'Voice_quiz'>) {
  const { item, onAudioPlay, isAudioPlaying, getPreloadedImageUrl } = props
  const { t } = useTranslation('lessons')
  const { isLow } = useAppWindow()
  const options = item.options ?? []
  const images = useOptionImages(options, getPreloadedImageUrl)
  return (
    <QuizCard
      instruction={t('renderers.voiceQuiz.instruction')}
      prompt={
        <View style={isLow ? styles.lowPrompt : styles.prompt}>
          <Image source={cat} contentFit="contain" style={isLow ? styles.smallCat : styles.cat} />
          <SoundButton onPress={onAudioPlay} isPlaying={isAudioPlaying} />
        </View>
      }
    >
      <WordOptions
        {...props}
        hint={({ en, en_i18n }) => getTranslated(en, en_i18n)}
        above={(option) => {
          const meaning = getTranslated(option.en, option.en_i18n)
          return (
            <>
              <ImageContainer
                imageUrl={images[options.indexOf(option)] ?? null}
                size={isLow ? 'small' : 'medium'}
              />
              {!!meaning && (
                <AppText variant="caption" weight="regular" color="inkSoft" center numberOfLines={1}>
                  {meaning}
                </AppText>
              )}
            </>
          )
        }}
      />
    </QuizCard>
  )
}

const styles = StyleSheet.create({
  prompt: { alignItems: 'center' },
  lowPrompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  cat: { width: 120, height: 120 },
  smallCat: { width: 64, height: 64 },
})
