import nudge from '@assets/images/home_roleplay_nudge_downloads_1.webp'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'

/** Invites to the library's role plays from beside the path. */
export function HomeMediaPreview({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('common')
  /** Picture and words come together. */
  const [isPainted, setPainted] = useState(false)
  const paint = () => setPainted(true)
  return (
    <PressableScale
      accessibilityLabel={`${t('home.roleplay.badge').replace(' →', '')}, ${t('home.roleplay.label')}`}
      hitSlop={12}
      onPress={onPress}
      style={[styles.place, !isPainted && styles.waiting]}
      testID="home-roleplay-nudge"
    >
      <Image source={nudge} contentFit="contain" onLoad={paint} onError={paint} style={styles.picture} />
      <View style={styles.badge}>
        <AppText
          weight="bold"
          color="white"
          numberOfLines={1}
          allowFontScaling={false}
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
  waiting: { opacity: 0 },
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
