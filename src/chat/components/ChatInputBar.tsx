import { type RefObject, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, type TextInputInstance, View } from 'react-native'
import { IconButton } from '@/ui/IconButton'
import { LanguagesIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { MESSAGE_LENGTH } from '../model/runtime'
import { dark, field } from './look'
import { SendButton } from './SendButton'

type Props = {
  inputRef: RefObject<TextInputInstance | null>
  text: string
  isChoosing: boolean
  canSend: boolean
  isTranslating: boolean
  /** With it, the input is shut and a press on it leads here. */
  onGatePress?: () => void
  onChangeText: (text: string) => void
  onTranslate: () => void
  onSend: () => void
}

export function ChatInputBar({
  inputRef,
  text,
  isChoosing,
  canSend,
  isTranslating,
  onGatePress,
  ...on
}: Props) {
  const { t } = useTranslation('common')
  const hasText = text.trim() !== ''
  const [isWriting, setWriting] = useState(false)
  const placeholder = t(isChoosing && !isWriting ? 'chat.input.chooseReply' : 'chat.input.message')
  // A browser moves the focus to a pressed button, which would put the keyboard away.
  const keepingFocus = (act: () => void) => () => {
    if (!onGatePress) inputRef.current?.focus()
    act()
  }
  return (
    <View style={styles.bar}>
      <View style={styles.frame}>
        <TextField
          ref={inputRef}
          value={text}
          readOnly={!!onGatePress}
          maxLength={MESSAGE_LENGTH}
          placeholder={placeholder}
          aria-label={t('chat.input.message')}
          placeholderTextColor={dark.hint}
          keyboardAppearance="dark"
          enterKeyHint="send"
          autoComplete="off"
          submitBehavior="submit"
          onFocus={() => setWriting(true)}
          onBlur={() => setWriting(false)}
          onChangeText={on.onChangeText}
          onSubmitEditing={on.onSend}
          style={styles.input}
          testID="chat-input"
        />
        {isTranslating ? (
          <LoadingDots dotSize={5} gap={3} color={semanticColors.point} style={styles.dots} />
        ) : (
          hasText && (
            <IconButton
              icon={LanguagesIcon}
              size={20}
              color={semanticColors.point}
              label={t('chat.input.translate')}
              onPress={keepingFocus(on.onTranslate)}
              testID="btn-chat-translate"
            />
          )
        )}
      </View>
      <SendButton disabled={!hasText || !canSend} onPress={keepingFocus(on.onSend)} testID="btn-chat-send" />
      {onGatePress && (
        <Pressable
          role="button"
          aria-label={t('chat.notificationGate.cta')}
          onPress={onGatePress}
          style={StyleSheet.absoluteFill}
          testID="btn-chat-gate"
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  frame: {
    flex: 1,
    flexDirection: 'row',
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: dark.line,
    backgroundColor: semanticColors.nightSurface,
  },
  input: {
    ...field,
    flex: 1,
    minWidth: 0,
    height: touchTarget,
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
  },
  dots: { width: touchTarget },
})
