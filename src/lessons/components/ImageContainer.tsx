import type { ImageContentFit } from 'expo-image'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { useRetriedPicture } from '@/ui/useRetriedPicture'

const sizes = { small: 64, medium: 96, large: 192 } as const

export type ImageContainerProps = {
  imageUrl: string | null
  size?: keyof typeof sizes
  style?: StyleProp<ViewStyle>
  fit?: ImageContentFit
}

/** The square picture of a word. One that doesn't arrive is asked for again as long as the card is shown. */
export function ImageContainer({ imageUrl, size = 'large', style, fit = 'contain' }: ImageContainerProps) {
  const { t } = useTranslation('common')
  const [shown, setShown] = useState<string | null>(null)
  const { key, onError } = useRetriedPicture()
  const side = sizes[size]
  return (
    <View style={[styles.box, { width: side, height: side }, style]}>
      {shown !== imageUrl || !imageUrl ? (
        <AppText variant="caption" color="inkFaint" center>
          {`${t('labels.loading')}...`}
        </AppText>
      ) : null}
      {imageUrl ? (
        <Image
          key={key}
          source={imageUrl}
          contentFit={fit}
          transition={120}
          onLoad={() => setShown(imageUrl)}
          onError={onError}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
