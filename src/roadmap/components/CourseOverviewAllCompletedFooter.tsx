import { type RefObject, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, type ScrollViewInstance, StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { fonts, motion, outline, radius, spacing, typeScale } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { RingingBell } from './RingingBell'

type Phase = 'bell' | 'confirmed' | 'survey' | 'done'

const RINGING_MS = 800
const FADE_OUT_MS = 200
/** The list follows once what has changed in it is laid out. */
const SCROLL_DELAY_MS = 80

interface Props {
  scrollRef: RefObject<ScrollViewInstance | null>
  onBellRing: () => void
  onSurveySubmit: (text: string) => void
}

/** The end of a path that is done: a bell to ask for more episodes, and a field to say which. */
export function CourseOverviewAllCompletedFooter({ scrollRef, onBellRing, onSurveySubmit }: Props) {
  const { t } = useTranslation('course')
  const [phase, setPhase] = useState<Phase>('bell')
  const [next, setNext] = useState<Phase>('bell')
  const [topic, setTopic] = useState('')
  const opacity = useRef(new Animated.Value(1)).current
  const keyboard = useKeyboardOffset()

  useEffect(() => {
    const fade =
      next === phase
        ? Animated.timing(opacity, { toValue: 1, duration: motion.fade, useNativeDriver: true })
        : Animated.timing(opacity, {
            toValue: 0,
            delay: phase === 'bell' ? RINGING_MS : 0,
            duration: FADE_OUT_MS,
            useNativeDriver: true,
          })
    fade.start(({ finished }) => finished && setPhase(next))
    return () => fade.stop()
  }, [phase, next, opacity])

  useEffect(() => {
    if (phase === 'bell' && keyboard === 0) return
    const timer = setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [phase, keyboard, scrollRef])

  const ring = () => {
    onBellRing()
    setNext('confirmed')
  }
  const send = () => {
    if (next === 'done') return
    onSurveySubmit(topic.trim())
    setNext('done')
  }
  const heading = (text: string) => (
    <AppText variant="heading" center>
      {text}
    </AppText>
  )
  const note = (text: string) => (
    <AppText variant="label" weight="regular" color="inkSoft" center>
      {text}
    </AppText>
  )

  return (
    <Animated.View
      aria-live="polite"
      style={[styles.footer, { opacity, paddingBottom: spacing.lg + keyboard }]}
      testID="course-all-completed"
    >
      {phase === 'bell' && (
        <>
          {heading(t('courseOverview.footer.allDone'))}
          {note(t('courseOverview.footer.ringBell'))}
          <RingingBell label={t('courseOverview.footer.ringBell')} onPress={ring} />
        </>
      )}
      {phase === 'confirmed' && (
        <>
          <AppText aria-hidden variant="display" center>
            🔔
          </AppText>
          {heading(t('courseOverview.footer.requestSent'))}
          {note(t('courseOverview.footer.willNotify'))}
          <Button
            title={t('courseOverview.footer.tellUs')}
            onPress={() => setNext('survey')}
            style={styles.button}
          />
          <Button title={t('common:buttons.skip')} kind="quiet" onPress={() => setNext('done')} />
        </>
      )}
      {phase === 'survey' && (
        <>
          {heading(t('courseOverview.footer.question'))}
          <TextField
            accessibilityLabel={t('courseOverview.footer.question')}
            multiline
            onChangeText={setTopic}
            placeholder={t('courseOverview.footer.placeholder')}
            placeholderTextColor={semanticColors.inkFaint}
            style={styles.input}
            value={topic}
          />
          <Button
            title={t('courseOverview.footer.send')}
            disabled={!topic.trim()}
            onPress={send}
            style={styles.button}
          />
        </>
      )}
      {phase === 'done' && note(t('courseOverview.footer.comingSoon'))}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  footer: { gap: spacing.sm, paddingHorizontal: spacing.xxl },
  button: { marginTop: spacing.sm },
  input: {
    ...outline,
    minHeight: 100,
    padding: spacing.md,
    borderRadius: radius.lg,
    textAlignVertical: 'top',
    fontFamily: fonts.regular,
    fontSize: typeScale.body.fontSize,
    color: semanticColors.ink,
  },
})
