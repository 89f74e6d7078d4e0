import type { ImageContentFit } from 'expo-image'
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { useRetriedPicture } from '@/ui/useRetriedPicture'
import { PictureIcon } from './icons'

const sizes = { small: 64, medium: 96, large: 192 } as const

type ImageContainerProps = {
  imageUrl: string | null
  size?: keyof typeof sizes
  style?: StyleProp<ViewStyle>
  fit?: ImageContentFit
}

/** The square picture of a word. One that doesn't arrive leaves a quiet tile and is asked for again meanwhile. */
export function ImageContainer({ imageUrl, size = 'large', style, fit = 'contain' }: ImageContainerProps) {
  const [shown, setShown] = useState<string | null>(null)
  const [failed, setFailed] = useState<string | null>(null)
  const { key, onError } = useRetriedPicture()
  const side = sizes[size]
  return (
    <View style={[styles.box, { width: side, height: side, borderRadius: side / 8 }, style]}>
      {shown !== imageUrl || !imageUrl ? (
        <View style={styles.placeholder} testID="picture-placeholder">
          {(!imageUrl || failed === imageUrl) && (
            <PictureIcon size={side / 3} color={semanticColors.lineStrong} />
          )}
        </View>
      ) : null}
      {imageUrl ? (
        <Image
          key={key}
          source={imageUrl}
          contentFit={fit}
          transition={120}
          onLoad={() => setShown(imageUrl)}
          onError={() => {
            setFailed(imageUrl)
            onError()
          }}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  placeholder: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.surface,
  },
})
