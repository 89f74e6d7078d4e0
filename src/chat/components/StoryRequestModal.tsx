import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { radius, spacing } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import type { CharacterRequest } from '../characterRequests'
import { dark, field, sheet } from './look'

const NOTHING: CharacterRequest = { name: '', appearance: '', relationship: '', greeting: '' }
const FIELDS = ['name', 'appearance', 'relationship', 'greeting'] as const

type Props = {
  visible: boolean
  onClose: () => void
  /** With the four texts, trimmed. */
  onSubmit: (request: CharacterRequest) => void
}

/** The learner describes a character they would like to chat with. What is typed stays until it is submitted. */
export function StoryRequestModal({ visible, onClose, onSubmit }: Props) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const [texts, setTexts] = useState(NOTHING)
  const form = useRef<ScrollViewInstance>(null)
  /** Where each question begins in the form. */
  const tops = useRef({ name: 0, appearance: 0, relationship: 0, greeting: 0 }).current
  const focused = useRef<keyof CharacterRequest>(null)
  const submit = () => {
    const request = { ...NOTHING }
    for (const name of FIELDS) request[name] = texts[name].trim()
    onSubmit(request)
    setTexts(NOTHING)
  }
  return (
    <BottomSheetModal
      visible={visible}
      onRequestClose={onClose}
      sheetStyle={[styles.sheet, { paddingBottom: Math.max(bottom, keyboard) }]}
      testID="story-request-modal"
    >
      <View style={styles.head}>
        <AppText role="heading" variant="heading" color="white" style={styles.title}>
          {t('chat.storyRequest.modalTitle')}
        </AppText>
        <IconButton
          icon={CloseIcon}
          color={dark.hint}
          label={t('chat.storyRequest.close')}
          onPress={onClose}
        />
      </View>
      <ScrollView
        ref={form}
        contentContainerStyle={styles.form}
        keyboardShouldPersistTaps="handled"
        // The keyboard leaves room for one question or two: that must be the one being answered.
        onLayout={() =>
          focused.current && form.current?.scrollTo({ y: tops[focused.current], animated: false })
        }
      >
        <AppText color="lineStrong">{t('chat.storyRequest.modalSubtitle')}</AppText>
        {FIELDS.map((name) => (
          <View
            key={name}
            onLayout={({ nativeEvent }) => {
              tops[name] = nativeEvent.layout.y
            }}
            style={styles.question}
          >
            <AppText variant="label" color="white">
              {t(`chat.storyRequest.${name}Label`)}
            </AppText>
            <TextField
              value={texts[name]}
              multiline={name !== 'name'}
              maxLength={300}
              aria-label={t(`chat.storyRequest.${name}Label`)}
              placeholder={t(`chat.storyRequest.${name}Placeholder`)}
              placeholderTextColor={dark.hint}
              keyboardAppearance="dark"
              onFocus={() => {
                focused.current = name
              }}
              onChangeText={(text) => setTexts((others) => ({ ...others, [name]: text }))}
              style={[styles.input, name !== 'name' && styles.tall]}
              testID={`story-request-${name}`}
            />
          </View>
        ))}
      </ScrollView>
      <Button
        title={t('chat.storyRequest.submit')}
        onPress={submit}
        style={styles.submit}
        testID="btn-story-request-submit"
      />
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  sheet: { ...sheet, maxHeight: '92%' },
  head: { flexDirection: 'row', alignItems: 'center', padding: spacing.md, paddingBottom: 0 },
  title: { flex: 1, marginLeft: spacing.sm },
  form: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingBottom: spacing.sm },
  question: { gap: spacing.xs },
  input: { ...field, padding: spacing.md, borderRadius: radius.md, backgroundColor: semanticColors.night },
  tall: { height: 74, textAlignVertical: 'top' },
  submit: { marginHorizontal: spacing.screen, marginVertical: spacing.md },
})
