import { Image as ExpoImage, type ImageProps as ExpoImageProps } from 'expo-image'
import { useState } from 'react'
import { type ImageStyle, Platform } from 'react-native'
import { webTransition } from './webMotion'

type ImageProps = Omit<ExpoImageProps, 'transition'> & {
  /** Milliseconds in which the picture fades in once it is there. */
  transition?: number
}

/** A picture. Without an `accessibilityLabel` it is decoration, and screen readers pass over it. */
export function Image({ accessibilityLabel, alt, transition, ...props }: ImageProps) {
  const label = accessibilityLabel ?? alt ?? ''
  if (Platform.OS === 'web' && transition)
    return <FadingImage accessibilityLabel={label} fadeMs={transition} {...props} />
  return <ExpoImage accessibilityLabel={label} transition={transition} {...props} />
}

Image.prefetch = (...request: Parameters<typeof ExpoImage.prefetch>) => ExpoImage.prefetch(...request)

/** In a browser the library's own fade leaves a picture invisible that reports twice that it has loaded. */
function FadingImage({
  fadeMs,
  style,
  onLoad,
  ...props
}: Omit<ExpoImageProps, 'transition'> & { fadeMs: number }) {
  const [isLoaded, setLoaded] = useState(false)
  return (
    <ExpoImage
      {...props}
      onLoad={(event) => {
        setLoaded(true)
        onLoad?.(event)
      }}
      style={[style, !isLoaded && { opacity: 0 }, webTransition('opacity', fadeMs) as ImageStyle]}
    />
  )
}
