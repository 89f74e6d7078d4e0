import Clock from 'lucide-react-native/icons/clock'
import Headphones from 'lucide-react-native/icons/headphones'
import Layers from 'lucide-react-native/icons/layers'
import Repeat from 'lucide-react-native/icons/repeat'
import Shuffle from 'lucide-react-native/icons/shuffle'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native'
import { Button } from '@/ui/Button'
import { BookIcon, icon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { useTouchShield } from '@/ui/useTouchShield'
import { SurveyBack } from './components/SurveyBack'
import { SurveyField } from './components/SurveyField'
import { SurveyHeading } from './components/SurveyHeading'
import { SurveyRows } from './components/SurveyRows'
import { SurveyScroll } from './components/SurveyScroll'
import { chooseReason, confirmExitSurvey, newExitSurvey, stepBack } from './model/exitSurvey'
import type { SimulationExitSurveyResult } from './types'

const REASON_ICONS = [BookIcon, Layers, Headphones, Shuffle].map(icon)
const SUPPORT_ICONS = [BookIcon, Layers, Clock, Repeat, Shuffle, Headphones].map(icon)
const FOCUS_AFTER_MS = 300

/** What the first step asks. Who has played to the end isn't leaving. */
export function useExitQuestion(hasFinished = false) {
  const { t } = useTranslation(['video', 'common'])
  return hasFinished
    ? {
        title: t('chat.exitSurvey.optionsTitle', { ns: 'common' }),
        subtitle: t('chat.exitSurvey.optionsSubtitle', { ns: 'common' }),
      }
    : { title: t('simulation.exitSurvey.title'), subtitle: t('simulation.exitSurvey.subtitle') }
}

export interface SimulationExitSurveyModalContentProps {
  hasFinished?: boolean
  /** The host is on its way out: nothing can be pressed any more. */
  isExiting?: boolean
  onSubmit: (result: SimulationExitSurveyResult) => void
  onSkip: () => void
}

export function SimulationExitSurveyModalContent({
  hasFinished,
  isExiting = false,
  onSubmit,
  onSkip,
}: SimulationExitSurveyModalContentProps) {
  const { t } = useTranslation('video')
  const question = useExitQuestion(hasFinished)
  const [survey, setSurvey] = useState(newExitSurvey)
  useTouchShield(survey.step)
  const isTyping = useKeyboardOffset() > 0
  const texts = {
    reasons: t('simulation.exitSurvey.options', { returnObjects: true }) as string[],
    supports: t('simulation.exitSurvey.requestedSupport.options', { returnObjects: true }) as string[],
  }

  const field = useRef<TextInputInstance>(null)
  useEffect(() => {
    if (survey.step !== 'other') return
    const timer = setTimeout(() => field.current?.focus(), FOCUS_AFTER_MS)
    return () => clearTimeout(timer)
  }, [survey.step])

  const outcome = confirmExitSurvey(survey, texts)
  const handleConfirm = () => {
    if (!outcome) return
    Keyboard.dismiss()
    if ('next' in outcome) setSurvey(outcome.next)
    else onSubmit(outcome.result)
  }
  const goBack = () => {
    Keyboard.dismiss()
    setSurvey(stepBack(survey))
  }

  return (
    <View
      style={[styles.content, survey.step === 'reason' && styles.first]}
      testID="simulation-exit-survey-sheet-content"
    >
      <SurveyScroll key={survey.step} isTyping={isTyping}>
        {survey.step !== 'reason' && (
          <SurveyBack
            label={t('simulation.exitSurvey.back')}
            onPress={goBack}
            testID={`btn-simulation-exit-${survey.step}-back`}
          />
        )}
        {survey.step === 'reason' && (
          <>
            <SurveyHeading {...question} />
            <SurveyRows
              question={question.title}
              options={texts.reasons}
              icons={REASON_ICONS}
              chosen={survey.reason}
              onChoose={(reason) => setSurvey(chooseReason(reason, texts))}
              testIDPrefix="btn-simulation-exit-reason"
            />
          </>
        )}
        {survey.step === 'support' && (
          <>
            <SurveyHeading
              title={t('simulation.exitSurvey.requestedSupport.title')}
              subtitle={t('simulation.exitSurvey.requestedSupport.subtitle')}
            />
            <SurveyRows
              question={t('simulation.exitSurvey.requestedSupport.title')}
              options={texts.supports}
              icons={SUPPORT_ICONS}
              chosen={survey.support}
              onChoose={(support) => setSurvey({ step: 'support', support })}
              testIDPrefix="btn-simulation-exit-requested-support"
            />
          </>
        )}
        {survey.step === 'other' && (
          <>
            <SurveyHeading
              title={t('simulation.exitSurvey.otherTitle')}
              subtitle={t('simulation.exitSurvey.otherSubtitle')}
            />
            <SurveyField
              ref={field}
              accessibilityLabel={t('simulation.exitSurvey.otherTitle')}
              maxLength={200}
              onChangeText={(text) => setSurvey({ step: 'other', text })}
              placeholder={t('simulation.exitSurvey.otherPlaceholder')}
              returnKeyType="done"
              submitBehavior="blurAndSubmit"
              testID="input-simulation-exit-other"
              value={survey.text}
            />
          </>
        )}
      </SurveyScroll>
      <View style={styles.buttons}>
        <Button
          kind="dark"
          title={t('simulation.exitSurvey.confirm')}
          disabled={!outcome}
          loading={isExiting}
          onPress={handleConfirm}
          testID="btn-simulation-exit-confirm"
        />
        <Button
          kind="quiet"
          size="small"
          title={t('simulation.exitSurvey.skip')}
          disabled={isExiting}
          onPress={() => onSkip()}
          testID="btn-simulation-exit-skip"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingBottom: spacing.md },
  first: { paddingTop: spacing.md },
  buttons: { paddingHorizontal: spacing.screen, paddingTop: spacing.xs, gap: spacing.xs },
})
