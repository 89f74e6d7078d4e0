import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import type { CallDemoLine } from '../model/callScript'
import { formatAudioDuration } from '../model/durations'
import { CORAL, MUTED, SpeakerIcon } from './look'

type Props = {
  line: CallDemoLine
  isPlaying: boolean
  tone?: 'ai' | 'user'
  disabled?: boolean
  /** Left out where the whole card plays the line. */
  onPress?: () => void
}

export function CallAudioChip({ line, isPlaying, tone = 'ai', disabled, onPress }: Props) {
  const { t } = useTranslation('common')
  const color = tone === 'user' ? semanticColors.white : isPlaying ? CORAL : MUTED
  const content = (
    <>
      <SpeakerIcon size={18} color={color} fill={isPlaying ? color : 'none'} />
      {!!line.audio_dur && (
        <AppText variant="caption" style={{ color }}>
          {formatAudioDuration(line.audio_dur)}
        </AppText>
      )}
    </>
  )
  if (!onPress) return <View style={styles.chip}>{content}</View>
  return (
    <PressableScale
      accessibilityLabel={t('chat.call.practice.playAudio')}
      disabled={disabled}
      onPress={onPress}
      style={styles.chip}
      testID="call-practice-audio"
    >
      {content}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    height: touchTarget,
    marginVertical: -6,
    paddingRight: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
})
