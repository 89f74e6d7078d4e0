import flame from '@assets/flame.png'
import { useMemo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import type { Character } from '@/core/records/character'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { getMilestonesInWindow } from '../model/characterMilestones'
import { getMilestoneDays, type StreakMilestoneDay } from '../services/shareStreak'
import { AnimatedCheckCircle, AnimatedMilestoneCircle, CheckMark } from './TodayMarks'

const AVATAR = 42
const CIRCLE = 32
const RING = 2.5
const DELAY_MS = 700

interface MilestoneRowProps {
  streak: number
  skippedDays?: readonly string[]
  characters: readonly Character[]
  /** A character that a later day unlocks was pressed. */
  onPreview: (character: Character, dayNum: number) => void
}

/** Seven days of the streak, with the characters that wait on them. */
export function MilestoneRow({ streak, skippedDays, characters, onPreview }: MilestoneRowProps) {
  const cells = useMemo(() => {
    const days = getMilestoneDays(streak, undefined, skippedDays)
    const milestones = getMilestonesInWindow(characters, days[0]?.dayNum ?? 0)
    return days.map((day) => {
      const milestone = milestones.find(({ streakDay }) => streakDay === day.dayNum)
      return { day, character: characters.find(({ key }) => key === milestone?.characterKey) }
    })
  }, [streak, skippedDays, characters])

  return (
    <View style={styles.row}>
      {cells.map(({ day, character }) => (
        <View key={day.dayNum} style={styles.column}>
          <AppText variant="label" weight="semibold" color={day.isActive ? 'point' : 'inkFaint'}>
            {day.weekday}
          </AppText>
          <View style={styles.mark}>
            {character ? (
              <MilestoneCell
                day={day}
                character={character}
                onPress={() => onPreview(character, day.dayNum)}
              />
            ) : (
              <PlainCell day={day} />
            )}
          </View>
        </View>
      ))}
    </View>
  )
}

function PlainCell({ day: { isToday, isActive } }: { day: StreakMilestoneDay }) {
  if (isToday) return <AnimatedCheckCircle size={CIRCLE} delayMs={DELAY_MS} />
  return (
    <View style={[styles.circle, isActive && styles.active]}>
      {isActive && <CheckMark size={CIRCLE * 0.53} />}
    </View>
  )
}

function MilestoneCell({
  day: { dayNum, isActive, isToday },
  character,
  onPress,
}: {
  day: StreakMilestoneDay
  character: Character
  onPress: () => void
}) {
  const picture = (
    <AnimatedMilestoneCircle size={AVATAR} isToday={isToday} delayMs={DELAY_MS}>
      <View style={[styles.avatar, isActive && styles.activeRing]}>
        {getCharacterAvatarAsset(character.key) ? (
          <CharacterPicture
            characterKey={character.key}
            size={AVATAR - 2 * RING}
            backgroundColor={character.thumbnailBackgroundColor}
          />
        ) : (
          <Image source={flame} style={styles.flame} />
        )}
      </View>
    </AnimatedMilestoneCircle>
  )
  if (isActive) return picture
  return (
    <PressableScale
      accessibilityLabel={`${character.koreanName ?? character.key}, ${dayNum}`}
      hitSlop={{ top: 24, bottom: 8, left: 4, right: 4 }}
      onPress={onPress}
      testID={`streak-milestone-${dayNum}`}
    >
      {picture}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  column: { flex: 1, alignItems: 'center', gap: 6 },
  mark: { height: AVATAR, justifyContent: 'center' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.line,
  },
  active: { backgroundColor: semanticColors.point },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderWidth: RING,
    borderRadius: AVATAR / 2,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.white,
    overflow: 'hidden',
  },
  activeRing: { borderColor: semanticColors.point },
  flame: { width: AVATAR - 2 * RING, height: AVATAR - 2 * RING },
})
