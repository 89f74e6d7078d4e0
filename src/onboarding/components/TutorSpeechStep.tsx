import { useCallback, useEffect, useState } from 'react'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { withKoreanName } from '@/characters/withKoreanName'
import { useLatestRef } from '@/core/useLatestRef'
import { useOneAtATime } from '@/core/useOneAtATime'
import {
  isWhole,
  silence,
  stepTutorSpeech,
  type TutorSpeech,
  type TutorSpeechEvent,
  whatFollows,
} from '../model/tutorSpeech'
import { TutorSpeechScene } from './TutorSpeechScene'
import { TUTOR_NAME } from './tutor'

interface TutorSpeechStepProps {
  messages: string[]
  onNext: () => Promise<void>
}

/** The tutor says something, bubble after bubble, and then leads on. */
export function TutorSpeechStep({ messages, onNext }: TutorSpeechStepProps) {
  const { visibleCharacters } = useCharacterAccess()
  const [speech, setSpeech] = useState<TutorSpeech>(silence)
  const [leave] = useOneAtATime(onNext)
  const latest = useLatestRef({ speech, messages })

  const send = useCallback(
    (event: TutorSpeechEvent) => {
      const now = latest.current
      const next = stepTutorSpeech(now.speech, now.messages, event)
      if (next === 'done') void leave()
      else setSpeech(next)
    },
    [latest, leave],
  )

  useEffect(() => {
    const { event, afterMs } = whatFollows(speech, latest.current.messages)
    const timer = setTimeout(() => send(event), afterMs)
    return () => clearTimeout(timer)
  }, [speech, latest, send])

  return (
    <TutorSpeechScene
      message={messages[speech.index] ?? ''}
      shown={speech.shown}
      isOver={isWhole(speech, messages) && speech.index >= messages.length - 1}
      name={withKoreanName(visibleCharacters[0]?.romanName || TUTOR_NAME)}
      onPress={() => send('tap')}
    />
  )
}
