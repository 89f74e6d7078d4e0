import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { ProviderButtons, type ProviderButtonsProps } from './ProviderButtons'
import { RisingPanel } from './RisingPanel'
import { TermsNote } from './TermsNote'

interface SignInSheetProps extends Pick<ProviderButtonsProps, 'busy'> {
  onSignIn: ProviderButtonsProps['onPress']
  onClose: () => void
}

export function SignInSheet({ busy, onSignIn, onClose }: SignInSheetProps) {
  const { t } = useTranslation('auth')
  const { bottom } = useSafeAreaInsets()
  const panel = useRef<ViewInstance>(null)
  useModalFocus(panel, onClose)
  useSystemBack(onClose)
  return (
    <View
      ref={panel}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={t('login.signInSheetTitle')}
      style={styles.cover}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common:buttons.close')}
        onPress={onClose}
        style={styles.backdrop}
        testID="sign-in-backdrop"
      />
      <RisingPanel style={[styles.panel, { paddingBottom: bottom + spacing.xl }]} testID="sign-in-sheet">
        <AppText variant="heading" center accessibilityRole="header">
          {t('login.signInSheetTitle')}
        </AppText>
        <View style={styles.divider} />
        <ProviderButtons busy={busy} onPress={onSignIn} testID="btn-sign-in" />
        <TermsNote tag="LoginScreen" />
      </RisingPanel>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden', outlineWidth: 0 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  panel: {
    gap: spacing.md,
    paddingTop: spacing.xl,
    paddingHorizontal: spacing.xl,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  divider: { height: 1, marginVertical: spacing.xs, backgroundColor: semanticColors.line },
})
