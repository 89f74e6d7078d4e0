import { Platform, View, type ViewProps, type ViewStyle } from 'react-native'

interface Point {
  x: number
  y: number
}

interface LinearGradientProps extends ViewProps {
  colors: readonly string[]
  start?: Point
  end?: Point
  locations?: readonly number[]
}

export function linearGradientText(
  colors: readonly string[],
  start?: Point,
  end?: Point,
  locations?: readonly number[],
): string {
  const angle =
    start && end ? Math.round((Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI + 90) : 180
  const stops = colors.map((color, i) => {
    const place = locations?.[i]
    return place === undefined ? color : `${color} ${Math.round(place * 10000) / 100}%`
  })
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`
}

/** A view on a linear gradient, from top to bottom unless `start` and `end` say otherwise. */
export function LinearGradient({ colors, start, end, locations, style, ...rest }: LinearGradientProps) {
  const image = linearGradientText(colors, start, end, locations)
  const background = (
    Platform.OS === 'web' ? { backgroundImage: image } : { experimental_backgroundImage: image }
  ) as ViewStyle
  return <View {...rest} style={[background, style]} />
}
