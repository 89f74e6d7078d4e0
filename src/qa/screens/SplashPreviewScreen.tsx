import { useState } from 'react'
import { I18nextProvider } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '@/core/i18n'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { RouteScreen } from '../components/RouteScreen'
import { useWayBack } from '../hooks/useWayBack'

/** The launch picture itself, in English, for as long as one wants to look at it. */
export function SplashPreviewScreen() {
  const goBack = useWayBack('/(tabs)/me')
  const { top } = useSafeAreaInsets()
  const [english] = useState(() => i18n.cloneInstance({ lng: 'en' }))
  return (
    <View style={styles.page} testID="screen-splash-preview">
      <I18nextProvider i18n={english}>
        <RouteScreen pathname="/" />
      </I18nextProvider>
      <IconButton
        icon={BackIcon}
        label="Back"
        onPress={goBack}
        style={[styles.back, { top: top + spacing.sm }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, back: { position: 'absolute', left: spacing.sm } })
