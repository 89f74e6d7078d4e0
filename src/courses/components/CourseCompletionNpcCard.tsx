import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { resolveSelectedCharacterWithFallback } from '@/characters/characterAccess'
import {
  getCharacterReactionImageAsset,
  getCharacterReactionSoundAsset,
} from '@/characters/characterReactionAssets'
import { useCharacter } from '@/characters/useCharacter'
import { replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

export type CourseCompletionNpcCardProps = {
  characterKeyOverride?: string
  fallbackKoreanName?: string
  fallbackRomanName?: string
  variant: 'default' | 'voca'
  /** Only a lesson without any was perfect. */
  hasMistakes: boolean
}

const PICTURE = 48

/** The learner's character is proud, and says so. */
export function CourseCompletionNpcCard({
  characterKeyOverride,
  fallbackKoreanName = '도민',
  fallbackRomanName = 'Vezid',
  variant,
  hasMistakes,
}: CourseCompletionNpcCardProps) {
  const { t } = useTranslation(['course', 'lessons'])
  const { characters, selectedCharacterKey } = useCharacter()
  const character = characterKeyOverride
    ? characters.find(({ key }) => key === characterKeyOverride)
    : resolveSelectedCharacterWithFallback({
        characters,
        selectedCharacterKey,
        loggerContext: 'CourseCompletionNpcCard',
      })
  const characterKey = characterKeyOverride ?? character?.key ?? 'do_min'
  const player = useAudioPlayer()
  useEffect(() => {
    let isCurrent = true
    void replaceAndPlayAudioPlayer({
      player,
      source: getCharacterReactionSoundAsset({
        characterKey,
        assetKey: hasMistakes ? 'correct' : 'complete',
      }),
      loggerContext: 'CourseCompletionNpcCard',
      loggerData: { characterKey },
      shouldContinue: () => isCurrent,
    })
    return () => {
      isCurrent = false
    }
  }, [player, characterKey, hasMistakes])

  const isDark = variant === 'default'
  const name = `${character?.koreanName ?? fallbackKoreanName} ${character?.romanName ?? fallbackRomanName}`
  return (
    <View style={[styles.card, isDark ? styles.dark : styles.light]}>
      <View style={styles.picture}>
        <Image
          source={getCharacterReactionImageAsset({ characterKey, assetKey: 'complete' })}
          contentFit="contain"
          style={styles.image}
        />
      </View>
      <View style={styles.texts}>
        <AppText variant="caption" color={isDark ? 'lineStrong' : 'inkSoft'}>
          {name}
        </AppText>
        <AppText weight="semibold" color={isDark ? 'white' : 'ink'}>
          {hasMistakes ? t('lessons:npcReactions.labels.correct.ko') : '완벽해!'}
        </AppText>
        <AppText variant="label" color={isDark ? 'lineStrong' : 'inkSoft'}>
          {t(hasMistakes ? 'lessons:npcReactions.labels.correct.native' : 'completion.perfect')}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.xl,
    borderWidth: 1.5,
  },
  dark: { backgroundColor: 'rgba(255, 255, 255, 0.12)', borderColor: 'rgba(255, 255, 255, 0.16)' },
  light: { backgroundColor: semanticColors.white, borderColor: '#FFD6DE' },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.pointSoft,
    overflow: 'hidden',
  },
  image: { width: PICTURE - 4, height: PICTURE - 4 },
  texts: { flex: 1 },
})
