import { render, screen } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import '@/core/i18n'
import { persistLearningShowRoman } from '@/core/learningPlaybackSettings'
import { CourseItemCompletionContent } from './CourseItemCompletionContent'

jest.mock('./CourseCompletionNpcCard', () => ({ CourseCompletionNpcCard: () => null }))

const word = { storageKey: null, wordKor: '커피', meaningEn: 'coffee', roman: 'keo-pi', isWord: true }
const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

test.each([true, false])('the words to review have romanization as the learner has set it: %s', (isOn) => {
  persistLearningShowRoman(isOn)
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <CourseItemCompletionContent
        variant="voca"
        thumbnailUrl={null}
        stats={null}
        activeDaysCount={null}
        vocabulary={[word as never]}
        hasMistakes={false}
        isClosing={false}
        onContinue={() => {}}
      />
    </SafeAreaProvider>,
  )
  expect(screen.queryByText('keo-pi') !== null).toBe(isOn)
})
