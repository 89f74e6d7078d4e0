import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { useTouchShield } from '@/ui/useTouchShield'
import { WaitingPage } from '@/ui/WaitingPage'
import type { CallSource } from './callInvitationService'
import { CallBottomControls } from './components/CallBottomControls'
import { CallConversation } from './components/CallConversation'
import { CallDailyLimitView } from './components/CallDailyLimitView'
import { CallReportOverlay } from './components/CallReportOverlay'
import { CallTopBar } from './components/CallTopBar'
import { useCallSession } from './hooks/useCallSession'
import { countUserTurns } from './model/callScript'

type CallPracticeScreenProps = {
  sessionId: string
  callId?: string
  source?: CallSource
  notificationId?: string
  entryPoint?: string
  /** The character of the chat, as soon as it is known. */
  caller?: { key: string; romanName: string }
}

/** One call with a character. Another call needs another instance. */
export function CallPracticeScreen(props: CallPracticeScreenProps) {
  const { sessionId, callId, source = 'direct', entryPoint, caller } = props
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const call = useCallSession({ sessionId, callId, source, entryPoint, characterKey: caller?.key })
  const { session, speech, send, end } = call
  const { phase, script, completedCount } = session
  const speaker = { characterKey: caller?.key, isTutor: !!script?.tutor.avatar }
  const hasSelectedChoice = session.selected !== null
  useTouchShield()

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]} testID="screen-call-practice">
      {call.isFocused && phase !== 'ended' && <SystemBack onBack={end} />}
      <CallTopBar
        {...speaker}
        name={script?.tutor.name ?? caller?.romanName ?? ''}
        status={
          script &&
          t('chat.call.practice.inCallStatus', { current: completedCount, total: countUserTurns(script) })
        }
      />
      {phase === 'limit' ? (
        <CallDailyLimitView onDone={end} />
      ) : (
        <>
          {phase === 'loading' ? (
            <WaitingPage dark testID="call-practice-loading" />
          ) : (
            <CallConversation
              session={session}
              speaker={speaker}
              playingUrl={call.playingUrl}
              karaoke={speech}
              send={send}
            />
          )}
          <CallBottomControls
            recording={session.attempt !== null}
            isListening={speech.isListening}
            isProcessing={speech.isProcessing}
            voiceLevel={speech.voiceLevel}
            hasSelectedChoice={hasSelectedChoice}
            mustChoose={session.choices.length > 0 && !hasSelectedChoice}
            note={hasSelectedChoice ? call.speechNote : null}
            onMicPress={() => send({ type: 'microphone' })}
            onSkipSpeech={() => send({ type: 'skip' })}
            onEndCall={end}
          />
        </>
      )}
      {call.isFocused && phase === 'ended' && (
        <CallReportOverlay
          completedCount={completedCount}
          durationSeconds={session.durationSeconds}
          isCompleted={session.isCompleted}
          onDone={end}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
