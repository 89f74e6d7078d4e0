import { router, useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { step } from '@/core/step'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { afterTimeInFront } from '@/core/timeInFront'
import { useRun } from '@/core/useRun'
import { recordEnding } from '@/learner/endings'
import { buildChatAfterCallHref } from '@/navigation/routerHrefs'
import { announce } from '@/platform/screenReader'
import { getErrorNote } from '@/speech/errorNotes'
import { useStreamingPronunciation } from '@/speech/useStreamingPronunciation'
import { CallInvitationService, type CallSource } from '../callInvitationService'
import { CallPracticeProgressService } from '../callPracticeProgressService'
import { getFallbackScript } from '../model/callScript'
import { advanceCall, type CallSession, newCallSession } from '../model/callSession'
import { lastEndedCall, markCallJustEnded } from '../services/callFlags'
import { type LoadedCall, loadCallPracticeScript } from '../services/loadCallPracticeScript'
import { callPracticeTracking } from '../services/tracking'
import { warnOfCall } from '../services/warn'
import { useCallVoice } from './useCallVoice'
import { useMarkScheduledCallAnswered } from './useMarkScheduledCallAnswered'

type Call = {
  sessionId: string
  source: CallSource
  callId?: string
  entryPoint?: string
  characterKey?: string
}

const SILENCE_AFTER_SPEECH_MS = 1800

function recordEnd(call: Call, session: CallSession, callScriptId: string | null, isCompleted: boolean) {
  const figures = { durationSeconds: session.durationSeconds, completedSentenceCount: session.completedCount }
  const ending = { ...call, ...figures, scriptId: session.script?.id ?? '' }
  CallInvitationService.endActiveCall()
  if (call.callId) lastEndedCall().write(call.callId)
  if (session.completedCount > 0) recordEnding(readStoredSession()?.user.id)
  if (!isCompleted) return callPracticeTracking.trackSessionCancel(ending)
  const { sessionId } = call
  CallPracticeProgressService.completeSession({
    sessionId,
    callScriptId,
    madeAt: session.startedAt,
    ...figures,
  })
  callPracticeTracking.trackSessionComplete(ending)
}

function returnToRoom(sessionId: string) {
  CallInvitationService.endActiveCall()
  void markCallJustEnded(sessionId)
  router.replace(buildChatAfterCallHref(sessionId))
}

/** Feeds the rules of a call with time, presses and what is heard, and carries out what they decide. */
export function useCallSession(call: Call) {
  const { sessionId, callId, source, characterKey } = call
  const { t } = useTranslation('common')
  const isFocused = useIsFocused()
  const voice = useCallVoice()
  const sounds = useFeedbackSound()
  const { state: speech, actions } = useStreamingPronunciation()
  const [loaded, setLoaded] = useState<LoadedCall | null>(null)
  const [speechNote, setSpeechNote] = useState<ReturnType<typeof getErrorNote>>(null)
  const stopWaiting = useRef(() => {})
  useMarkScheduledCallAnswered(callId, source)

  const {
    state: session,
    send,
    getState,
  } = useRun({
    category: 'CallPracticeScreen',
    start: () => step(newCallSession),
    rule: advanceCall,
    carryOut(command, state) {
      switch (command.type) {
        case 'wait':
          // The call stands still while the learner is away, as its voice does.
          stopWaiting.current = afterTimeInFront(command.ms, () => send({ type: 'waited', now: Date.now() }))
          break
        case 'stopWaiting':
          stopWaiting.current()
          break
        case 'play':
          // A silence was the last answer's; a microphone that is missing stays missing.
          if (!command.isAsked) setSpeechNote((note) => (note === 'speech.noSpeech' ? null : note))
          voice.play(command)
          break
        case 'silence':
          voice.stop()
          sounds.cleanup()
          break
        case 'listen':
          setSpeechNote(null)
          actions
            .startAssessment(command.text, { postSpeechSilenceTimeoutMs: SILENCE_AFTER_SPEECH_MS })
            .catch((error) => warnOfCall('Speech assessment start failed', error))
          break
        case 'stopListening':
          void actions.stopAssessment()
          break
        case 'dropListening':
          actions.clearResult()
          break
        case 'verdict':
          void sounds.playFeedback(command.isCorrect)
          announce(command.isCorrect ? t('chat.call.practice.right') : t('chat.call.practice.wrong'))
          break
        case 'started':
          callPracticeTracking.trackSessionStart({ ...call, scriptId: state.script?.id ?? '' })
          break
        case 'limitShown':
          CallInvitationService.endActiveCall()
          callPracticeTracking.trackDailyLimitView(call)
          break
        case 'ended':
          recordEnd(call, state, loaded?.callScriptId ?? null, command.isCompleted)
          break
      }
    },
    /** Another call takes its place. What was said in this one counts, as after hanging up. */
    beforeEnd() {
      send({ type: 'hangUp', now: Date.now() })
    },
  })

  useEffect(() => {
    if (callId && lastEndedCall().read() === callId) return returnToRoom(sessionId)
    let isOpen = true
    void loadCallPracticeScript(sessionId, callId, source === 'scheduled').then(
      (result) => isOpen && setLoaded(result),
    )
    return () => {
      isOpen = false
    }
  }, [sessionId, callId, source])

  // A call lasts only while its screen is in front: a tapped notification can lead to another tab.
  useEffect(() => {
    const now = Date.now()
    if (!isFocused) send({ type: 'hangUp', now })
    else if (loaded?.dailyLimitReached) send({ type: 'limit' })
    else if (loaded) send({ type: 'loaded', script: loaded.script ?? getFallbackScript(characterKey), now })
  }, [isFocused, loaded, characterKey, send])

  const { attempt } = session
  const { isAvailable, error, finalScore: score } = speech
  const isBusy = speech.isLoading || speech.isListening
  const text = speech.finalTranscript || speech.partialTranscript
  useEffect(() => {
    if (attempt === null) return
    if (error) setSpeechNote(getErrorNote(isAvailable, error))
    send({ type: 'hearing', attempt, isBusy, hasFailed: error !== null, text, score })
  }, [attempt, isBusy, isAvailable, error, text, score, send])

  return {
    session,
    speech,
    speechNote,
    isFocused,
    playingUrl: voice.playingUrl,
    send,
    /** Hangs up; once there is nothing to hang up, leads back to the room. */
    end() {
      if (getState().phase === 'talking') return send({ type: 'hangUp', now: Date.now() })
      returnToRoom(sessionId)
    },
  }
}
