import { useCallback, useEffect, useMemo, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { useLibraryFloatingTabBarMetrics } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { spacing } from '@/ui/tokens'
import { LibraryVocaRow } from './components/LibraryVocaRow'
import {
  buildLibraryVocaLessonContent,
  LIBRARY_VOCA_LESSONS,
  type LibraryVocaLesson,
} from './libraryVocaLessonContent'
import { LibraryVocaProgressService } from './libraryVocaProgressService'
import { getDayStatuses } from './model/dayStatus'

const LESSON_IDS = LIBRARY_VOCA_LESSONS.map(({ id }) => `library-${id}`)

interface LibraryVocaTabProps {
  navigation: Pick<LegacyNavigation, 'navigate'>
  userId: string | undefined
}

/** The thirty day lessons and how far the learner has come. Every day can be opened at any time. */
export function LibraryVocaTab({ navigation, userId }: LibraryVocaTabProps) {
  const { contentBottomInset } = useLibraryFloatingTabBarMetrics()
  const completedIds = useCompletedLessonIds(userId)
  const statuses = useMemo(() => getDayStatuses(LESSON_IDS, completedIds), [completedIds])

  const isNewcomer = useAppStore((store) => store.userProfile?.korean_level === 'absolute_beginner')

  const openLesson = useCallback(
    (chosen: LibraryVocaLesson, day: number) => {
      try {
        const lesson = buildLibraryVocaLessonContent(chosen, day, { isNewcomer })
        navigation.navigate('LessonContent', {
          lessonId: lesson.id,
          lessonNumber: lesson.lesson_number,
          currentProblemIndex: 0,
          preloadedLessonData: lesson,
          source: 'lesson_screen',
        })
      } catch (error) {
        LoggerService.error('LibraryVocaTab', 'Failed to open voca lesson', error)
      }
    },
    [navigation, isNewcomer],
  )

  return (
    <FlatList
      data={LIBRARY_VOCA_LESSONS}
      extraData={statuses}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <LibraryVocaRow lesson={item} day={index + 1} status={statuses[index]!} onPress={openLesson} />
      )}
      contentContainerStyle={[styles.list, { paddingBottom: contentBottomInset + spacing.sm }]}
      testID="library-voca-list"
    />
  )
}

function useCompletedLessonIds(userId: string | undefined): string[] {
  const [completed, setCompleted] = useState(() => LibraryVocaProgressService.getCompletedLessonIds(userId))
  useEffect(() => {
    const read = () => setCompleted(LibraryVocaProgressService.getCompletedLessonIds(userId))
    read()
    return LibraryVocaProgressService.onChange(read)
  }, [userId])
  return completed
}

const styles = StyleSheet.create({ list: { padding: spacing.lg, gap: 10 } })
