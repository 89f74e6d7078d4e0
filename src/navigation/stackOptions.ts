import { semanticColors } from '@/ui/semanticColors'

/** Options that the stacks of the tabs share. */
export const stackNavigatorDefaults = {
  headerStyle: { backgroundColor: '#FFFFFF' },
  headerTitleStyle: { fontSize: 18, fontWeight: '600', color: '#000000', fontFamily: 'Poppins-Bold' },
  headerTintColor: '#007AFF',
  gestureEnabled: false,
} as const

const plain = { headerShown: false } as const
const sliding = { headerShown: false, animation: 'slide_from_right' } as const
const fading = { headerShown: false, animation: 'fade' } as const

/** By the stack-style names of the screens. */
export const sharedScreenOptions = {
  CourseItemLauncher: fading,
  CourseRoadmap: sliding,
  LessonMain: sliding,
  LessonContent: sliding,
  VideoSimulationList: sliding,
  VideoSimulationSubcategoryDetail: sliding,
  StreakDetailScreen: sliding,
  VideoSimulation: { headerShown: false, animation: 'none' },
  TeachingCompletion: {
    headerShown: false,
    animation: 'none',
    contentStyle: { backgroundColor: '#FFFFFF' },
  },
  SimulationResult: fading,
  CourseItemCompletion: fading,
  SimulationComplete: fading,
  StreakShare: fading,
} as const

/** Under a dark screen, which would else begin with a white flash while its script is fetched. */
export const darkGround = { backgroundColor: semanticColors.night }

/** A screen without a shared name. */
export const screenOptions = {
  plain,
  sliding,
  fading,
  darkPlain: { ...plain, contentStyle: darkGround },
  darkSliding: { ...sliding, contentStyle: darkGround },
} as const
