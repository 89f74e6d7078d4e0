import appIcon from '@assets/dedevu.png'
import communityLogo from '@assets/images/community-white.png'
import Pencil from 'lucide-react-native/icons/pencil'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { CloseIcon, icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { DeleteAccountModal } from '../components/DeleteAccountModal'
import { EditNameModal } from '../components/EditNameModal'
import { ProfileSection } from '../components/ProfileSection'
import { useProfile } from '../hooks/useProfile'
import { PremiumInterviewModal } from '../PremiumInterviewModal'

const PencilIcon = icon(Pencil)

/** Who is signed in, the pages outside the app, and the ways out. */
export function Profile() {
  const { t } = useTranslation('profile')
  const router = useScreenRouter()
  const profile = useProfile()
  const { dialog } = profile
  const close = () => router.dismissTo('/(tabs)/me')
  const closeDialog = () => profile.setDialog(null)
  return (
    <>
      {profile.isLoading ? (
        <WaitingPage label={t('header.loading')} onBack={close} />
      ) : (
        <ProfileScreenContent profile={profile} onClose={close} />
      )}
      {dialog === 'name' && (
        <EditNameModal currentName={profile.displayName} onSave={profile.saveName} onClose={closeDialog} />
      )}
      {dialog === 'deletion' && <DeleteAccountModal onDelete={profile.deleteAccount} onClose={closeDialog} />}
      {/* The sheet opens the booking page itself. */}
      <PremiumInterviewModal visible={dialog === 'coaching'} onClose={closeDialog} onClaim={closeDialog} />
    </>
  )
}

type ContentProps = { profile: ReturnType<typeof useProfile>; onClose: () => void }

function ProfileScreenContent({ profile, onClose }: ContentProps) {
  const { t } = useTranslation('profile')
  const { top, bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingTop: top }]} testID="screen-profile">
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        <View style={styles.header}>
          <View style={styles.who}>
            <AppText variant="title" accessibilityRole="header" testID="profile-name">
              {profile.displayName}
            </AppText>
            <AppText variant="label" weight="regular" color="inkSoft" numberOfLines={1}>
              {profile.email}
            </AppText>
            <Button
              title={t('editName.buttonLabel')}
              kind="secondary"
              size="small"
              icon={<PencilIcon size={16} color={semanticColors.ink} />}
              onPress={() => profile.setDialog('name')}
              style={styles.edit}
              testID="btn-edit-name"
            />
          </View>
          <IconButton
            icon={CloseIcon}
            label={t('header.closeLabel')}
            onPress={onClose}
            testID="btn-profile-close"
          />
        </View>
        <ProfileSection
          title={t('community.sectionTitle')}
          rows={[
            {
              picture: (
                <View style={[styles.picture, styles.community]}>
                  <Image source={communityLogo} contentFit="contain" style={styles.logo} />
                </View>
              ),
              label: t('community.joinDiscord'),
              onPress: () => profile.openPage('discord'),
              testID: 'btn-community',
            },
            {
              picture: <Image source={appIcon} style={styles.picture} />,
              label: t('community.freeCoaching'),
              onPress: () => profile.setDialog('coaching'),
              testID: 'btn-coaching',
            },
          ]}
        />
        <ProfileSection
          title={t('support.sectionTitle')}
          rows={[
            {
              label: t('support.privacyPolicy'),
              onPress: () => profile.openPage('privacy_policy'),
              testID: 'btn-privacy-policy',
            },
            {
              label: t('support.termsOfService'),
              onPress: () => profile.openPage('terms_of_service'),
              testID: 'btn-terms-of-service',
            },
          ]}
        />
        <ProfileSection
          title={t('account.sectionTitle')}
          rows={[
            { label: t('account.logout'), onPress: profile.logOut, testID: 'btn-logout' },
            {
              label: t('account.deleteAccount'),
              onPress: profile.askToDelete,
              testID: 'btn-delete-account',
            },
          ]}
        />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.surface },
  content: { paddingHorizontal: spacing.screen, gap: spacing.xl },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingTop: spacing.lg,
  },
  who: { flex: 1, gap: spacing.xs },
  edit: { alignSelf: 'flex-start', marginTop: spacing.md },
  picture: { width: 36, height: 36, borderRadius: radius.md },
  community: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#5865F2' },
  logo: { width: 22, height: 22 },
})
