import { Image as ExpoImage, type ImageProps } from 'expo-image'

/** A picture. Without an `accessibilityLabel` it is decoration, and screen readers pass over it. */
export function Image({ accessibilityLabel, alt, ...props }: ImageProps) {
  return <ExpoImage accessibilityLabel={accessibilityLabel ?? alt ?? ''} {...props} />
}

Image.prefetch = (...request: Parameters<typeof ExpoImage.prefetch>) => ExpoImage.prefetch(...request)
