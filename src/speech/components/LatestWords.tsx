import type { StyleProp, TextStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'

/** One line with as many of the newest words as fit. */
export function LatestWords({
  text,
  lineHeight,
  style,
}: {
  text: string
  lineHeight: number
  style: StyleProp<TextStyle>
}) {
  const words = text.split(/\s+/).filter(Boolean)
  return (
    <View role="img" accessible accessibilityLabel={text} style={[styles.line, { height: lineHeight }]}>
      {words.reverse().map((word, index) => (
        <AppText key={words.length - index} numberOfLines={1} style={[style, { lineHeight }]}>
          {word}
        </AppText>
      ))}
    </View>
  )
}

// The newest word comes first and stands last; older ones wrap to lines that don't show.
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 6,
    overflow: 'hidden',
  },
})
