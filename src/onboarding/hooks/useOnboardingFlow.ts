import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler } from 'react-native'
import { DEFAULT_CHARACTER_KEY } from '@/characters/characterService'
import { LoggerService } from '@/core/loggerService'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useLatestRef } from '@/core/useLatestRef'
import { withTimeLimit } from '@/core/withTimeLimit'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingFormData, OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { confirmDialog } from '@/platform/dialog'
import {
  getOnboardingTrackingStep,
  getPreviousPreCourseStep,
  normalizePreCourseStep,
  PRE_COURSE_STEP_COUNT,
} from '../model/steps'
import { DEFAULT_NOTIFICATION_SCHEDULE } from '../onboardingConstants'
import { decideOnboardingEntry, type OnboardingEntryDecision } from '../services/entryDecision'
import { explainFailure } from '../services/explainFailure'

const QUESTIONS_END = 11

const defaultAnswers: OnboardingFormData = {
  targetLanguage: 'ko',
  koreanLevel: 'beginner',
  learningGoals: [],
  notificationSchedule: DEFAULT_NOTIFICATION_SCHEDULE,
  preferredVoice: 'echo',
}

const answersOf = ({ formData }: OnboardingSession): OnboardingFormData => ({
  ...defaultAnswers,
  ...formData,
  notificationSchedule: formData.notificationSchedule ?? defaultAnswers.notificationSchedule,
})

/** Fetched early: in a browser it is a script of its own, and a lesson is to open at once. */
const loadLaunch = () => import('../services/startFirstContent')
const LAUNCH_SCRIPT_MS = 12_000

export type OnboardingNavigation = {
  /** Leaves onboarding for the landing. */
  goBack: () => void
  openContent: (target: AuthRouteParams) => void
  forgetStartStep: () => void
}

type Flow = { step: number; formData: OnboardingFormData; displayName: string }

/** Leads through the steps. Each is on the device before the next one stands, so a restart resumes there. */
export function useOnboardingFlow(startStep: number | undefined, navigation: OnboardingNavigation) {
  const { t } = useTranslation(['auth', 'common'])
  const tracking = useAuthTracking()
  /** Null until the session has been read, and for as long as the learner is taken on to the content. */
  const [flow, setFlow] = useState<Flow | null>(null)
  const [isLaunching, setLaunching] = useState(false)
  /** Grows with every move: what an earlier one still waits for is dropped. */
  const moves = useRef(0)

  const given = useLatestRef(startStep)

  const open = useCallback(async () => {
    moves.current += 1
    const own = moves.current
    const session = await OnboardingSessionService.getSession()
    if (own !== moves.current) return
    const pending = session.pendingContinuation
    if (pending?.type === 'auth_route') {
      await OnboardingSessionService.updateSession({ activeContentLaunchAtMs: Date.now() })
      navigation.openContent(pending.params)
      return
    }
    const step = normalizePreCourseStep(given.current ?? session.preCourseStep)
    setFlow({ step, formData: answersOf(session), displayName: session.displayName ?? '' })
    if (given.current === undefined) return
    // From here on the session knows the step: an address that names it would lead back there at a reload.
    await OnboardingSessionService.updateSession({ preCourseStep: step })
    navigation.forgetStartStep()
  }, [given, navigation])

  // Also when the learner comes back from the content that was opened from here.
  useFocusEffect(
    useCallback(() => {
      void open()
      return () => {
        moves.current += 1
        setLaunching(false)
      }
    }, [open]),
  )
  useEffect(() => {
    if (startStep !== undefined) void open()
  }, [startStep, open])

  const step = flow?.step
  const { trackOnboardingStepViewed } = tracking
  useEffect(() => {
    if (step === undefined) return
    trackOnboardingStepViewed(step, getOnboardingTrackingStep(step).stepName)
  }, [step, trackOnboardingStepViewed])
  useEffect(() => {
    if (step !== undefined) loadLaunch().catch(() => undefined)
  }, [step])

  const tell = (text: string) =>
    confirmDialog({
      title: t('onboarding.errorTitle'),
      text,
      buttons: [{ key: 'ok', label: t('common:buttons.ok') }],
    })

  const launch = async (current: Flow, decision?: OnboardingEntryDecision) => {
    const formData = {
      ...current.formData,
      characterChoice: current.formData.characterChoice || DEFAULT_CHARACTER_KEY,
    }
    setFlow({ ...current, formData })
    setLaunching(true)
    const own = moves.current
    try {
      const { startFirstContent } = await withTimeLimit(loadLaunch(), LAUNCH_SCRIPT_MS)
      const target = await startFirstContent({
        formData,
        displayName: current.displayName,
        decision: decision ?? decideOnboardingEntry(formData.koreanLevel),
        tracking,
      })
      // The overlay stays until the content covers this screen.
      if (own === moves.current) navigation.openContent(target)
    } catch (error) {
      LoggerService.error('OnboardingScreen', 'Failed to start first onboarding content', error)
      setLaunching(false)
      await tell(explainFailure(error, t))
    }
  }

  const onNextStep = async (answer: Partial<OnboardingFormData> = {}) => {
    if (!flow) return
    const formData = { ...flow.formData, ...answer }
    if (flow.step === PRE_COURSE_STEP_COUNT) return launch({ ...flow, formData })
    if (flow.step === QUESTIONS_END) {
      const decision = decideOnboardingEntry(formData.koreanLevel)
      if (decision.should_track_experiment_exposure) {
        tracking.trackOnboardingExperimentExposure({
          ...decision,
          destination_content_type:
            decision.destination_kind === 'control_lesson' ? 'lesson_content' : 'learning_path_node',
        })
      }
      return launch({ ...flow, formData }, decision)
    }
    await moveTo({ ...flow, formData, step: flow.step + 1 })
  }

  const moveTo = async (next: Flow) => {
    moves.current += 1
    const own = moves.current
    try {
      await OnboardingSessionService.updateSession({
        phase: 'pre_course',
        preCourseStep: next.step,
        formData: next.formData,
        ...(next.displayName && { displayName: next.displayName }),
      })
      if (own === moves.current) setFlow(next)
    } catch (error) {
      LoggerService.error('OnboardingScreen', 'Failed to keep an onboarding step', error)
      await tell(explainFailure(error, t))
    }
  }

  const onSaveDisplayName = async (name: string) => {
    if (flow) await moveTo({ ...flow, displayName: name.trim(), step: 4 })
  }

  const onBack = useCallback(async () => {
    if (!flow || flow.step <= 2) return
    moves.current += 1
    const previous = getPreviousPreCourseStep(flow.step)
    const written = OnboardingSessionService.updateSession({ phase: 'pre_course', preCourseStep: previous })
    if (previous > 1) return setFlow({ ...flow, step: previous })
    await written
    navigation.goBack()
  }, [flow, navigation])

  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        if (!flow || flow.step <= 2) return isLaunching
        if (!isLaunching) void onBack()
        return true
      })
      return () => subscription.remove()
    }, [flow, isLaunching, onBack]),
  )

  return { flow, isLaunching, onNextStep, onSaveDisplayName, onBack }
}
