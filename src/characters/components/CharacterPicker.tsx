import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { LoadingSpinner } from '@/ui/LoadingSpinner'
import { LockedToast } from '@/ui/LockedToast'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useLockedToast } from '@/ui/useLockedToast'
import { CharacterCard } from '../CharacterCard'
import { useCharacter } from '../useCharacter'
import { useCharacterAccess } from '../useCharacterAccess'

const GAP = 10

/** Everybody a learner can study with, and who may be chosen already. */
export function CharacterPicker({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation(['auth', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const { width } = useAppWindow()
  const { selectedCharacterKey, setCharacter } = useCharacter()
  const { characterAccess, isLoading } = useCharacterAccess()
  const { showLockedToast, ...toast } = useLockedToast()
  const cardWidth = (width - 2 * spacing.screen - GAP) / 2

  const choose = (key: string, isLocked: boolean) => {
    if (isLocked) {
      showLockedToast(t('auth:koreanCharacter.lockedToast.message'))
      return
    }
    setCharacter(key)
    onClose()
  }

  return (
    <View style={[styles.page, { paddingTop: top }]} testID="character-picker">
      <View style={styles.header}>
        <AppText variant="heading" accessibilityRole="header" style={styles.title}>
          {t('auth:koreanCharacter.title')}
        </AppText>
        <IconButton icon={CloseIcon} label={t('common:buttons.close')} onPress={onClose} />
      </View>
      {isLoading && characterAccess.length === 0 ? (
        <View style={styles.waiting}>
          <LoadingSpinner />
        </View>
      ) : (
        <ScrollView
          accessibilityRole="radiogroup"
          contentContainerStyle={[styles.grid, { paddingBottom: bottom + spacing.xl }]}
        >
          {characterAccess.map((character) => (
            <CharacterCard
              key={character.id}
              character={character}
              width={cardWidth}
              isLocked={character.isLocked}
              isSelected={character.key === selectedCharacterKey}
              onPress={() => choose(character.key, character.isLocked)}
            />
          ))}
        </ScrollView>
      )}
      <LockedToast {...toast} t={t} topOffset={Math.max(top, 12)} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.screen,
    paddingRight: spacing.sm,
    paddingVertical: spacing.md,
  },
  title: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.xs,
  },
})
