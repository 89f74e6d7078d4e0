import { useTranslation } from 'react-i18next'
import { Animated, StyleSheet, View } from 'react-native'
import { LoadingDots } from './LoadingDots'
import { useLimitedText } from './textSize'
import { fonts, spacing } from './tokens'
import { useRotatingMessage } from './useRotatingMessage'

interface FadingLoaderModalProps {
  visible: boolean
  messages?: readonly string[]
}

/** Covers its parent while a lesson's pictures and sounds are on their way. */
export function FadingLoaderModal({ visible, messages }: FadingLoaderModalProps) {
  const { t } = useTranslation('common')
  const { message, opacity } = useRotatingMessage(
    messages ?? (t('lessonLoader', { returnObjects: true }) as string[]),
    visible,
  )
  const limited = useLimitedText(styles.text)
  if (!visible) return null
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel={message}>
      <LoadingDots dotSize={12} color="#4B5563" />
      <Animated.Text {...limited} style={[limited.style, { opacity }]}>
        {message}
      </Animated.Text>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 50,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
  },
  text: {
    marginTop: spacing.xl,
    fontFamily: fonts.semibold,
    fontSize: 16,
    lineHeight: 25,
    textAlign: 'center',
    color: '#4B5563',
  },
})
