import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { NpcReactionOverlay } from '@/characters/NpcReactionOverlay'
import { ACCENT_COLORS, ACCENT_HEX } from '@/characters/reactionLooks'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { useNpcReactionState } from '@/characters/useNpcReactionState'
import type { NpcReactionType } from '@/core/records/character'
import { BackgroundCardLayout } from '@/lessons/components/BackgroundCardLayout'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing } from '@/ui/tokens'
import { usePreviewSounds } from '../hooks/usePreviewSounds'
import { useWayBack } from '../hooks/useWayBack'
import { ONE_PIXEL } from '../model/cardFixtures'

const REACTIONS: [type: NpcReactionType, label: string][] = [
  ['lesson_start', 'Start'],
  ['teaching_start', 'Teaching Start'],
  ['retry_start', 'Retry Start'],
  ['correct', 'Correct'],
  ['incorrect', 'Incorrect'],
  ['recovery', 'Recovery'],
  ['milestone_50', '50%'],
  ['combo_3', 'Combo 3'],
  ['combo_5', 'Combo 5'],
  ['combo_10', 'Combo 10+'],
  ['completion', 'Complete'],
]
const COMBO_COUNTS: Partial<Record<NpcReactionType, number>> = { combo_3: 3, combo_5: 5, combo_10: 10 }

/** Fires each of the character's reactions over a card that does nothing. */
export function NpcReactionDevScreen() {
  const onClose = useWayBack('/(tabs)/story')
  const [character] = useCharacterAccess().visibleCharacters
  const { activeReaction, triggerReaction, clearReaction } = useNpcReactionState('ko')
  usePreviewSounds(activeReaction)

  const buttons = (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.buttons}>
      {REACTIONS.map(([type, label]) => (
        <Pressable
          key={type}
          role="button"
          aria-pressed={activeReaction?.type === type}
          onPress={() => triggerReaction(type)}
          style={[styles.button, activeReaction?.type === type && styles.active]}
        >
          <View style={[styles.dot, { backgroundColor: ACCENT_HEX[ACCENT_COLORS[type]] }]} />
          <AppText variant="caption">{label}</AppText>
        </Pressable>
      ))}
    </ScrollView>
  )
  return (
    <View style={styles.page} testID="screen-npc-reaction-dev">
      <BackgroundCardLayout
        thumbnailUrl={character?.imageUrl ?? ONE_PIXEL}
        progress={50}
        onClose={onClose}
        onSettings={() => {}}
        footer={buttons}
      >
        <View style={styles.card}>
          <AppText variant="caption" color="inkSoft" center>
            Practice pronunciation
          </AppText>
          <AppText variant="display" center>
            안녕하세요
          </AppText>
          <AppText color="inkSoft" center>
            annyeonghaseyo
          </AppText>
          <AppText center>hello</AppText>
          <View style={styles.divider} />
          <Button title="Repeat" />
        </View>
      </BackgroundCardLayout>
      <NpcReactionOverlay
        activeReaction={activeReaction}
        comboCount={(activeReaction && COMBO_COUNTS[activeReaction.type]) ?? 0}
        config={{
          characterName: character?.koreanName ?? 'Da-der',
          characterKey: character?.key ?? 'do_min',
          language: 'ko',
        }}
        onReactionComplete={clearReaction}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { flex: 1, justifyContent: 'center', gap: spacing.xs, paddingHorizontal: spacing.screen },
  divider: { height: 1, marginVertical: spacing.xs, backgroundColor: semanticColors.line },
  buttons: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingVertical: spacing.md },
  button: {
    ...outline,
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
  },
  active: { borderColor: semanticColors.point, backgroundColor: semanticColors.pointSoft },
  dot: { width: spacing.sm, height: spacing.sm, borderRadius: radius.full },
})
