import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

interface Props {
  visible: boolean
  characterKey: string | undefined
  characterName: string
  onClose: () => void
  onMeetCharacter: () => void
}

/** The character waits to meet the learner in their first scene. */
export function FirstLessonWelcomeModal({
  visible,
  characterKey,
  characterName: name,
  onClose,
  onMeetCharacter,
}: Props) {
  const { t } = useTranslation('course')
  const { bottom } = useSafeAreaInsets()
  return (
    <BottomSheetModal
      visible={visible}
      onRequestClose={onClose}
      backdropOpacity={0.35}
      sheetStyle={[styles.sheet, { paddingBottom: Math.max(bottom, spacing.xl) }]}
      testID="first-lesson-welcome"
    >
      <CharacterPicture characterKey={characterKey} size={144} style={styles.picture} />
      <AppText accessibilityRole="header" variant="title" center>
        {t('firstLessonWelcome.title')}
      </AppText>
      <AppText color="inkSoft" center>
        {t('firstLessonWelcome.subtitle', { name })}
      </AppText>
      <Button
        title={t('firstLessonWelcome.button', { name })}
        onPress={onMeetCharacter}
        style={styles.button}
      />
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  sheet: {
    gap: spacing.sm,
    padding: spacing.xl,
    paddingTop: spacing.xxl,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  picture: { alignSelf: 'center', marginBottom: spacing.sm },
  button: { marginTop: spacing.lg },
})
