import { renderHook } from '@testing-library/react'
import { NavigationContainerRefContext, NavigationRouteContext } from 'expo-router/react-navigation'
import type { ReactNode } from 'react'
import { useLegacyNavigation } from './useLegacyRoute'

const mockPush = jest.fn()
jest.mock('expo-router', () => ({
  useNavigation: () => ({}),
  usePathname: () => '/story',
  useRouter: () => ({ push: mockPush }),
}))

const route = (name: string, ...routes: object[]) => ({
  key: name,
  name,
  state: { index: routes.length - 1, routes },
})
const library = route('library', { key: 'tabs', name: 'tabs' })
const app = route('__root', route('(tabs)', { key: 'story', name: 'story' }, library))

test('a screen of the library opens lessons there, though its script came when the learner was in another tab', () => {
  const container = { getRootState: () => ({ index: 0, routes: [app] }), addListener: () => () => {} }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContainerRefContext value={container as never}>
      <NavigationRouteContext value={{ key: 'tabs', name: 'tabs' }}>{children}</NavigationRouteContext>
    </NavigationContainerRefContext>
  )
  const { result } = renderHook(useLegacyNavigation, { wrapper })
  result.current.navigate('LessonContent')
  expect(mockPush.mock.calls).toEqual([['/(tabs)/library/lesson-content']])
})
