import fillSound from '@assets/sounds/alphabet_progress_fill.wav'
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { playAudioPlayerSafely, seekAudioPlayerSafely } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { useAppWindow } from '@/ui/useAppWindow'
import type { AlphabetProgressDelta } from './alphabetProgressEvents'
import { ALPHABET_MASTER_COUNT, type AlphabetLetter } from './alphabetSections'
import {
  AlphabetCell,
  cardStyles,
  getCardWidth,
  progressColors,
  SIDE_MARGIN,
} from './components/AlphabetCell'
import { summarizeAlphabetProgress } from './model/progressResult'

const BARS_START_MS = 120
const BARS_FILL_MS = 650

type AlphabetProgressResultContentProps = {
  /** What the lesson changed, as the progress service answered it. */
  deltas: AlphabetProgressDelta[]
  onContinue: () => void
}

/** Celebrates the letters that a lesson has practised. */
export function AlphabetProgressResultContent({ deltas, onContinue }: AlphabetProgressResultContentProps) {
  const { top, bottom } = useSafeAreaInsets()
  const cardWidth = getCardWidth(useAppWindow().width)
  const { t } = useTranslation('lessons')
  const { byLetter, totalGain, closest, sections } = useMemo(
    () => summarizeAlphabetProgress(deltas),
    [deltas],
  )
  useFillSound()

  return (
    <View style={styles.panel}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingTop: top + 18, paddingBottom: bottom + 24 }]}
      >
        <View>
          <AppText variant="label" weight="bold" color="pointDeep" style={styles.eyebrow}>
            {t('hangul.result.master')}
          </AppText>
          <AppText variant="display">
            <AppText variant="display" color="point">{`+${totalGain}`}</AppText>{' '}
            {t('hangul.result.closerToday')}
          </AppText>
          <AppText color="inkSoft">
            {closest
              ? t(closest.count === 1 ? 'hangul.result.oneMoreRep' : 'hangul.result.moreReps', closest)
              : t('hangul.result.allMastered')}
          </AppText>
        </View>
        {sections.map((section) => (
          <View key={section.id}>
            <AppText variant="heading">{t(section.titleKey)}</AppText>
            <View style={[cardStyles.grid, styles.grid]}>
              {section.letters.map((letter) => (
                <AlphabetProgressResultCard
                  key={letter.character}
                  letter={letter}
                  cardWidth={cardWidth}
                  delta={byLetter.get(letter.character)}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(14, bottom) }]}>
        <Button
          title={t('hangul.result.continue')}
          onPress={onContinue}
          testID="alphabet-progress-result-continue"
        />
      </View>
    </View>
  )
}

/** Sounds when the bars begin to fill, unless the panel is gone by then. */
function useFillSound() {
  const player = useAudioPlayer(fillSound)
  useEffect(() => {
    let isShown = true
    const step = {
      player,
      loggerContext: 'AlphabetProgressResultContent',
      loggerData: { player: 'progress-sound' },
      shouldContinue: () => isShown,
    }
    const play = async () => {
      if (!(await seekAudioPlayerSafely({ ...step, position: 0 }))) return
      player.setVolume(1)
      await playAudioPlayerSafely(step)
    }
    const timer = setTimeout(() => void play().catch(() => {}), BARS_START_MS)
    return () => {
      isShown = false
      clearTimeout(timer)
    }
  }, [player])
}

type AlphabetProgressResultCardProps = {
  cardWidth: number
  delta?: AlphabetProgressDelta
  letter: AlphabetLetter
}

function AlphabetProgressResultCard({ cardWidth, delta, letter }: AlphabetProgressResultCardProps) {
  const count = Math.min(ALPHABET_MASTER_COUNT, delta?.afterCount ?? 0)
  const isMastered = count >= ALPHABET_MASTER_COUNT
  const share = (count / ALPHABET_MASTER_COUNT) * 100
  const [filling] = useState(() => new Animated.Value(0))

  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar fills again when its goal changes
  useEffect(() => {
    filling.setValue(still ? 1 : 0)
    if (still) return
    const animation = Animated.timing(filling, {
      toValue: 1,
      delay: BARS_START_MS,
      duration: BARS_FILL_MS,
      useNativeDriver: false,
    })
    animation.start()
    return () => animation.stop()
  }, [filling, share])

  return (
    <View style={[cardStyles.card, { width: cardWidth }]} testID={`alphabet-result-card-${letter.character}`}>
      <AlphabetCell letter={letter} isMastered={isMastered}>
        <Animated.View
          style={[
            cardStyles.fill,
            {
              width: filling.interpolate({ inputRange: [0, 1], outputRange: ['0%', `${share}%`] }),
              backgroundColor: isMastered ? progressColors.mastered : progressColors.learning,
            },
          ]}
        />
      </AlphabetCell>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: semanticColors.white },
  list: { paddingHorizontal: SIDE_MARGIN, gap: 28 },
  eyebrow: { letterSpacing: 1 },
  grid: { marginTop: 12 },
  footer: {
    paddingTop: 14,
    paddingHorizontal: SIDE_MARGIN,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: semanticColors.lineStrong,
    backgroundColor: semanticColors.white,
  },
})
