import { useFocusEffect, useRouter } from 'expo-router'
import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAppStore } from '@/core/useAppStore'
import { useAuth } from '@/learner/useAuth'
import { confirmDialog } from '@/platform/dialog'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { ProfileSection } from '../components/ProfileSection'

/** Who is signed in, and the way out. */
export function Profile() {
  const { t } = useTranslation('profile')
  const router = useRouter()
  const { top, bottom } = useSafeAreaInsets()
  const { user, isLoading, signOut } = useAuth()
  const profile = useAppStore((store) => store.userProfile)
  const isProfileLoading = useAppStore((store) => store.isProfileLoading)

  useFocusEffect(
    useCallback(() => {
      // A failure leaves what is shown; the store keeps its cause.
      useAppStore
        .getState()
        .loadUserProfile()
        .catch(() => undefined)
    }, []),
  )

  const handleLogout = async () => {
    const answer = await confirmDialog({
      title: t('alerts.logout.title'),
      text: t('alerts.logout.message'),
      buttons: [
        { key: 'stay', label: t('alerts.logout.cancel'), style: 'cancel' },
        { key: 'leave', label: t('alerts.logout.confirm'), style: 'destructive' },
      ],
    })
    if (answer === 'leave') await signOut()
  }

  const close = () => (router.canGoBack() ? router.back() : router.replace('/(tabs)/me'))
  if (isLoading || (isProfileLoading && !profile))
    return <WaitingPage label={t('header.loading')} onBack={close} />
  return (
    <View style={[styles.page, { paddingTop: top }]} testID="screen-profile">
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        <View style={styles.header}>
          <View style={styles.who}>
            <AppText variant="title" accessibilityRole="header">
              {profile?.display_name || t('header.defaultName')}
            </AppText>
            {user?.email ? (
              <AppText variant="label" weight="regular" color="inkSoft" numberOfLines={1}>
                {user.email}
              </AppText>
            ) : null}
          </View>
          <IconButton
            icon={CloseIcon}
            label={t('header.closeLabel')}
            onPress={close}
            testID="btn-profile-close"
          />
        </View>
        <ProfileSection
          title={t('account.sectionTitle')}
          rows={[{ label: t('account.logout'), onPress: handleLogout, testID: 'btn-logout' }]}
        />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.surface },
  content: { paddingHorizontal: spacing.screen, gap: spacing.xxl },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingTop: spacing.lg,
  },
  who: { flex: 1, gap: spacing.xs },
})
