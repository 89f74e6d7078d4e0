import landing from '@assets/images/landing.webp'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, Image, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { motion } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { webTransition } from '@/ui/webMotion'
import { landingLayout } from '../model/landingLayout'

interface LoginLandingProps {
  onNext: () => void
  onSignIn: () => void
  /** The start is under way. */
  isLoading: boolean
}

/** In a lower window the page keeps its texts readable and scrolls. */
const LOWEST = 500

/** The app's promise and the two ways in. */
export function LoginLanding({ onNext, onSignIn, isLoading }: LoginLandingProps) {
  const { t } = useTranslation('auth')
  const { width, height } = useAppWindow()
  const { top, bottom } = useSafeAreaInsets()
  const usableHeight = Math.max(height - top - bottom, LOWEST)
  const layout = landingLayout(width, usableHeight)

  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
      <View style={[styles.page, { width, height: usableHeight }]} testID="step-welcome">
        <AppText
          weight="bold"
          center
          accessibilityRole="header"
          style={[styles.placed, styles.black, layout.headline, layout.headlineText]}
        >
          <AppText weight="bold" color="point" style={layout.headlineText}>
            {t('login.landingHeadlineHighlight')}
          </AppText>{' '}
          {t('login.landingHeadlineRest')}
        </AppText>
        <AppText center style={[styles.placed, styles.black, layout.subtitle, layout.subtitleText]}>
          {t('login.landingSubtitle')}
        </AppText>
        <Image
          source={landing}
          resizeMode="contain"
          accessible={false}
          style={[styles.placed, layout.picture]}
        />
        <AppText center style={[styles.placed, styles.black, layout.socialProof, layout.socialProofText]}>
          <AppText weight="bold" style={[styles.black, layout.socialProofText]}>
            {t('login.landingSocialProofCount')}
          </AppText>{' '}
          {t('login.landingSocialProofRest')}
        </AppText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('login.landingCta')}
          aria-disabled={isLoading}
          aria-busy={isLoading}
          disabled={isLoading}
          onPress={onNext}
          testID="btn-onboarding-start"
          style={({ pressed }) => [
            styles.placed,
            styles.start,
            layout.start,
            pressed && styles.startPressed,
            isLoading && styles.busy,
          ]}
        >
          {isLoading ? (
            <ActivityIndicator color={semanticColors.white} />
          ) : (
            <AppText
              weight="bold"
              color="white"
              numberOfLines={1}
              adjustsFontSizeToFit
              style={layout.startText}
            >
              {t('login.landingCta')}
            </AppText>
          )}
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={onSignIn}
          testID="btn-existing-account-sign-in"
          style={({ pressed }) => [styles.placed, layout.signIn, pressed && styles.linkPressed]}
        >
          <AppText center style={[styles.black, layout.signInText]}>
            {t('login.landingSignInPrompt')}
          </AppText>
        </Pressable>
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: semanticColors.white, overflow: 'hidden' },
  placed: { position: 'absolute' },
  black: { color: '#000000' },
  start: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.point,
    ...webTransition('transform, background-color', motion.press),
  },
  startPressed: { backgroundColor: semanticColors.pointDeep, transform: [{ scale: 0.98 }] },
  busy: { opacity: 0.8 },
  linkPressed: { opacity: 0.5 },
})
