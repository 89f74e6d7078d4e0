import { useRouter } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAuth } from '@/auth/useAuth'
import { useAppStore } from '@/core/useAppStore'
import { confirmDialog } from '@/platform/dialog'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'

/** Who is signed in, and the way out. */
export function Profile() {
  const { t } = useTranslation('profile')
  const router = useRouter()
  const { top } = useSafeAreaInsets()
  const { user, signOut } = useAuth()
  const name = useAppStore((state) => state.userProfile?.display_name)
  const [isLeaving, setIsLeaving] = useState(false)

  const handleLogout = async () => {
    const answer = await confirmDialog({
      title: t('alerts.logout.title'),
      text: t('alerts.logout.message'),
      buttons: [
        { key: 'stay', label: t('alerts.logout.cancel'), style: 'cancel' },
        { key: 'leave', label: t('alerts.logout.confirm'), style: 'destructive' },
      ],
    })
    if (answer !== 'leave') return
    setIsLeaving(true)
    await signOut()
    setIsLeaving(false)
  }

  return (
    <View style={[styles.page, { paddingTop: top + spacing.sm }]} testID="screen-profile">
      <IconButton
        icon={BackIcon}
        label={t('header.closeLabel')}
        onPress={() => (router.canGoBack() ? router.back() : router.replace('/(tabs)/me'))}
        style={styles.back}
      />
      <View style={styles.card}>
        <AppText variant="title">{name ?? ''}</AppText>
        {user?.email ? <AppText color="inkSoft">{user.email}</AppText> : null}
      </View>
      <Button
        title={t('account.logout')}
        kind="secondary"
        loading={isLeaving}
        onPress={handleLogout}
        testID="btn-logout"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingHorizontal: spacing.screen,
    gap: spacing.lg,
    backgroundColor: semanticColors.surface,
  },
  back: { marginLeft: -spacing.sm },
  card: {
    padding: spacing.xl,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
})
