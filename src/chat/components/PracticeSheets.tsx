import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import type { ChatRoomController } from '../hooks/useChatRoom'
import { LineTexts } from './LineTexts'
import { card, dark, MicIcon, PenIcon, sheet } from './look'

const MODES = [
  { mode: 'writing', Icon: PenIcon, label: 'chat.suggestionChoice.writing' },
  { mode: 'speaking', Icon: MicIcon, label: 'chat.suggestionChoice.speaking' },
] as const

/** The question how a reply is to be practised, and the practice of saying it. */
export function PracticeSheets({
  practice: on,
  showRoman,
}: Pick<ChatRoomController, 'practice' | 'showRoman'>) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const reply = on.practice?.reply
  return (
    <>
      <BottomSheetModal
        visible={on.practice?.mode === null}
        onRequestClose={on.close}
        sheetStyle={[styles.sheet, { paddingBottom: bottom + spacing.screen }]}
        testID="chat-mode-sheet"
      >
        <View style={styles.reply}>{reply && <LineTexts line={reply} showRoman={showRoman} />}</View>
        <View style={styles.modes}>
          {MODES.map(({ mode, Icon, label }) => (
            <PressableScale
              key={mode}
              onPress={() => on.chooseMode(mode)}
              style={styles.mode}
              testID={`btn-chat-${mode}`}
            >
              <Icon size={28} color={semanticColors.point} />
              <AppText weight="semibold" color="white">
                {t(label)}
              </AppText>
            </PressableScale>
          ))}
        </View>
      </BottomSheetModal>
      <PronunciationAssessmentModal
        visible={on.practice?.mode === 'speaking'}
        context="conversation"
        variant="modal"
        mode="light"
        autoStart
        autoCloseOnSuccess
        showSkip
        skipLabel={t('chat.speaking.sendAnyway')}
        showTranslationWordMapping
        koreanText={reply?.ko ?? ''}
        romanText={reply?.romanization}
        showRoman={showRoman}
        englishText={reply?.translation}
        wordAlignment={reply?.wordAlignment}
        onResult={on.onSpoken}
        onSkip={on.skipSpeaking}
        onClose={on.close}
        testID="chat-speaking"
      />
    </>
  )
}

const styles = StyleSheet.create({
  sheet: { ...sheet, gap: spacing.screen, padding: spacing.screen },
  reply: { alignItems: 'center', marginTop: spacing.xs },
  modes: { flexDirection: 'row', gap: spacing.md },
  mode: { ...card, flex: 1, alignItems: 'center', gap: spacing.sm, backgroundColor: dark.raised },
})
