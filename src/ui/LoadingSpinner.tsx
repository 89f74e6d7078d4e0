import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { AppText } from './AppText'
import { LoadingOverlay } from './LoadingOverlay'

interface LoadingSpinnerProps {
  text?: string
  showText?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export function LoadingSpinner({ text, showText = true, style, textStyle }: LoadingSpinnerProps) {
  return (
    <View style={[styles.area, style]}>
      <LoadingOverlay label={text} />
      {showText && text ? (
        <AppText center style={textStyle}>
          {text}
        </AppText>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ area: { alignItems: 'center', justifyContent: 'center' } })
