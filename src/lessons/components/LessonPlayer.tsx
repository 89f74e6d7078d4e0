import { useCallback, useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { endListening } from '@/core/audio/listening'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { getTranslated } from '@/core/contentTranslation'
import { useLearningPlaybackSettings } from '@/core/learningPlaybackSettings'
import type { LessonItem } from '@/core/records/lesson'
import { useLatestRef } from '@/core/useLatestRef'
import { SimulationExitSurveyModal } from '@/feedback/SimulationExitSurveyModal'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { announce } from '@/platform/screenReader'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import type { PronunciationResult } from '@/speech/types'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { useCardSound } from '../hooks/useCardSound'
import { useLessonCompletion } from '../hooks/useLessonCompletion'
import { useLessonLifecycle } from '../hooks/useLessonLifecycle'
import { useLessonReactions } from '../hooks/useLessonReactions'
import { type LessonPerformer, useLessonRun } from '../hooks/useLessonRun'
import { lessonAudioFiles } from '../lessonAudioFiles'
import { getLessonAction, type LessonAction } from '../model/lessonAction'
import type { LessonFacts } from '../model/lessonFacts'
import {
  canSubmit,
  getCurrentCard,
  getProgressSnapshot,
  isAllAnswered,
  isLibraryLetter,
  isSpeechConfirmed,
  type LessonEvent,
} from '../model/lessonRun'
import { SimulationCloseConfirmModal } from '../SimulationCloseConfirmModal'
import { lessonPositionStore } from '../services/lessonPositionStore'
import { saveLessonPosition } from '../services/saveLessonPosition'
import type { LessonContentParams } from '../types'
import { useLessonAudioPreloader } from '../useLessonAudioPreloader'
import { useLessonImagePreloader } from '../useLessonImagePreloader'
import { useLessonTracking } from '../useLessonTracking'
import { LessonContentLayout, type LessonContentLayoutProps } from './LessonContentLayout'
import { LessonInlineSettingsModal } from './LessonInlineSettingsModal'

type LessonPlayerProps = {
  params: LessonContentParams
  facts: LessonFacts
  /** Names this opening of the lesson; a page that is loaded again has the same. */
  opening: string
  cards: LessonItem[]
  navigation: LegacyNavigation
  userId: string | undefined
  /** Leaves in the middle. */
  leave: () => void
}

type Preloaded = { url?: string | null; localUri?: string | null; remoteUrl?: string | null } | undefined
type WithoutShowing<E> = E extends LessonEvent ? Omit<E, 'showing'> : never

/** Plays the cards of a lesson. */
export function LessonPlayer({
  params,
  facts,
  opening,
  cards,
  navigation,
  userId,
  leave,
}: LessonPlayerProps) {
  const { t } = useTranslation('lessons')
  const tracking = useLessonTracking()
  const feedback = useFeedbackSound()
  const { showRoman, toggleShowRoman } = useLearningPlaybackSettings()
  const { keepEnding, completeLesson, startedAt } = useLessonCompletion(
    params,
    facts,
    navigation,
    cards.length,
    userId,
  )
  const [sheet, setSheet] = useState<'close' | 'survey' | 'settings' | null>(null)

  /** It can't be left, and each start of the app opens it again: its position lasts until its end. */
  const isFirstLesson = params.hideCloseButtonOnOnboarding === true
  const [resumed] = useState(() => lessonPositionStore.read(opening))
  const startIndex = resumed?.problemIndex ?? facts.startIndex
  const { preloadedImageUrls } = useLessonImagePreloader(cards)
  const { preloadedAudioUrls } = useLessonAudioPreloader(cards, { priorityIndex: startIndex })

  const getPreloadedAudioUrl = useStableCallback((voiceKey: string): string | null => {
    const own = preloadedAudioUrls[voiceKey]
    const given = params.preloadedAudioUrls?.[voiceKey] as Preloaded
    return own?.localUri ?? own?.remoteUrl ?? given?.localUri ?? given?.remoteUrl ?? null
  })
  const getPreloadedImageUrl = useStableCallback(
    (imageKey: string): string | null =>
      (params.preloadedImageUrls?.[imageKey] as Preloaded)?.url ?? preloadedImageUrls[imageKey]?.url ?? null,
  )

  const perform: LessonPerformer = (command, run) => {
    const { lessonId } = params
    const card = run.cards[run.index]
    if (!card) return
    switch (command.type) {
      case 'saveProgress':
        lessonPositionStore.write(opening, { ...command.progress, hasMistakes: run.hasMistakes })
        // The step waits on the device until the backend has it; the lesson goes on meanwhile.
        if (userId) saveLessonPosition(userId, params, facts, command.progress).catch(() => {})
        return
      case 'trackView':
        return tracking.trackProblemView(lessonId, run.index, card.screenType, run.cards.length)
      case 'playCard':
        return sound.start(card, run.showing)
      case 'stopCard':
        return sound.stop()
      case 'playFeedback':
        void feedback.playFeedback(command.isCorrect)
        announce(t(command.isCorrect ? 'answer.correct' : 'answer.incorrect'))
        return
      case 'trackAnswer': {
        const { isCorrect, answer, expected } = command
        return tracking.trackAnswerSubmit(lessonId, run.index, card.screenType, isCorrect, answer, expected)
      }
      case 'react':
        return reactions.recordSpoken(command.isCorrect, {
          index: run.index,
          total: run.cards.length,
          force: command.force,
        })
      case 'reactToRetry':
        return reactions.reactToRetry()
      case 'clearReaction':
        return reactions.clear()
      case 'keepEnding':
        return keepEnding()
      case 'complete':
        lessonPositionStore.forget(opening)
        void completeLesson(run.hasMistakes)
    }
  }

  const { run, send } = useLessonRun(
    {
      cards,
      retries: facts.retries,
      confirmsSpeech: facts.confirmsSpeech,
      isLibraryVocabulary: facts.isLibraryVocabulary,
      fixedSpeechResult: params.qaPronunciationMockResult as PronunciationResult | undefined,
    },
    { index: startIndex, progress: resumed ?? params.preloadedLessonData?.progress },
    perform,
    () => reactions.getDuration(),
    sheet !== null,
  )
  const reactions = useLessonReactions(run, facts)
  const sound = useCardSound(getPreloadedAudioUrl, (showing) => send({ type: 'heard', showing }))

  const latestRun = useLatestRef(run)
  useLessonLifecycle({
    params,
    facts,
    userId,
    startedAt,
    totalCards: cards.length,
    getUnfinishedPosition: () =>
      isAllAnswered(latestRun.current) ? null : getProgressSnapshot(latestRun.current),
  })
  useEffect(
    () => () => {
      if (!isFirstLesson) lessonPositionStore.forget(opening)
      void lessonAudioFiles.prune()
    },
    [opening, isFirstLesson],
  )

  // A lesson that is over is about to hand over: there is nothing left to close.
  const openSheet = (opened: 'close' | 'settings') => {
    if (run.isFinished) return
    endListening()
    setSheet(opened)
  }
  const openClose = useStableCallback(() => {
    if (facts.isLibraryVocabulary && !run.isFinished) leave()
    else openSheet('close')
  })
  const openSettings = useStableCallback(() => openSheet('settings'))
  const closeSheet = useCallback(() => setSheet(null), [])
  const isQuitting = sheet === 'close' || sheet === 'survey'
  const quit = () => {
    closeSheet()
    leave()
  }

  const card = getCurrentCard(run)
  const { showing } = run
  const playAgain = useStableCallback(() => {
    if (!card || !sound.replay(card, showing)) return
    tracking.trackAudioPlay(params.lessonId, run.index, card.screenType, getAudioKind(card))
  })
  const isInline = isSpeechConfirmed(run)
  const practises = card?.screenType === 'letter_pronunciation' && !isLibraryLetter(run)
  const actions = useMemo(() => {
    const tell = (event: WithoutShowing<LessonEvent>) => send({ ...event, showing } as LessonEvent)
    return {
      answer: (answer: string | null) => tell({ type: 'answer', answer }),
      submit: () => tell({ type: 'submit' }),
      next: () => tell({ type: 'next' }),
      leaveBroken: () => tell({ type: 'broken' }),
      speaking: {
        onPronunciationResult: (result: PronunciationResult) => tell({ type: 'spoken', result }),
        onPronunciationSuccess: (isCorrect: boolean) => tell({ type: 'spokenDone', isCorrect }),
        onPronunciationSkip: () => tell({ type: 'next' }),
        handlePronunciationPractice: practises ? () => tell({ type: 'openPractice' }) : null,
        useInlinePronunciationAssessment: isInline,
        manualPronunciationDecision: isInline,
        qaPronunciationMockResult: (params.qaPronunciationMockResult as PronunciationResult) ?? null,
      },
      closePractice: () => tell({ type: 'closePractice' }),
      confirmSpoken: (isCorrect: boolean) => tell({ type: 'confirmSpoken', isCorrect }),
    }
  }, [send, showing, practises, isInline, params.qaPronunciationMockResult])

  const kind = getLessonAction(run, facts)
  const act = useStableCallback(() => {
    if (kind?.kind === 'submit') actions.submit()
    else if (kind?.kind === 'confirmSpoken') actions.confirmSpoken(kind.isCorrect)
    else actions.next()
  })
  const action: LessonAction | null = kind && { ...kind, onPress: act }

  const cardProps: LessonContentLayoutProps['card'] = card && {
    item: card,
    selectedAnswer: run.answer,
    onAnswerSelect: actions.answer,
    onSubmit: actions.submit,
    canSubmit: canSubmit(run),
    showResult: run.verdict !== 'none',
    isCorrect: run.verdict === 'correct',
    onAudioPlay: playAgain,
    isAudioPlaying: sound.isPlaying,
    getPreloadedImageUrl,
    getPreloadedAudioUrl,
    showRoman,
    speaking: actions.speaking,
    onDialogueComplete: actions.next,
    onBroken: actions.leaveBroken,
  }

  return (
    <LessonContentLayout
      run={run}
      card={cardProps}
      action={action}
      thumbnailUrl={facts.thumbnailUrl}
      onClose={params.hideCloseButtonOnOnboarding ? undefined : openClose}
      onSettings={openSettings}
      drawReaction={isQuitting ? undefined : reactions.drawOverlay}
      overlays={
        <>
          {card?.screenType === 'letter_pronunciation' && (
            <PronunciationAssessmentModal
              key={showing}
              visible={run.practice.isOpen && !isQuitting}
              koreanText={card.korean || card.symbol}
              englishText={getTranslated(card.english, card.english_i18n)}
              romanText={showRoman ? (card.romanization ?? card.pronunciation) : ''}
              onRetry={playAgain}
              isAudioPlaying={sound.isPlaying}
              onResult={actions.speaking.onPronunciationResult}
              onClose={actions.closePractice}
              onSkip={actions.speaking.onPronunciationSkip}
              autoStart
              autoCloseOnSuccess
              hideScoreOverlay
              mode="light"
              context="lesson"
              resultPillVariant="default"
            />
          )}
          {run.isFinished && <LateLoadingOverlay />}
          <LessonInlineSettingsModal
            visible={sheet === 'settings'}
            showRoman={showRoman}
            onClose={closeSheet}
            onToggleRoman={toggleShowRoman}
          />
          <SimulationCloseConfirmModal
            visible={sheet === 'close'}
            onKeepGoing={closeSheet}
            onQuit={facts.asksWhyOnQuit && !shouldDisableSurveyUi() ? () => setSheet('survey') : quit}
          />
          <SimulationExitSurveyModal
            visible={sheet === 'survey'}
            onSubmit={(answer) => {
              tracking.trackExitSurveySubmit(params.lessonId, answer)
              quit()
            }}
            onSkip={() => {
              tracking.trackExitSurveySkip(params.lessonId)
              quit()
            }}
          />
        </>
      }
    />
  )
}

const ENDING_SHOWS_AFTER_MS = 500

/** Says that the ending is being worked on, unless that is over in a moment. */
function LateLoadingOverlay() {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsLate, ENDING_SHOWS_AFTER_MS, true)
    return () => clearTimeout(timer)
  }, [])
  return isLate && <LoadingOverlay backdropOpacity={0.25} color="#FFFFFF" />
}

function getAudioKind({ screenType }: LessonItem): string {
  if (screenType === 'Listen_and_correct' || screenType === 'Voice_quiz') return 'quiz'
  return screenType === 'Conversation_Practice' ? 'conversation' : 'pronunciation'
}

/** One function for as long as the lesson lives; it does what the latest one would. */
function useStableCallback<A extends unknown[], R>(callback: (...args: A) => R): (...args: A) => R {
  const latest = useLatestRef(callback)
  return useCallback((...args: A) => latest.current(...args), [latest])
}
