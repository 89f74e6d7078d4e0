export { StreakShare as default } from '@/streaks/screens/StreakShare'
