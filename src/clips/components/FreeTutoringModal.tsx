import appIcon from '@assets/dedevu.png'
import community from '@assets/images/community-white.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { openExternalUrl } from '@/core/openExternalUrl'
import { COMMUNITY_INVITE_URL } from '@/core/outsideLinks'
import { confirmDialog } from '@/platform/dialog'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { CloseIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

const COMMUNITY_BLUE = '#5865F2'

type FreeTutoringModalProps = { visible: boolean; onClose: () => void; onAskTutors: () => void }

/** Invites the learner to ask the tutors in the community's chat. */
export function FreeTutoringModal({ visible, onClose, onAskTutors }: FreeTutoringModalProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const ask = async () => {
    if (await openExternalUrl(COMMUNITY_INVITE_URL, { tag: 'FreeTutoringModal' })) onAskTutors()
    else void confirmDialog({ title: t('freeTutoring.error'), text: t('freeTutoring.failedToOpenDiscord') })
  }
  return (
    <BottomSheetModal
      visible={visible}
      onRequestClose={onClose}
      backdropOpacity={0.5}
      hasHandle
      sheetStyle={[styles.sheet, { paddingBottom: bottom + spacing.xl }]}
      testID="free-tutoring"
    >
      <View style={styles.head}>
        <AppText variant="label" color="inkSoft">
          {t('freeTutoring.freeTutoring')}
        </AppText>
        <IconButton
          icon={CloseIcon}
          label={t('common.close')}
          onPress={onClose}
          testID="btn-free-tutoring-close"
        />
      </View>
      <AppText role="heading" variant="title">
        {t('freeTutoring.needHelpPronunciation')}
      </AppText>
      <View style={styles.badges}>
        <View style={[styles.badge, styles.blue]}>
          <Image source={community} contentFit="contain" style={styles.logo} />
        </View>
        <Image source={appIcon} style={styles.badge} />
      </View>
      <PressableScale onPress={ask} style={[styles.button, styles.blue]} testID="btn-free-tutoring-ask">
        <AppText weight="semibold" color="white" center>
          {t('freeTutoring.askTutorsForFeedback')}
        </AppText>
      </PressableScale>
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  sheet: {
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badges: { flexDirection: 'row', gap: spacing.sm, marginVertical: spacing.screen },
  badge: { width: 40, height: 40, borderRadius: radius.full, alignItems: 'center', justifyContent: 'center' },
  blue: { backgroundColor: COMMUNITY_BLUE },
  logo: { width: 24, height: 24 },
  button: { minHeight: 52, justifyContent: 'center', padding: spacing.md, borderRadius: radius.lg },
})
