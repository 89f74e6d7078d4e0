import { StyleSheet, View } from 'react-native'
import { useResolvedAuthUserId } from '@/auth/useResolvedAuthUserId'
import { useStreak } from '@/streaks/useStreak'
import { EmptyState } from '@/ui/EmptyState'
import { SparklesIcon } from '@/ui/icons'
import { LearningStatusTopBar } from '@/ui/LearningStatusTopBar'
import { LevelSelectModal } from '@/ui/LevelSelectModal'
import { semanticColors } from '@/ui/semanticColors'
import { useLevelPicker } from '@/ui/useLevelPicker'

export function HomeLearningPath() {
  const { topBar, levelModal } = useLevelPicker()
  const { streakData } = useStreak(useResolvedAuthUserId())
  return (
    <View style={styles.page} testID="screen-home">
      <LearningStatusTopBar {...topBar} currentStreak={streakData?.currentStreak} />
      <EmptyState
        icon={SparklesIcon}
        title="Your path is being laid"
        text="Lessons for your level will stand here."
      />
      <LevelSelectModal {...levelModal} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
