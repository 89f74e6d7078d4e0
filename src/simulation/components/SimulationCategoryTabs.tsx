import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import type { SimulationCategory } from '../model/libraryLists'

type Props = {
  categories: SimulationCategory[]
  selectedCategoryId: string | null
  onCategoryChange: (category: SimulationCategory) => void
}

export function SimulationCategoryTabs({ categories, selectedCategoryId, onCategoryChange }: Props) {
  if (categories.length === 0) return null
  return (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {categories.map((category) => {
        const isSelected = category.id === selectedCategoryId
        return (
          <Pressable
            key={category.id}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => onCategoryChange(category)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            {category.emoji ? <AppText style={!isSelected && styles.faded}>{category.emoji}</AppText> : null}
            <AppText variant="label" weight="semibold" color={isSelected ? 'ink' : 'inkFaint'}>
              {getTranslated(category.name, category.name_i18n)}
            </AppText>
          </Pressable>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: semanticColors.line },
  tabs: { gap: spacing.screen, paddingHorizontal: spacing.screen },
  tab: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: semanticColors.ink },
  faded: { opacity: 0.5 },
})
