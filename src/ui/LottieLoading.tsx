import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from './AppText'
import { semanticColors } from './semanticColors'

interface LottieLoadingProps {
  size?: number
  showText?: boolean
  text?: string
  style?: StyleProp<ViewStyle>
}

/** The platform's own spinner, with an optional line under it. */
export function LottieLoading({ size = 50, showText = true, text = '', style }: LottieLoadingProps) {
  return (
    <View style={[styles.center, style]}>
      <ActivityIndicator color={semanticColors.point} size={size > 50 ? 'large' : 'small'} />
      {showText && text !== '' && (
        <AppText variant="label" color="inkFaint" center>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ center: { alignItems: 'center', justifyContent: 'center' } })
