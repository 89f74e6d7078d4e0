import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useTouchShield } from '@/ui/useTouchShield'
import { RatingFace } from './components/RatingFace'
import { SurveyBack } from './components/SurveyBack'
import { SurveyChoice } from './components/SurveyChoice'
import { SurveyHeading } from './components/SurveyHeading'
import { SurveyRows } from './components/SurveyRows'
import { SurveyScroll } from './components/SurveyScroll'
import type { ChatExitSurveyCopy, ChatExitSurveyRating, ChatExitSurveyResult } from './types'

const RATINGS = ['frown', 'meh', 'smile'] as const

export interface ChatExitSurveyModalContentProps {
  copy?: ChatExitSurveyCopy
  onSubmit: (result: ChatExitSurveyResult) => void
}

/** Three faces. A smile ends it; the others ask for a reason. Skipping is its host's business. */
export function ChatExitSurveyModalContent({ copy = {}, onSubmit }: ChatExitSurveyModalContentProps) {
  const { t } = useTranslation('common')
  const { height } = useAppWindow()
  const [rating, setRating] = useState<ChatExitSurveyRating | null>(null)
  const [reasonIndex, setReasonIndex] = useState<number | null>(null)
  useTouchShield(rating)
  const {
    title = t('chat.exitSurvey.title'),
    subtitle = t('chat.exitSurvey.subtitle'),
    optionsTitle = t('chat.exitSurvey.optionsTitle'),
    optionsSubtitle = t('chat.exitSurvey.optionsSubtitle'),
    options = t('chat.exitSurvey.options', { returnObjects: true }) as string[],
    submitLabel = t('chat.exitSurvey.submit'),
    testIDPrefix = 'chat-exit-survey',
  } = copy

  const rate = (face: ChatExitSurveyRating) => {
    setRating(face)
    if (face === 'smile') onSubmit({ rating: face })
  }
  const goBack = () => {
    setRating(null)
    setReasonIndex(null)
  }

  return (
    <View style={[styles.content, { maxHeight: height * 0.86 }]} testID={`${testIDPrefix}-sheet-content`}>
      {rating === null || rating === 'smile' ? (
        <View style={styles.rating}>
          <SurveyHeading title={title} subtitle={subtitle} center />
          <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.faces}>
            {RATINGS.map((face) => (
              <SurveyChoice
                key={face}
                selected={face === rating}
                onPress={() => rate(face)}
                style={styles.face}
                testID={`btn-${testIDPrefix}-${face}`}
              >
                <RatingFace rating={face} />
                <AppText variant="label" center>
                  {t(`chat.exitSurvey.ratings.${face}`)}
                </AppText>
              </SurveyChoice>
            ))}
          </View>
        </View>
      ) : (
        <>
          <SurveyScroll>
            <SurveyBack
              label={t('chat.exitSurvey.back')}
              onPress={goBack}
              testID={`btn-${testIDPrefix}-options-back`}
            />
            <SurveyHeading title={optionsTitle} subtitle={optionsSubtitle} />
            <SurveyRows
              question={optionsTitle}
              options={options}
              chosen={reasonIndex}
              onChoose={setReasonIndex}
              testIDPrefix={`btn-${testIDPrefix}-option`}
            />
          </SurveyScroll>
          <Button
            kind="dark"
            title={submitLabel}
            disabled={reasonIndex === null}
            onPress={() =>
              reasonIndex !== null && onSubmit({ rating, reasonIndex, reason: options[reasonIndex] })
            }
            style={styles.submit}
            testID={`btn-${testIDPrefix}-submit`}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingBottom: spacing.screen },
  rating: { paddingHorizontal: spacing.screen, paddingVertical: spacing.md, gap: spacing.lg },
  faces: { flexDirection: 'row', gap: spacing.md },
  face: { flex: 1, alignItems: 'center', paddingVertical: spacing.lg, gap: spacing.sm },
  submit: { marginHorizontal: spacing.screen, marginTop: spacing.xs },
})
