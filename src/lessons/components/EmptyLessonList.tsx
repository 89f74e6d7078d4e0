import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'
import { LessonSkeleton } from './LessonProgressCard'

/** What a list of lessons shows while it has none. */
export function EmptyLessonList({
  isLoading,
  noLessonsLabel,
}: {
  isLoading: boolean
  noLessonsLabel: string
}) {
  return isLoading ? (
    <View style={styles.skeletons}>
      {[1, 2, 3, 4, 5].map((place) => (
        <LessonSkeleton key={place} />
      ))}
    </View>
  ) : (
    <View style={styles.empty}>
      <AppText color="inkSoft" center>
        {noLessonsLabel}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  skeletons: { gap: spacing.md },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
