import { getNestedPayloadScreen, getPayloadScreen } from '@/navigation/routeParamReaders'
import { pathOf, storyPaths } from '@/navigation/screenPaths'

const { CourseOverview: _home, DramaDetail: _drama, ...STORY_STACK_REDIRECT_PATHS } = storyPaths

const TAB_REDIRECT_PATHS = {
  Explore: '/(tabs)/explore',
  Library: '/(tabs)/library',
  Me: '/(tabs)/me',
}

/** Where a payload that reaches the story home wants to go; null when it is meant for the home itself. */
export function getRedirectPath(payload: unknown): string | null {
  const screen = getPayloadScreen(payload)
  if (screen === undefined) return null
  if (screen === 'Course' || screen === 'Story') {
    return pathOf(STORY_STACK_REDIRECT_PATHS, getNestedPayloadScreen(payload) ?? '') ?? null
  }
  return pathOf(STORY_STACK_REDIRECT_PATHS, screen) ?? pathOf(TAB_REDIRECT_PATHS, screen) ?? null
}
