import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { CloseIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { CallEvent, CallMessage } from '../model/callSession'
import { CallAudioChip } from './CallAudioChip'
import { CallerAvatar, type Speaker } from './CallerAvatar'
import { DemoLines } from './DemoLines'
import { CheckIcon, MUTED, OWN, rise } from './look'

function CallerRow({ children, ...speaker }: Speaker & { children: ReactNode }) {
  return (
    <MovingView style={[styles.row, rise]}>
      <CallerAvatar {...speaker} size={32} />
      {children}
    </MovingView>
  )
}

function Verdict({ isCorrect }: { isCorrect: boolean }) {
  const { t } = useTranslation('common')
  const Icon = isCorrect ? CheckIcon : CloseIcon
  const color = isCorrect ? 'greenSuccess' : 'yellowCaution'
  return (
    <View style={styles.verdict}>
      <Icon size={14} color={semanticColors[color]} strokeWidth={3} />
      <AppText variant="caption" color={color} testID="call-practice-verdict">
        {isCorrect ? t('chat.call.practice.right') : t('chat.call.practice.wrong')}
      </AppText>
    </View>
  )
}

type Props = Speaker & {
  message: CallMessage
  isPlaying: boolean
  isRecording: boolean
  send: (event: CallEvent) => void
}

export const CallBubble = memo(function CallBubble({
  message,
  isPlaying,
  isRecording,
  send,
  ...speaker
}: Props) {
  const { role, line, audioUrl, isCorrect } = message
  const lines = (
    <DemoLines line={line} user={role === 'user'}>
      <CallAudioChip
        line={line}
        tone={role}
        isPlaying={isPlaying}
        disabled={isRecording}
        onPress={() => send({ type: 'replay', audioUrl })}
      />
    </DemoLines>
  )
  if (role === 'ai') {
    return (
      <CallerRow {...speaker}>
        <View style={[styles.bubble, styles.other]} testID="call-practice-ai-message">
          {lines}
        </View>
      </CallerRow>
    )
  }
  return (
    <MovingView style={[styles.ownRow, rise]}>
      <View style={[styles.bubble, styles.own]} testID="call-practice-user-message">
        {lines}
      </View>
      {isCorrect !== undefined && <Verdict isCorrect={isCorrect} />}
    </MovingView>
  )
})

export function TypingBubble(speaker: Speaker) {
  return (
    <CallerRow {...speaker}>
      <View style={[styles.bubble, styles.other, styles.typing]} testID="call-practice-typing">
        <LoadingDots dotSize={6} gap={4} color={MUTED} />
      </View>
    </CallerRow>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, paddingRight: spacing.xl },
  bubble: { flexShrink: 1, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.xl },
  other: { borderTopLeftRadius: 6, backgroundColor: semanticColors.nightSurface },
  ownRow: { alignItems: 'flex-end', gap: spacing.xs },
  own: { maxWidth: '82%', borderBottomRightRadius: 6, backgroundColor: OWN },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  typing: { height: 44, justifyContent: 'center', paddingTop: 14 },
})
