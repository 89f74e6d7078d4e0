import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { SignupGateParams } from '@/learner/authTypes'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

/** The completion page that the learner has just left, as a picture. */
export function SignupGateBackground({
  avatarUrl,
  characterName,
  sceneTitle,
}: NonNullable<SignupGateParams['background']>) {
  const { t } = useTranslation('course')
  return (
    <View style={styles.page}>
      <AppText variant="heading" center>
        {sceneTitle ?? ''}
      </AppText>
      <AppText variant="display" color="point" center>
        {t('simulationComplete.complete')}
      </AppText>
      <View style={styles.frame}>
        {avatarUrl && <Image source={avatarUrl} contentFit="cover" style={styles.avatar} />}
        {characterName && (
          <View style={styles.strip}>
            <AppText variant="label" color="white" center>
              {characterName}
            </AppText>
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: spacing.sm,
    paddingTop: 120,
    paddingHorizontal: spacing.screen,
    backgroundColor: semanticColors.white,
  },
  frame: {
    width: 180,
    height: 180,
    marginTop: spacing.xl,
    borderRadius: radius.full,
    overflow: 'hidden',
    backgroundColor: semanticColors.pointSoft,
  },
  avatar: { width: '100%', height: '100%' },
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingVertical: spacing.sm,
    backgroundColor: 'rgba(45, 31, 31, 0.72)',
  },
})
