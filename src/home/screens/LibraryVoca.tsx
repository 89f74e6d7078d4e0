import { StyleSheet, View } from 'react-native'
import { useAppStore } from '@/core/useAppStore'
import { useLegacyNavigation } from '@/navigation/useLegacyRoute'
import { useStreak } from '@/streaks/useStreak'
import { LearningStatusTopBar } from '@/ui/LearningStatusTopBar'
import { LevelSelectModal } from '@/ui/LevelSelectModal'
import { semanticColors } from '@/ui/semanticColors'
import { useLevelPicker } from '@/ui/useLevelPicker'
import { LibraryVocaTab } from '@/vocabulary/LibraryVocaTab'

export function LibraryVoca() {
  const userId = useAppStore((state) => state.userProfile?.id)
  const { topBar, levelModal } = useLevelPicker()
  const { streakData } = useStreak(userId)
  const navigation = useLegacyNavigation()
  return (
    <View style={styles.page}>
      <LearningStatusTopBar {...topBar} currentStreak={streakData?.currentStreak} />
      <LibraryVocaTab navigation={navigation} userId={userId} />
      <LevelSelectModal {...levelModal} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
