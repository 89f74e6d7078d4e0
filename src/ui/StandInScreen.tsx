import { useRouter } from 'expo-router'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { EmptyState } from './EmptyState'
import { IconButton } from './IconButton'
import { BackIcon, SparklesIcon } from './icons'
import { semanticColors } from './semanticColors'
import { spacing } from './tokens'

/** The page of a screen that is still to come: it says which one, and leads back. */
export function StandInScreen({ title }: { title: string }) {
  const router = useRouter()
  const { top } = useSafeAreaInsets()
  const leave = () => (router.canGoBack() ? router.back() : router.replace('/(tabs)/home'))
  return (
    <View style={[styles.page, { paddingTop: top + spacing.xs }]} testID="stand-in">
      <IconButton icon={BackIcon} label="Back" onPress={leave} style={styles.back} testID="stand-in-back" />
      <EmptyState icon={SparklesIcon} title={title} text="This part of the app is on its way." />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  back: { marginLeft: spacing.sm },
})
