import flame from '@assets/flame.png'
import { useTranslation } from 'react-i18next'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { getCharacterDisplayDescription } from '@/characters/getCharacterDisplayDescription'
import type { Character } from '@/core/records/character'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { easing, play } from '@/ui/keyframes'
import { MovingView, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

const SIZE = 180

const appear = play({ 0: { opacity: 0, animationTimingFunction: easing.quadOut }, 300: { opacity: 1 } })
const arrive = play(
  {
    0: { transform: [{ scale: 0.6 }], animationTimingFunction: easing.springy },
    560: { transform: [{ scale: 1 }] },
  },
  120,
)

/** Introduces the character whom the streak has just unlocked. */
export function NewTutorModal({ character, onClose }: { character: Character | null; onClose: () => void }) {
  const { t } = useTranslation('course')
  if (!character) return null
  const { key, koreanName, romanName, age, thumbnailBackgroundColor } = character
  const description = getCharacterDisplayDescription(character)
  return (
    <AppModal visible onRequestClose={onClose} testID="streak-new-tutor">
      <MovingView style={[styles.ground, appear]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={[t('streakShare.newTutor'), koreanName, t('streakShare.tapToContinue')].join(
            ', ',
          )}
          onPress={onClose}
          style={styles.page}
        >
          <AppText variant="title" color="point" center>
            {t('streakShare.newTutor')}
          </AppText>
          <MovingView style={!still && arrive}>
            {getCharacterAvatarAsset(key) ? (
              <CharacterPicture
                characterKey={key}
                size={SIZE}
                shape="box"
                backgroundColor={thumbnailBackgroundColor}
                style={styles.frame}
              />
            ) : (
              <Image source={flame} style={[styles.frame, styles.flame]} />
            )}
          </MovingView>
          <View style={styles.facts}>
            <AppText variant="display" center>
              {koreanName}
            </AppText>
            <AppText color="inkSoft" center>
              {romanName}
            </AppText>
            {age && age > 0 ? (
              <AppText color="inkSoft" center>
                {age}
              </AppText>
            ) : null}
          </View>
          {description ? (
            <AppText center style={styles.description}>
              {description}
            </AppText>
          ) : null}
          <AppText variant="label" color="inkFaint" center style={styles.hint}>
            {t('streakShare.tapToContinue')}
          </AppText>
        </Pressable>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: semanticColors.white },
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.xxl,
  },
  frame: { borderRadius: radius.sheet },
  flame: { width: SIZE, height: SIZE },
  facts: { gap: 2 },
  description: { maxWidth: 300 },
  hint: { position: 'absolute', bottom: 48, left: 0, right: 0 },
})
