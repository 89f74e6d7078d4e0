import { focusManager, onlineManager, QueryClient } from '@tanstack/react-query'
import { isFinal } from '@/core/connectionFailure'
import { GC_TIME, queryKeys, STALE_TIME } from '@/core/queryKeys'
import type { LessonWithProgress, UserLessonProgress } from '@/core/records/lesson'
import { appState } from '@/platform/appState'
import { network } from '@/platform/network'

const MAX_RETRIES = 2

function isRefused(error: unknown): boolean {
  const status = (error as { status?: unknown } | null)?.status
  return status === 401 || status === 403
}

// By itself the cache notices only in a browser that the learner comes back, or the connection.
onlineManager.setEventListener((setOnline) => network.onChange(setOnline))
focusManager.setEventListener((setFocused) => appState.on((state) => setFocused(state === 'active')))

/** What has failed is read again for as long as it is shown. */
network.onReconnect(
  () =>
    void queryClient.refetchQueries(
      { type: 'active', predicate: ({ state }) => state.status === 'error' },
      { cancelRefetch: false },
    ),
)

/** The one cache of server data. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: STALE_TIME.LESSON_PROGRESS,
      gcTime: GC_TIME.MEDIUM,
      // A lost connection is told at once: the backend's client has tried again already, or there is none to try.
      retry: (failures, error) => !isRefused(error) && !isFinal(error) && failures < MAX_RETRIES,
      retryDelay: (failures) => Math.min(1000 * 2 ** failures, 30_000),
      refetchOnWindowFocus: true,
      refetchOnReconnect: 'always',
      networkMode: 'online',
    },
    mutations: { retry: 1, retryDelay: 1000, networkMode: 'online' },
  },
})

type ProgressUpdater = (progress: UserLessonProgress | undefined) => UserLessonProgress | undefined

/** Shows a change before the backend has confirmed it. */
export const optimisticUpdates = {
  updateLessonProgress(userId: string, lessonId: string, updater: ProgressUpdater): void {
    queryClient.setQueryData<UserLessonProgress>(queryKeys.lessonProgress(userId, lessonId), updater)
    const queryKey = queryKeys.lessonsWithProgress(userId)
    queryClient.setQueriesData<LessonWithProgress[]>({ queryKey }, (lessons) =>
      lessons?.map((lesson) =>
        lesson.id === lessonId ? { ...lesson, progress: updater(lesson.progress) } : lesson,
      ),
    )
  },
  updateProgressStats(userId: string, stats: unknown): void {
    queryClient.setQueryData(queryKeys.progressStats(userId), stats)
  },
}

export const invalidateQueries = {
  async invalidateLessonProgress(userId: string, lessonId?: string): Promise<void> {
    await queryClient.invalidateQueries({ queryKey: queryKeys.lessonProgress(userId, lessonId) })
    await queryClient.invalidateQueries({ queryKey: queryKeys.lessonsWithProgress(userId) })
  },
  async invalidateLessonData(userId: string): Promise<void> {
    const keys = [
      queryKeys.lessons(),
      queryKeys.lessonsWithProgress(userId),
      queryKeys.lessonProgress(userId),
      queryKeys.progressStats(userId),
    ]
    await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })))
  },
}

/** Only a query that has run before says how its data is read; for any other key there is nothing to fetch. */
async function prefetch(queryKey: readonly unknown[], staleTime: number): Promise<void> {
  const known = queryClient.getQueryCache().find({ queryKey })
  if (known?.options.queryFn) await queryClient.prefetchQuery({ ...known.options, queryKey, staleTime })
}

export const prefetchStrategies = {
  async prefetchLessonData(userId: string): Promise<void> {
    await Promise.all([
      prefetch(queryKeys.lessonsWithProgress(userId), STALE_TIME.LESSONS),
      prefetch(queryKeys.progressStats(userId), STALE_TIME.LESSON_PROGRESS),
    ])
  },
  prefetchNextLesson: (_userId: string, index: number): Promise<void> =>
    prefetch(queryKeys.lessonById(`lesson-${index + 1}`), STALE_TIME.LESSONS),
}
