import { Stack } from 'expo-router'
import { frameScreen } from '@/navigation/frameScreen'

/** An iPhone's swipe asks nobody, so it leads back only from pages where nothing is asked or under way. */
const page = { gestureEnabled: true } as const

export function MeLayout() {
  return (
    <Stack screenLayout={frameScreen} screenOptions={{ headerShown: false, gestureEnabled: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="review-session" />
      <Stack.Screen name="streak-detail" options={{ ...page, presentation: 'card' }} />
      <Stack.Screen name="streak-share" options={{ animation: 'fade' }} />
      <Stack.Screen name="profile" options={page} />
      <Stack.Screen name="mux-video-dev" options={{ ...page, presentation: 'card' }} />
      <Stack.Screen name="splash-preview" options={{ ...page, presentation: 'card' }} />
    </Stack>
  )
}
