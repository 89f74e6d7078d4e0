import { Link } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, spacing } from '@/ui/tokens'

export function NotFound() {
  const { t } = useTranslation('common')
  return (
    <View style={styles.page} testID="not-found">
      <AppText weight="semibold" center style={styles.text}>
        {t('notFound.title')}
      </AppText>
      <Link href="/(tabs)/story" replace style={styles.link}>
        {t('notFound.link')}
      </Link>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: semanticColors.white,
  },
  text: { fontSize: 18, lineHeight: 28 },
  link: {
    marginTop: spacing.sm,
    padding: spacing.md,
    fontFamily: fonts.medium,
    fontSize: 15,
    color: semanticColors.pointDeep,
  },
})
