import { Stack } from 'expo-router'
import { frameScreen } from '@/navigation/frameScreen'
import {
  screenOptions,
  sharedScreenOptions as shared,
  stackNavigatorDefaults,
} from '@/navigation/stackOptions'

export function LibraryLayout() {
  return (
    <Stack screenLayout={frameScreen} screenOptions={stackNavigatorDefaults}>
      <Stack.Screen name="index" options={screenOptions.plain} />
      <Stack.Screen name="tabs" options={{ headerShown: false, animation: 'none' }} />
      <Stack.Screen name="drama/[dramaId]" options={screenOptions.darkSliding} />
      <Stack.Screen name="drama/[dramaId]/episode/[episodeId]" options={screenOptions.darkSliding} />
      <Stack.Screen name="course" options={shared.CourseRoadmap} />
      <Stack.Screen name="roadmap" options={shared.CourseRoadmap} />
      <Stack.Screen name="lesson" options={shared.LessonMain} />
      <Stack.Screen name="lesson-content" options={shared.LessonContent} />
      <Stack.Screen name="video-simulation-list" options={shared.VideoSimulationList} />
      <Stack.Screen name="video-simulation-subcategory" options={shared.VideoSimulationSubcategoryDetail} />
      <Stack.Screen name="video-simulation" options={shared.VideoSimulation} />
      <Stack.Screen name="teaching-completion" options={shared.TeachingCompletion} />
      <Stack.Screen name="simulation-result" options={shared.SimulationResult} />
      <Stack.Screen name="course-item-completion" options={shared.CourseItemCompletion} />
      <Stack.Screen name="simulation-complete" options={shared.SimulationComplete} />
      <Stack.Screen name="streak-share" options={shared.StreakShare} />
    </Stack>
  )
}
