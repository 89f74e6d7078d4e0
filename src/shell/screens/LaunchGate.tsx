import characters from '@assets/images/landing_characters.png'
import { Image, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { spacing } from '@/ui/tokens'

/** The picture that stands on screen until it is known where the learner belongs. */
export function LaunchGate() {
  return (
    <LinearGradient colors={['#FFFFFF', '#FFFFFF', '#FFDEE4']} locations={[0, 0.4, 1]} style={styles.page}>
      <StyledSafeAreaView style={styles.page}>
        <View style={styles.words}>
          <AppText center style={styles.line}>
            Learn Korean,
          </AppText>
          <AppText center color="point" style={styles.line}>
            Live the Drama
          </AppText>
        </View>
        <Image source={characters} resizeMode="contain" style={styles.picture} accessible={false} />
      </StyledSafeAreaView>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  words: { paddingTop: spacing.huge + spacing.lg, paddingBottom: spacing.lg },
  line: { fontSize: 28, lineHeight: 40 },
  picture: { flex: 1, width: '100%' },
})
