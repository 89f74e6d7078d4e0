import { useIsFocused } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LibraryEvents } from '@/core/analyticsEvents'
import { useKoreanLevel } from '@/core/useKoreanLevel'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { useShownOnce } from '@/core/useUnlessMarked'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { canTalk } from '@/ui/difficultyOrder'
import { type AppIcon, ChevronRightIcon, LanguagesIcon, MessagesIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

const SHOWN_KEYS = ['library_first_visit_shown']

/** Asks on the first visit where to begin. The words that lie beneath are the third way. */
export function LibraryFirstVisitModal({ onChoose }: { onChoose: (tab: 'alphabet' | 'roleplay') => void }) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const { capture } = usePostHogCapture()
  const { visible, close } = useShownOnce(SHOWN_KEYS, useIsFocused())
  const talks = canTalk(useKoreanLevel())
  const leave = (event: string) => {
    capture(event)
    close()
  }
  const alphabet = (
    <Option
      key="alphabet"
      icon={LanguagesIcon}
      title={t('library.firstVisit.alphabetTitle')}
      text={t('library.firstVisit.alphabetDescription')}
      onPress={() => {
        leave(LibraryEvents.FIRST_VISIT_WANT_TO_LEARN_ALPHABET)
        onChoose('alphabet')
      }}
      testID="library-first-visit-alphabet"
    />
  )
  const roleplay = (
    <Option
      key="roleplay"
      icon={MessagesIcon}
      title={t('library.firstVisit.chatTitle')}
      text={t('library.firstVisit.chatDescription')}
      onPress={() => {
        leave(LibraryEvents.FIRST_VISIT_START_CHAT)
        onChoose('roleplay')
      }}
      testID="library-first-visit-chat"
    />
  )
  return (
    <BottomSheetModal
      visible={visible}
      onRequestClose={() => leave(LibraryEvents.FIRST_VISIT_MODAL_DISMISS)}
      backdropOpacity={0.35}
      sheetStyle={[styles.sheet, { paddingBottom: Math.max(bottom, spacing.xl) }]}
      testID="library-first-visit"
    >
      <AppText accessibilityRole="header" variant="title" center style={styles.title}>
        {t('library.firstVisit.title')}
      </AppText>
      {talks ? [roleplay, alphabet] : [alphabet, roleplay]}
    </BottomSheetModal>
  )
}

interface OptionProps {
  icon: AppIcon
  title: string
  text: string
  onPress: () => void
  testID: string
}

function Option({ icon: Icon, title, text, onPress, testID }: OptionProps) {
  return (
    <PressableScale onPress={onPress} pressedScale={0.98} style={styles.option} testID={testID}>
      <View style={styles.picture}>
        <Icon size={24} color={semanticColors.point} />
      </View>
      <View style={styles.texts}>
        <AppText weight="semibold">{title}</AppText>
        <AppText variant="label" weight="regular" color="inkSoft">
          {text}
        </AppText>
      </View>
      <ChevronRightIcon size={20} color={semanticColors.inkFaint} />
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  sheet: {
    gap: spacing.md,
    padding: spacing.xl,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  title: { marginBottom: spacing.sm },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
  },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: semanticColors.pointSoft,
  },
  texts: { flex: 1 },
})
