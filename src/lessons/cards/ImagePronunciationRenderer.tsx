import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { EmbeddedPractice } from '../components/EmbeddedPractice'
import { ImageContainer } from '../components/ImageContainer'
import { useImageLoader } from '../hooks/useImageLoader'
import { getCardImageUrl } from '../services/cardMedia'
import type { LessonCardProps } from './cardContract'

/** See a picture and say its word. */
export function ImagePronunciationRenderer({
  item,
  compact,
  showRoman,
  getPreloadedImageUrl,
  ...practice
}: LessonCardProps<'Image_pronunciation'>) {
  const { height } = useAppWindow()
  const size = height >= 760 ? 'large' : height >= 680 ? 'medium' : 'small'
  const known = getCardImageUrl(item, getPreloadedImageUrl)
  const { imageUrl } = useImageLoader(known ? null : item.imgSrc)
  return (
    <EmbeddedPractice
      {...practice}
      korean={item.korean}
      meaning={getTranslated(item.english, item.english_i18n)}
      romanization={showRoman ? item.pronunciation : ''}
      isSingleAttempt={practice.speaking.manualPronunciationDecision}
    >
      <View style={styles.picture}>
        <ImageContainer imageUrl={known ?? imageUrl} size={compact ? 'small' : size} />
      </View>
    </EmbeddedPractice>
  )
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', paddingVertical: spacing.sm } })
