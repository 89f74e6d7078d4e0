import { router } from 'expo-router'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { SettingsIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'

/** Says why a QA address opens nothing, and leads into the app. */
export function DeadEnd({ title, text, testID }: { title: string; text: string; testID: string }) {
  return (
    <View style={styles.page}>
      <EmptyState icon={SettingsIcon} title={title} text={text} testID={testID}>
        <Button title="Open the app" kind="secondary" onPress={() => router.replace('/')} />
      </EmptyState>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
