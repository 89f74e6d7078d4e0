import icon from '@assets/dedevu.png'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import { device } from '@/platform/device'
import { links } from '@/platform/links'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { getStoreUrl, STORE_HOME_URL } from './versionCheck'

/** All that an app older than the oldest supported version shows: the way to the store. */
export function ForceUpdateScreen({ minimumVersion }: { minimumVersion?: string }) {
  const { t } = useTranslation('common')
  const [handleOpenStore, isOpening] = useOneAtATime(async () => {
    try {
      await links.open(getStoreUrl())
    } catch (error) {
      LoggerService.error('ForceUpdateScreen', 'Failed to open store', error)
      await links
        .open(STORE_HOME_URL)
        .catch((again: unknown) =>
          LoggerService.error('ForceUpdateScreen', 'Fallback URL also failed', again),
        )
    }
  })

  return (
    <StyledSafeAreaView style={styles.page}>
      <View style={styles.middle}>
        <Image source={icon} resizeMode="contain" style={styles.icon} accessible={false} />
        <AppText variant="title" center>
          {t('forceUpdate.appUpdateRequired')}
        </AppText>
        <AppText color="inkSoft" center>
          {t('forceUpdate.updateDescription')}
        </AppText>
        {minimumVersion && (
          <AppText variant="label" color="inkSoft" center>
            {t('forceUpdate.currentVersion')}: {minimumVersion}
          </AppText>
        )}
      </View>
      <Button
        title={t('forceUpdate.goToStore')}
        loading={isOpening}
        onPress={handleOpenStore}
        testID="btn-go-to-store"
      />
      <AppText variant="caption" color="inkFaint" center style={styles.footer}>
        {t('forceUpdate.currentVersionLabel')}: {device.appVersion ?? t('forceUpdate.unknownVersion')}
      </AppText>
    </StyledSafeAreaView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing.xl, backgroundColor: semanticColors.white },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  icon: { width: 120, height: 120, marginBottom: spacing.lg },
  footer: { marginTop: spacing.lg },
})
