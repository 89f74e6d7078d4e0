import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { semanticColors } from '@/ui/semanticColors'
import { PauseIcon, ResumeIcon } from './look'

type Props = { text: string; isPaused: boolean; onTogglePause: () => void }

/** The seconds until the answer is filled in. */
export function RevealCountdown({ text, isPaused, onTogglePause }: Props) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.row} testID="chat-countdown">
      <AppText variant="label" color="lineStrong" style={styles.text}>
        {text}
      </AppText>
      <IconButton
        icon={isPaused ? ResumeIcon : PauseIcon}
        size={18}
        color={semanticColors.white}
        label={t(isPaused ? 'chat.cloze.wrongCountdownResume' : 'chat.cloze.wrongCountdownPause')}
        onPress={onTogglePause}
        testID="btn-chat-countdown-pause"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
})
