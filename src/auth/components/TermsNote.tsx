import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { openPage } from '@/profile/openPage'
import { AppText } from '@/ui/AppText'
import { spacing, touchTarget } from '@/ui/tokens'

const LINKS = [
  { page: 'privacy_policy', label: 'profile:support.privacyPolicy' },
  { page: 'terms_of_service', label: 'profile:support.termsOfService' },
] as const

/** What a sign-in agrees to, and the way to read it. */
export function TermsNote({ tag }: { tag: string }) {
  const { t } = useTranslation('auth')
  return (
    <View style={styles.note}>
      <AppText variant="caption" weight="regular" color="inkSoft" center>
        {t('login.termsText')}
      </AppText>
      <View style={styles.links}>
        {LINKS.map(({ page, label }) => (
          <Pressable
            key={page}
            accessibilityRole="link"
            onPress={() => openPage(page, tag)}
            testID={`link-${page}`}
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          >
            <AppText variant="caption" color="inkSoft" center style={styles.underlined}>
              {t(label)}
            </AppText>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  note: { marginTop: spacing.xs, marginHorizontal: -spacing.sm },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.md },
  link: { minHeight: touchTarget, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  underlined: { textDecorationLine: 'underline' },
})
