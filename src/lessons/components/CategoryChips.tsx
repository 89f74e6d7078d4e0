import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing, touchTarget } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import type { LessonCategory } from '../hooks/useLessonCategories'

type CategoryChipsProps = {
  categories: readonly LessonCategory[]
  /** Null for all. */
  selectedId: string | null
  onSelect: (id: string | null) => void
}

/** Filters a list by category. */
export function CategoryChips({ categories, selectedId, onSelect }: CategoryChipsProps) {
  const { t } = useTranslation('lessons')
  const chips = [
    { id: null, label: t('list.all') },
    ...categories.map(({ id, name, name_i18n }) => ({ id, label: getTranslated(name, name_i18n) })),
  ]
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.row}
    >
      {chips.map(({ id, label }) => {
        const isSelected = id === selectedId
        return (
          <Pressable
            key={id ?? 'all'}
            role="radio"
            aria-checked={isSelected}
            aria-label={label}
            hitSlop={4}
            onPress={() => !isSelected && onSelect(id)}
            style={({ pressed }) => [styles.chip, isSelected && styles.selected, pressed && styles.pressed]}
            testID={`lesson-category-${id ?? 'all'}`}
          >
            <AppText variant="label" color={isSelected ? 'white' : 'ink'}>
              {label}
            </AppText>
          </Pressable>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  row: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingVertical: spacing.sm },
  chip: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.white,
    ...webTransition('background-color, border-color', motion.press),
  },
  selected: { borderColor: '#000000', backgroundColor: '#000000' },
  pressed: { opacity: 0.7 },
})
