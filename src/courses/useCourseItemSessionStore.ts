import { create } from 'zustand'
import type { CourseItemSession } from './types'

type CourseItemSessionStore = {
  activeSession: CourseItemSession | null
  startSession: (session: CourseItemSession) => void
  endSession: () => void
}

/** The course item being played now; the app's lifecycle events name it. */
export const useCourseItemSessionStore = create<CourseItemSessionStore>((set) => ({
  activeSession: null,
  startSession: (activeSession) => set({ activeSession }),
  endSession: () => set({ activeSession: null }),
}))
