import { Stack } from 'expo-router'
import { Platform } from 'react-native'
import { frameScreen } from '@/navigation/frameScreen'
import { oneSetOfTabs } from '@/navigation/oneSetOfTabs'
import { sheetOptions } from '@/platform/sheet/sheetOptions'
import { useClockColor } from '@/ui/ClockColor'
import { useAppWindow } from '@/ui/useAppWindow'
import { sheetLooks } from './modals/sheetLooks'

const fadingModal = {
  presentation: 'transparentModal',
  animation: 'fade',
  gestureEnabled: true,
  contentStyle: { backgroundColor: 'transparent' },
} as const

/** The screens of the root level and how each is presented. Those not named here slide in as a card. */
export function RootStack() {
  const { height, fontScale } = useAppWindow()
  const clockColor = useClockColor()
  const sheet = (route: keyof typeof sheetLooks) => (
    <Stack.Screen name={route} options={sheetOptions(sheetLooks[route], height, fontScale)} />
  )
  return (
    <Stack
      screenLayout={frameScreen}
      UNSTABLE_router={oneSetOfTabs}
      screenOptions={{
        headerShown: false,
        animation: 'slide_from_right',
        gestureEnabled: false,
        // An iPhone asks the screen on top, whatever it was told.
        statusBarStyle: Platform.OS === 'ios' ? clockColor : undefined,
      }}
    >
      <Stack.Screen name="index" />
      <Stack.Screen name="login" />
      <Stack.Screen name="(tabs)" />
      <Stack.Screen name="onboarding" />
      <Stack.Screen
        name="signup-gate"
        options={{ ...fadingModal, animation: 'none', gestureEnabled: false }}
      />
      <Stack.Screen name="level-select-modal" options={fadingModal} />
      {sheet('lesson-resume-modal')}
      <Stack.Screen name="character-select-modal" options={fadingModal} />
      {sheet('clip-bookmark-modal')}
      {sheet('simulation-close-confirm-modal')}
      {sheet('simulation-exit-survey-modal')}
      {sheet('chat-exit-survey-modal')}
      {sheet('pmf-survey-modal')}
      <Stack.Screen name="nps-modal" options={fadingModal} />
      {sheet('premium-interview-modal')}
      <Stack.Screen
        name="fake-incoming-call"
        options={{ presentation: 'fullScreenModal', animation: 'fade' }}
      />
      <Stack.Screen
        name="hangul-tracing-dev"
        options={{
          presentation: 'fullScreenModal',
          animation: 'slide_from_bottom',
          gestureEnabled: true,
          gestureDirection: 'vertical',
          contentStyle: { backgroundColor: '#FFFFFF' },
        }}
      />
      <Stack.Screen name="qa-sandbox" />
    </Stack>
  )
}
