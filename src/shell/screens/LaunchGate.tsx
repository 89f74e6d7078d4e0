import characters from '@assets/images/landing_characters.png'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'

/** The picture that stands on screen until it is known where the learner belongs. */
export function LaunchGate() {
  const { t } = useTranslation('common')
  const { width, height } = useAppWindow()
  // As wide as the screen, unless the words would lack room.
  const pictureWidth = Math.min(width, (height - 180) * 0.8)
  return (
    <LinearGradient colors={['#FFFFFF', '#FFFFFF', '#FFDEE4']} locations={[0, 0.4, 1]} style={styles.page}>
      <StyledSafeAreaView style={styles.page}>
        <View style={styles.words}>
          <AppText center style={styles.line}>
            {t('launch.first')}
          </AppText>
          <AppText center color="point" style={styles.line}>
            {t('launch.second')}
          </AppText>
        </View>
        <View style={styles.rest}>
          <Image
            source={characters}
            resizeMode="contain"
            style={{ width: pictureWidth, height: pictureWidth / 0.8, flexShrink: 1 }}
            accessible={false}
          />
        </View>
      </StyledSafeAreaView>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  words: { paddingTop: spacing.huge + spacing.lg, paddingBottom: spacing.lg },
  line: { fontSize: 28, lineHeight: 40 },
  rest: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
})
