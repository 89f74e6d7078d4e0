import { Stack } from 'expo-router'
import { frameScreen } from '@/navigation/frameScreen'

export function MeLayout() {
  return (
    <Stack screenLayout={frameScreen} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      {/* A swipe would throw the review away without asking. */}
      <Stack.Screen name="review-session" options={{ gestureEnabled: false }} />
      <Stack.Screen name="streak-detail" options={{ presentation: 'card' }} />
      <Stack.Screen name="streak-share" options={{ animation: 'fade' }} />
      <Stack.Screen name="profile" />
      <Stack.Screen name="mux-video-dev" options={{ presentation: 'card' }} />
      <Stack.Screen name="splash-preview" options={{ presentation: 'card' }} />
    </Stack>
  )
}
