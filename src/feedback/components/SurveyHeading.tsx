import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'
import { useFollowingFocus } from '@/ui/useFollowingFocus'

/** Each question has its own. It takes the focus that the last question's button has left behind. */
export function SurveyHeading({
  title,
  subtitle,
  center,
}: {
  title: string
  subtitle?: string
  center?: boolean
}) {
  const heading = useFollowingFocus()
  return (
    <View ref={heading} collapsable={false} style={styles.heading}>
      <AppText variant="heading" weight="bold" accessibilityRole="header" center={center}>
        {title}
      </AppText>
      {Boolean(subtitle) && (
        <AppText variant="label" weight="regular" color="inkSoft" center={center}>
          {subtitle}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ heading: { gap: 2, marginBottom: spacing.xs } })
