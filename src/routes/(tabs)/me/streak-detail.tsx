export { StreakDetail as default } from '@/streaks/screens/StreakDetail'
