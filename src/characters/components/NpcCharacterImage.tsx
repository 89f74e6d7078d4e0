import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { NpcReactionType } from '@/core/records/character'
import { useLatestRef } from '@/core/useLatestRef'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { MovingView, still } from '@/ui/moving'
import { radius, shadow, spacing } from '@/ui/tokens'
import { CharacterPicture } from '../CharacterPicture'
import { getCharacterReactionImageAsset, REACTION_ASSET_KEYS } from '../characterReactionAssets'
import { ACCENT_COLORS, ACCENT_HEX } from '../reactionLooks'
import { ReactionParticles } from './ReactionParticles'
import { arriving, PICTURE_LIMIT_MS, swaying, turning, visits } from './reactionMotion'

const SIZES: Partial<Record<NpcReactionType, number>> = { combo_5: 120, combo_10: 140, completion: 140 }
const WITH_PARTICLES: readonly NpcReactionType[] = ['combo_3', 'combo_5', 'combo_10', 'completion']
const STRIP_HEIGHT = 50

export interface NpcCharacterImageProps {
  type: NpcReactionType
  characterKey: string
  comboCount: number
  showLabels: boolean
  persistVisible: boolean
  isStrip: boolean
  /** The character can be seen. */
  onShown: () => void
}

/** One reaction from coming to going. A new event is a new instance. */
export function NpcCharacterImage({
  type,
  characterKey,
  comboCount,
  showLabels,
  persistVisible,
  isStrip,
  onShown,
}: NpcCharacterImageProps) {
  const { t } = useTranslation('lessons')
  const [picture, setPicture] = useState<'loading' | 'shown' | 'missing'>('loading')
  const tellShown = useLatestRef(onShown)
  const isShown = picture !== 'loading'

  useEffect(() => {
    const limit = setTimeout(
      () => setPicture((held) => (held === 'loading' ? 'missing' : held)),
      PICTURE_LIMIT_MS,
    )
    return () => clearTimeout(limit)
  }, [])

  useEffect(() => {
    if (isShown) tellShown.current()
  }, [isShown, tellShown])

  const size = isStrip ? STRIP_HEIGHT : (SIZES[type] ?? 100)
  const accent = ACCENT_HEX[ACCENT_COLORS[type]]
  const presence = still ? undefined : persistVisible ? arriving : visits[type]
  return (
    <MovingView
      accessibilityLiveRegion="polite"
      style={[
        isStrip ? [styles.strip, { borderColor: accent }] : styles.person,
        isShown ? presence : styles.unseen,
      ]}
    >
      <View style={{ width: size, height: size }}>
        {type === 'combo_10' && (
          <View
            style={[
              styles.glow,
              { borderRadius: size, boxShadow: `0 0 ${size * 0.4}px ${size * 0.22}px ${accent}` },
            ]}
          />
        )}
        {isShown && !still && !isStrip && WITH_PARTICLES.includes(type) && <ReactionParticles size={size} />}
        <MovingView style={isShown && !still && type === 'completion' && turning}>
          <MovingView style={!still && swaying}>
            {picture === 'missing' && <CharacterPicture characterKey={characterKey} size={size} />}
            <Image
              source={getCharacterReactionImageAsset({
                characterKey,
                assetKey: REACTION_ASSET_KEYS[type].picture,
              })}
              accessible={false}
              contentFit="contain"
              onLoad={() => setPicture('shown')}
              onError={() => setPicture('missing')}
              style={picture === 'missing' ? styles.waiting : { width: size, height: size }}
            />
          </MovingView>
        </MovingView>
        {comboCount >= 3 && (
          <View style={[styles.combo, isStrip && styles.stripCombo, { backgroundColor: accent }]}>
            <AppText variant="caption" weight="bold" color={type === 'combo_10' ? 'ink' : 'white'}>
              ×{comboCount}
            </AppText>
          </View>
        )}
      </View>
      {showLabels && (
        <View style={isStrip ? styles.stripLabels : [styles.labels, { borderColor: accent }]}>
          <AppText variant={isStrip ? 'label' : 'heading'} weight="bold" center>
            {t(`npcReactions.labels.${type}.ko`)}
          </AppText>
          <AppText variant={isStrip ? 'caption' : 'label'} color="inkSoft" center>
            {t(`npcReactions.labels.${type}.native`)}
          </AppText>
        </View>
      )}
    </MovingView>
  )
}

const styles = StyleSheet.create({
  unseen: { opacity: 0 },
  person: { alignItems: 'center', maxWidth: '84%' },
  strip: {
    alignSelf: 'stretch',
    minHeight: STRIP_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: spacing.md,
    borderRadius: radius.lg,
    borderWidth: 2,
    backgroundColor: 'white',
    ...shadow.card,
  },
  stripLabels: { flex: 1, alignSelf: 'center' },
  stripCombo: { top: 8, right: -26 },
  glow: { ...StyleSheet.absoluteFill, margin: '28%', opacity: 0.55 },
  waiting: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  combo: {
    position: 'absolute',
    top: -6,
    right: -18,
    minWidth: 36,
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.full,
    borderWidth: 2,
    borderColor: 'white',
  },
  labels: {
    minWidth: 148,
    marginTop: -8,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.xl,
    borderWidth: 2,
    backgroundColor: 'white',
    ...shadow.raised,
  },
})
