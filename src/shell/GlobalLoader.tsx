import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { selectIsGlobalLoaderVisible, useGlobalLoaderStore } from '@/core/useGlobalLoaderStore'
import { semanticColors } from '@/ui/semanticColors'

export function GlobalLoader() {
  const { t } = useTranslation('common')
  if (!useGlobalLoaderStore(selectIsGlobalLoaderVisible)) return null
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel={t('common.loading')}>
      <ActivityIndicator size="large" color={semanticColors.point} />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 9000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
})
