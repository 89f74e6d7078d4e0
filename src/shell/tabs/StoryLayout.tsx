import { Stack } from 'expo-router'
import { frameScreen } from '@/navigation/frameScreen'
import {
  screenOptions,
  sharedScreenOptions as shared,
  stackNavigatorDefaults,
} from '@/navigation/stackOptions'

export function StoryLayout() {
  return (
    <Stack screenLayout={frameScreen} screenOptions={stackNavigatorDefaults}>
      <Stack.Screen name="index" options={screenOptions.darkPlain} />
      <Stack.Screen name="drama/[dramaId]" options={screenOptions.darkSliding} />
      <Stack.Screen name="drama/[dramaId]/episode/[episodeId]" options={screenOptions.darkSliding} />
      <Stack.Screen name="launcher" options={shared.CourseItemLauncher} />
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
      <Stack.Screen name="screen-types" options={shared.LessonMain} />
      <Stack.Screen name="screen-type-items" options={shared.LessonMain} />
      <Stack.Screen name="tutor-detail" options={screenOptions.sliding} />
      <Stack.Screen name="npc-reaction-dev" options={screenOptions.plain} />
      <Stack.Screen name="hangul-tracing-dev" options={screenOptions.plain} />
      <Stack.Screen name="streak-detail" options={shared.StreakDetailScreen} />
      <Stack.Screen name="streak-share" options={shared.StreakShare} />
    </Stack>
  )
}
