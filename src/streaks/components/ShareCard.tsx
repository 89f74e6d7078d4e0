import flame from '@assets/flame.png'
import type { RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View, type ViewInstance } from 'react-native'
import { isSingular } from '@/core/i18n'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'

export type ShareCardTheme = 'light' | 'bold'

interface ShareCardProps {
  streak: number
  themeKey: ShareCardTheme
  includeTutor: boolean
  tutorImageSource?: number
  width: number
  height: number
  /** What is posted: the card without its round corners, which would turn black or white there. */
  pictureRef?: RefObject<ViewInstance | null>
}

const THEMES = {
  light: {
    ground: ['#FFFFFF', '#FFD6D6'],
    text: semanticColors.point,
    secondary: 'rgba(255,93,93,0.5)',
  },
  bold: {
    ground: [semanticColors.point, semanticColors.point],
    text: '#FFFFFF',
    secondary: 'rgba(255,255,255,0.6)',
  },
}

/** The picture that a learner posts. */
export function ShareCard({
  streak,
  themeKey,
  includeTutor,
  tutorImageSource,
  width,
  height,
  pictureRef,
}: ShareCardProps) {
  const { t } = useTranslation('course')
  const { ground, text, secondary } = THEMES[themeKey]
  const number = 0.35 * width
  const picture = 0.65 * width
  const size = { width, height }
  return (
    <View style={[styles.card, size]}>
      <View ref={pictureRef} collapsable={false} style={size}>
        <LinearGradient colors={ground} style={StyleSheet.absoluteFill} />
        {includeTutor && tutorImageSource ? (
          <Image
            source={tutorImageSource}
            resizeMode="cover"
            style={[styles.tutor, { left: -0.15 * picture, width: picture, height: 1.4 * picture }]}
          />
        ) : (
          <Image
            source={flame}
            resizeMode="contain"
            style={[styles.flame, { width: 0.55 * picture, height: 0.55 * picture }]}
          />
        )}
        <View style={styles.count}>
          <AppText
            weight="bold"
            allowFontScaling={false}
            style={[styles.text, { color: text, fontSize: number, lineHeight: 1.1 * number }]}
          >
            {streak}
          </AppText>
          <AppText
            weight="bold"
            allowFontScaling={false}
            style={[styles.text, { color: text, fontSize: 0.24 * number, marginTop: -0.08 * number }]}
          >
            {t(isSingular(streak) ? 'streakShare.oneDayStreak' : 'streakShare.dayStreak')}
          </AppText>
        </View>
        <AppText
          weight="bold"
          allowFontScaling={false}
          style={[styles.text, styles.brand, { color: secondary }]}
        >
          zuvo AI
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, overflow: 'hidden' },
  tutor: { position: 'absolute', bottom: 0 },
  flame: { position: 'absolute', left: 16, bottom: 16 },
  count: { position: 'absolute', top: 20, right: 20, alignItems: 'flex-end' },
  text: { textAlign: 'right' },
  brand: { position: 'absolute', right: 20, bottom: 20, fontSize: 18 },
})
