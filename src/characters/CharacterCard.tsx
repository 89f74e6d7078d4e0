import Check from 'lucide-react-native/icons/check'
import Lock from 'lucide-react-native/icons/lock'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Character } from '@/core/records/character'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { CharacterPicture } from './CharacterPicture'
import { getCharacterDisplayDescription } from './getCharacterDisplayDescription'
import { useTagLine } from './useTagLine'

const CheckIcon = icon(Check)
const LockIcon = icon(Lock)
const PICTURE_HEIGHT = 158

interface CharacterCardProps {
  character: Character
  width: number
  isSelected: boolean
  isLocked: boolean
  onPress: () => void
}

/** One character to choose: two of them stand side by side. */
export function CharacterCard({ character, width, isSelected, isLocked, onPress }: CharacterCardProps) {
  const { key, koreanName, romanName, age, tags, thumbnailBackgroundColor } = character
  const names = [koreanName, romanName].filter(Boolean).join(' ')
  const description = getCharacterDisplayDescription(character)
  const tagLine = useTagLine(tags)
  const { t } = useTranslation('course')
  const label = [names, description, isLocked && t('roadmap.locked')].filter(Boolean).join(', ')
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isSelected}
      aria-disabled={isLocked}
      onPress={onPress}
      style={[styles.card, { width }, isSelected && styles.selected]}
      testID={`option-character-${key}`}
    >
      <CharacterPicture
        characterKey={key}
        shape="box"
        size={width - 4}
        height={PICTURE_HEIGHT}
        backgroundColor={thumbnailBackgroundColor ?? semanticColors.white}
      />
      <View style={styles.texts}>
        <AppText variant="label" weight="semibold" numberOfLines={1}>
          {names}
        </AppText>
        {age !== undefined && (
          <AppText variant="caption" color="inkSoft">
            {age}
          </AppText>
        )}
        <AppText variant="caption" weight="regular" color="inkSoft">
          {description}
        </AppText>
        <AppText variant="caption" weight="regular" color="inkFaint">
          {tagLine}
        </AppText>
      </View>
      {isLocked && <View style={styles.veil} />}
      {(isSelected || isLocked) && (
        <View
          style={[
            styles.badge,
            { backgroundColor: isLocked ? semanticColors.inkSoft : semanticColors.point },
          ]}
        >
          {isLocked ? (
            <LockIcon size={14} color="white" strokeWidth={2.6} />
          ) : (
            <CheckIcon size={16} color="white" strokeWidth={3} />
          )}
        </View>
      )}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: semanticColors.line,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  selected: { borderColor: semanticColors.point },
  texts: { flexGrow: 1, paddingHorizontal: spacing.md, paddingVertical: spacing.md, gap: 2 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(238, 234, 233, 0.5)' },
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
