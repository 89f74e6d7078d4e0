import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { LoadingDots } from './LoadingDots'

interface LoadingOverlayProps {
  backdropOpacity?: number
  color?: string
  label?: string
}

/** Covers its parent and takes every touch until it is removed. */
export function LoadingOverlay({
  backdropOpacity = 0.02,
  color = '#E24F4C',
  label = '',
}: LoadingOverlayProps) {
  const { t } = useTranslation('common')
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={label || t('common.loading')}
      accessibilityLiveRegion="polite"
      style={[styles.cover, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
    >
      <LoadingDots dotSize={12} color={color} />
      {label !== '' && (
        <AppText variant="caption" color="ink" center style={styles.label}>
          {label}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 9999, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 14, opacity: 0.4 },
})
