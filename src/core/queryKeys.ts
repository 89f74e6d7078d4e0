/** Keys of cached server data. Invalidating a key reaches every key that begins with it. */
export const queryKeys = {
  userProfile: (userId: string) => ['user', 'profile', userId] as const,
  /** The root of everything about courses. */
  courses: () => ['courses'] as const,
  lessons: () => ['lessons'] as const,
  lessonsWithProgress: (userId: string) => ['lessons', 'with-progress', userId] as const,
  lessonProgress: (userId: string, lessonId?: string) =>
    lessonId ? (['lesson-progress', userId, lessonId] as const) : (['lesson-progress', userId] as const),
  lessonById: (lessonId: string) => ['lessons', lessonId] as const,
  progressStats: (userId: string) => ['progress-stats', userId] as const,
  personaChatPersonas: () => ['persona-chat', 'personas'] as const,
  personaChatThreads: (userId: string) => ['persona-chat', 'threads', userId] as const,
  personaChatThread: (threadId: string) => ['persona-chat', 'thread', threadId] as const,
  videoSubtitles: {
    all: () => ['video-subtitles'] as const,
    byVideoId: (videoId: string) => ['video-subtitles', videoId] as const,
    enhanced: (videoId: string) => ['video-subtitles', 'enhanced', videoId] as const,
    complete: (videoId: string) => ['video-subtitles', 'complete', videoId] as const,
    withPractice: (videoId: string) => ['video-subtitles', 'with-practice', videoId] as const,
  },
}

/** Milliseconds for which data counts as fresh. */
export const STALE_TIME = {
  USER_PROFILE: 300_000,
  LESSONS: 600_000,
  LESSON_PROGRESS: 30_000,
  CONVERSATIONS: 60_000,
  CHAT_THREADS: 15_000,
} as const

/** Milliseconds for which data that no screen uses is kept. */
export const GC_TIME = { SHORT: 300_000, MEDIUM: 900_000, LONG: 1_800_000 } as const
