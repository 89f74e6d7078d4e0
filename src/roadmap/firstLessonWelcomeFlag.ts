/** Under this key the device keeps whether a learner is still to be welcomed: "pending" or "true", then "shown". */
export const getFirstLessonWelcomeFlagKey = (userId: string): string =>
  `course-first-lesson-welcome-${userId}`
