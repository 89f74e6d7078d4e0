import flame from '@assets/flame.png'
import greyFlame from '@assets/flame-gray.png'
import Lock from 'lucide-react-native/icons/lock'
import { useTranslation } from 'react-i18next'
import { Animated, Image, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useBottomSheetModalAnimation } from '@/ui/useBottomSheetModalAnimation'

const LockIcon = icon(Lock)
const PICTURE = { width: 180, height: 220 }

export interface MilestoneCharacterPreview {
  dayNum: number
  /** An earlier, longer streak or a grant may have unlocked the character already. */
  isLocked: boolean
  characterKey: string
  koreanName?: string
  romanName?: string
  age?: number
  description?: string
}

function StreakPill({ streak, isReached }: { streak: number; isReached: boolean }) {
  return (
    <View style={[styles.pill, isReached && styles.goalPill]}>
      <Image source={isReached ? flame : greyFlame} style={styles.flame} />
      <AppText weight="bold" color={isReached ? 'point' : 'inkSoft'}>
        {streak}
      </AppText>
    </View>
  )
}

/** Who waits on a later day of the streak, and how long it still takes. */
export function MilestonePreviewSheet({
  preview,
  streak,
  onClose,
}: {
  preview: MilestoneCharacterPreview | null
  streak: number
  onClose: () => void
}) {
  return (
    <AppModal visible={preview !== null} onRequestClose={onClose} testID="streak-milestone-preview">
      {preview && <PreviewContent preview={preview} streak={streak} onClose={onClose} />}
    </AppModal>
  )
}

function PreviewContent({
  preview: { characterKey, koreanName, romanName, age, description, dayNum, isLocked },
  streak,
  onClose,
}: {
  preview: MilestoneCharacterPreview
  streak: number
  onClose: () => void
}) {
  const { t } = useTranslation(['course', 'common'])
  const { bottom } = useSafeAreaInsets()
  const { translateY } = useBottomSheetModalAnimation(true)
  const daysLeft = isLocked ? dayNum - streak : 0
  const facts = [romanName, age && age > 0 ? age : undefined].filter(Boolean).join(' · ')
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('streakShare.confirm', 'Confirm')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <Animated.View
        style={[styles.sheet, { paddingBottom: bottom + spacing.lg, transform: [{ translateY }] }]}
      >
        <IconButton
          icon={CloseIcon}
          label={t('common:common.close')}
          onPress={onClose}
          style={styles.close}
        />
        <View>
          {getCharacterAvatarAsset(characterKey) ? (
            <CharacterPicture
              characterKey={characterKey}
              size={PICTURE.width}
              height={PICTURE.height}
              shape="box"
              style={styles.picture}
            />
          ) : (
            <Image source={flame} resizeMode="contain" style={[PICTURE, styles.picture]} />
          )}
          {daysLeft > 0 && (
            <View style={styles.lock}>
              <LockIcon size={18} color="white" strokeWidth={2.6} />
            </View>
          )}
        </View>
        <View style={styles.name}>
          <AppText variant="title" center>
            {koreanName}
          </AppText>
          {facts !== '' && <AppText color="inkSoft">{facts}</AppText>}
        </View>
        {description ? (
          <AppText variant="label" weight="regular" color="inkSoft" center>
            {description}
          </AppText>
        ) : null}
        {daysLeft > 0 && (
          <View style={styles.way}>
            <StreakPill streak={streak} isReached={false} />
            <AppText variant="heading" color="inkFaint">
              ›
            </AppText>
            <StreakPill streak={dayNum} isReached />
          </View>
        )}
        <AppText weight="semibold" center>
          {daysLeft > 0
            ? t('streakShare.moreDaysToUnlock', { count: daysLeft })
            : t('streakShare.unlocked', 'Unlocked!')}
        </AppText>
        <Button
          kind="dark"
          title={t('streakShare.confirm', 'Confirm')}
          onPress={onClose}
          style={styles.confirm}
        />
      </Animated.View>
    </>
  )
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 17, 18, 0.6)' },
  sheet: {
    marginTop: 'auto',
    paddingTop: spacing.xxl,
    paddingHorizontal: spacing.xl,
    gap: spacing.md,
    alignItems: 'center',
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  close: { position: 'absolute', top: spacing.sm, right: spacing.sm },
  picture: { borderRadius: radius.xl },
  lock: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 3,
    borderColor: semanticColors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.ink,
  },
  name: { alignItems: 'center', marginTop: spacing.sm },
  way: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: spacing.md,
    paddingRight: spacing.lg,
    paddingVertical: 6,
    borderRadius: radius.full,
    backgroundColor: semanticColors.surface,
  },
  goalPill: { backgroundColor: semanticColors.pointSoft },
  flame: { width: 24, height: 24 },
  confirm: { alignSelf: 'stretch', marginTop: spacing.sm },
})
