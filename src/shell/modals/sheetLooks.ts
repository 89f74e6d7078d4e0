import type { SheetLook } from '@/platform/sheet/types'

/** The sheets of the root stack, by route. */
export const sheetLooks = {
  'lesson-resume-modal': { detents: 'fitToContents', swipeToClose: true },
  'clip-bookmark-modal': { detents: [0.45, 0.82], swipeToClose: true, background: '#111827' },
  'simulation-close-confirm-modal': { detents: [0.34], minHeight: 290, swipeToClose: true },
  'simulation-exit-survey-modal': { detents: 'fitToContents', swipeToClose: false },
  'chat-exit-survey-modal': { detents: 'fitToContents', swipeToClose: false },
  'pmf-survey-modal': { detents: [0.74], minHeight: 590, swipeToClose: false },
  'premium-interview-modal': { detents: [0.72], swipeToClose: false },
} as const satisfies Record<string, SheetLook>
