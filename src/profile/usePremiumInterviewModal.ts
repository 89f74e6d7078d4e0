/** The invitation to an interview that the app shows by itself. None is sent yet. */
export function usePremiumInterviewModal() {
  return { visible: false, isChecking: false, close: () => {}, claim: () => {} }
}
