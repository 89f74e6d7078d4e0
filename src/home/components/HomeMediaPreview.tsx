import nudge from '@assets/images/home_roleplay_nudge_downloads_1.webp'
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'

/** Invites to the library's role plays from beside the path. */
export function HomeMediaPreview({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('common')
  return (
    <PressableScale
      accessibilityLabel={t('home.roleplay.label')}
      hitSlop={12}
      onPress={onPress}
      style={styles.place}
      testID="home-roleplay-nudge"
    >
      <Image source={nudge} contentFit="contain" style={styles.picture} />
      <View style={styles.badge}>
        <AppText
          weight="bold"
          color="white"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.82}
          style={styles.text}
        >
          {t('home.roleplay.badge')}
        </AppText>
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 18, top: 132, right: -8, width: 118, alignItems: 'center' },
  picture: { width: 104, height: 104 },
  badge: {
    marginTop: -14,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: semanticColors.ink,
    transform: [{ rotate: '-8deg' }],
  },
  text: { fontSize: 10, lineHeight: 14 },
})
