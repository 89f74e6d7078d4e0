import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { getCharacterDisplayDescription } from '@/characters/getCharacterDisplayDescription'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { useCharacterStore } from '@/characters/useCharacterStore'
import { StreakShareEvents } from '@/core/analyticsEvents'
import { isSingular } from '@/core/i18n'
import type { Character } from '@/core/records/character'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { useSceneCompletionBackNavigation } from '@/courses/useSceneCompletionBackNavigation'
import type { StreakShareParams } from '@/learner/streakTypes'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import type { LegacyNavigation, LegacyRoute } from '@/navigation/legacyNavigationAdapter'
import { coerceStreakShareParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { easing, play } from '@/ui/keyframes'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView, still } from '@/ui/moving'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { AnimatedNumber } from '../components/AnimatedNumber'
import { CharacterReaction } from '../components/CharacterReaction'
import { ConfettiEffect } from '../components/ConfettiEffect'
import { type MilestoneCharacterPreview, MilestonePreviewSheet } from '../components/MilestonePreviewSheet'
import { MilestoneRow } from '../components/MilestoneRow'
import { NewTutorModal } from '../components/NewTutorModal'
import { ShareSheet } from '../components/ShareSheet'
import { continueFromStreakFlow } from '../continueFromStreakFlow'
import { useCelebrationSounds } from '../hooks/useCelebrationSounds'
import { useNewTutor } from '../hooks/useNewTutor'
import { useStreakShareCard } from '../hooks/useStreakShareCard'
import { getShownStreak } from '../services/shareStreak'

const REFRESHES_MS = [500, 2000]

const rising = play(
  {
    0: { opacity: 0, transform: [{ translateY: 20 }], animationTimingFunction: easing.quadOut },
    400: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  600,
)

/** The day's celebration, in the stack of every tab. */
export function StreakShare() {
  const { navigation, route } = useLegacyRoute('StreakShare', coerceStreakShareParams)
  return <StreakShareScreen navigation={navigation} route={route as LegacyRoute<StreakShareParams>} />
}

export function StreakShareScreen({
  navigation,
  route: { params },
}: {
  navigation: LegacyNavigation
  route: LegacyRoute<StreakShareParams>
}) {
  const { t } = useTranslation('course')
  const { top, bottom } = useSafeAreaInsets()
  const { isFlat } = useAppWindow()
  const { capture } = usePostHogCapture()
  const userId = useResolvedAuthUserId() ?? ''
  const { streakData, refreshStreakData } = useStreak(userId)
  const access = useCharacterAccess()
  const { characters } = access
  const selectedKey = useCharacterStore((store) => store.selectedCharacterKey)
  const tutorImage = characters.some(({ key }) => key === selectedKey)
    ? getCharacterAvatarAsset(selectedKey)
    : undefined
  const streak = getShownStreak(streakData, params.optimisticCurrentStreak)

  const [preview, setPreview] = useState<MilestoneCharacterPreview | null>(null)
  const card = useStreakShareCard(streak)
  const { newTutor, close: closeNewTutor } = useNewTutor({
    userId,
    streakData,
    characters,
    grants: access.grants,
    isReady: !access.isLoading,
    isCovered: card.sheet.visible || preview !== null,
  })
  useCelebrationSounds({ isIntroducing: newTutor !== null })
  useSceneCompletionBackNavigation({ completionParams: params.simulationCompleteParams, navigation })

  useEffect(() => {
    const timers = REFRESHES_MS.map((ms) => setTimeout(refreshStreakData, ms))
    return () => {
      for (const timer of timers) clearTimeout(timer)
    }
  }, [refreshStreakData])

  const openPreview = (character: Character, dayNum: number) => {
    const { key, koreanName, romanName, age } = character
    const description = getCharacterDisplayDescription(character)
    const isLocked = access.isCharacterLocked(character)
    setPreview({ dayNum, isLocked, characterKey: key, koreanName, romanName, age, description })
  }
  // Below the first lesson lies the onboarding, and past it the app that a newcomer has yet to sign up for.
  const leadsToSignup = useIsFocused() && params.continueTo?.type === 'signup_gate'
  const handleContinue = () => {
    capture(StreakShareEvents.CONTINUE, { streak })
    continueFromStreakFlow({ ...params, navigation })
  }

  return (
    <LinearGradient
      colors={['#FFECE7', semanticColors.white]}
      locations={[0, 0.6]}
      style={[styles.screen, { paddingTop: top, paddingBottom: bottom + spacing.md }]}
      testID="screen-streak-share"
    >
      {leadsToSignup && <SystemBack onBack={handleContinue} />}
      <ConfettiEffect />
      <ScrollView contentContainerStyle={styles.middle} showsVerticalScrollIndicator={false}>
        <CharacterReaction characterKey={selectedKey} profileImage={tutorImage} />
        <AnimatedNumber target={streak} />
        <AppText variant="title" color="point" center>
          {t(isSingular(streak) ? 'streakShare.oneDayStreak' : 'streakShare.dayStreak')}
        </AppText>
        <MovingView style={[styles.row, !still && rising]}>
          {streak >= 14 ? (
            <AppText weight="medium" color="inkSoft" center>
              {t('streakShare.keepGoing', "You're on fire! Keep it up 🔥")}
            </AppText>
          ) : (
            <MilestoneRow
              streak={streak}
              skippedDays={streakData?.skippedDays}
              characters={characters}
              onPreview={openPreview}
            />
          )}
        </MovingView>
      </ScrollView>
      <View style={[styles.buttons, isFlat && styles.beside]}>
        <Button
          title={t('streakShare.share', 'SHARE')}
          onPress={card.open}
          style={isFlat && styles.half}
          testID="btn-streak-share-share"
        />
        <Button
          kind="quiet"
          title={t('streakShare.continue', 'CONTINUE')}
          onPress={handleContinue}
          style={isFlat && styles.half}
          testID="btn-streak-share-continue"
        />
      </View>
      <ShareSheet {...card.sheet} streak={streak} tutorImage={tutorImage} />
      <MilestonePreviewSheet preview={preview} streak={streak} onClose={() => setPreview(null)} />
      <NewTutorModal character={newTutor} onClose={closeNewTutor} />
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: spacing.screen, gap: spacing.xs },
  middle: { flexGrow: 1, justifyContent: 'center', paddingBottom: spacing.md },
  row: { marginTop: spacing.xxl },
  buttons: { gap: spacing.xs },
  beside: { flexDirection: 'row' },
  half: { flex: 1 },
})
