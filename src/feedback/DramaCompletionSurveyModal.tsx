import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useInterruption } from '@/core/interruptions'
import { AppModal } from '@/platform/modal'
import { ChatExitSurveyModalContent } from './ChatExitSurveyModalContent'
import { RisingSheet } from './components/RisingSheet'
import { useOneAnswer } from './hooks/useOneAnswer'
import type { ChatExitSurveyResult } from './types'

type DramaCompletionSurveyModalProps = {
  visible: boolean
  onSubmit: (result: ChatExitSurveyResult) => void
  onSkip: () => void
}

/** Asks how an episode was. Each showing gives one answer; the host hides it and sends the events. */
export function DramaCompletionSurveyModal({ visible, ...props }: DramaCompletionSurveyModalProps) {
  return visible ? <Sheet {...props} /> : null
}

function Sheet({ onSubmit, onSkip }: Omit<DramaCompletionSurveyModalProps, 'visible'>) {
  useInterruption(true, 'surveyNow')
  const { t } = useTranslation('feedback')
  const { bottom } = useSafeAreaInsets()
  const answer = useOneAnswer()
  const skip = () => answer(onSkip)
  const copy = {
    title: t('episodeSurvey.title'),
    options: t('episodeSurvey.options', { returnObjects: true }) as string[],
    testIDPrefix: 'drama-completion-survey',
  }
  return (
    <AppModal visible onRequestClose={skip}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common:common.close')}
        onPress={skip}
        style={styles.backdrop}
        testID="btn-drama-completion-survey-backdrop"
      />
      <RisingSheet style={{ paddingBottom: bottom }}>
        <ChatExitSurveyModalContent copy={copy} onSubmit={(result) => answer(() => onSubmit(result))} />
      </RisingSheet>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.36)' },
})
