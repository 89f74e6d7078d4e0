import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing, touchTarget } from '@/ui/tokens'
import type { PracticeMode } from '../hooks/useReplyPractice'
import { Pills } from './Pills'

type Props = {
  mode: PracticeMode | null
  showRoman: boolean
  onChooseMode: (mode: PracticeMode) => void
  onToggleRoman: () => void
}

/** Above the messages: how replies are practised, once that is chosen, and the romanization. */
export function RoomSwitches({ mode, showRoman, onChooseMode, onToggleRoman }: Props) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.row}>
      {mode && (
        <Pills<PracticeMode>
          pills={[
            { key: 'writing', label: t('chat.suggestionChoice.writing') },
            { key: 'speaking', label: t('chat.suggestionChoice.speaking') },
          ]}
          chosen={mode}
          onChoose={onChooseMode}
          testID="chat-mode"
        />
      )}
      <Pressable
        role="switch"
        aria-checked={showRoman}
        aria-label={t('chat.message.toggleRoman')}
        onPress={onToggleRoman}
        style={styles.roman}
        testID="btn-chat-roman"
      >
        <AppText variant="caption" color={showRoman ? 'point' : 'lineStrong'}>
          {t(showRoman ? 'chat.message.romanOn' : 'chat.message.romanOff')}
        </AppText>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.md },
  roman: {
    marginLeft: 'auto',
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
  },
})
