/** Will remind the learner of due reviews. Without notifications there is nothing to plan. */
export const ReviewReminderNotificationService = {
  syncDueReminder: async (_userId: string): Promise<void> => {},
}
