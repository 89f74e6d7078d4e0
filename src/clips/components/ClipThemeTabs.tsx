import Bookmark from 'lucide-react-native/icons/bookmark'
import Check from 'lucide-react-native/icons/check'
import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import Plane from 'lucide-react-native/icons/plane'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { inLowerCase } from '@/core/i18n'
import { AppText } from '@/ui/AppText'
import { type AppIcon, BookIcon, ChevronDownIcon, ClapperboardIcon, icon, MessageIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'
import {
  CATEGORIES,
  type CategoryId,
  type ContentType,
  getCategoryLabel,
  resolveLocale,
} from '../model/categories'
import { clipColors } from './clipLook'

const CheckIcon = icon(Check)
const ICONS = {
  all: icon(LayoutGrid),
  kdrama: ClapperboardIcon,
  daily_life: MessageIcon,
  topik: BookIcon,
  travel: icon(Plane),
}
const small = { size: 14, color: semanticColors.white }

type ClipThemeTabsProps = {
  selectedFilter: CategoryId | null
  onSelect: (topic: CategoryId | null) => void
  onBookmarksPress: () => void
  contentType?: ContentType
}

/** The chosen topic, and under it the menu of all topics and the bookmarks. */
export function ClipThemeTabs({
  selectedFilter,
  onSelect,
  onBookmarksPress,
  contentType = 'video',
}: ClipThemeTabsProps) {
  const { t, i18n } = useTranslation('common')
  const [isOpen, setOpen] = useState(false)
  useTouchShield(isOpen)
  const locale = resolveLocale(i18n.language)
  const topics = CATEGORIES.filter(({ appliesTo }) => appliesTo.includes(contentType)).map(({ id }) => id)
  const closing = (choose: () => void) => () => {
    setOpen(false)
    choose()
  }
  return (
    <>
      <PressableScale
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.trigger}
        testID="clip-filter-trigger"
      >
        <TopicPill topic={selectedFilter} />
      </PressableScale>
      {isOpen && (
        <View style={styles.menu} testID="clip-filter-menu">
          <SystemBack onBack={() => setOpen(false)} />
          {[null, ...topics].map((id) => (
            <FilterOption
              key={id}
              icon={ICONS[id ?? 'all']}
              label={id ? getCategoryLabel(id, locale) : t('clip.filter.all')}
              isTicked={id === selectedFilter}
              onPress={closing(() => onSelect(id))}
            />
          ))}
          <View style={styles.separator} />
          <FilterOption
            icon={icon(Bookmark)}
            label={t('clip.menu.bookmarks')}
            onPress={closing(onBookmarksPress)}
          />
        </View>
      )}
    </>
  )
}

export function TopicPill({ topic }: { topic: CategoryId | null }) {
  const { t, i18n } = useTranslation('common')
  const Icon = ICONS[topic ?? 'all']
  const label = topic ? getCategoryLabel(topic, resolveLocale(i18n.language)) : t('clip.filter.topic')
  return (
    <View style={styles.pill}>
      <Icon {...small} />
      <AppText variant="label" weight="semibold" color="white">
        {inLowerCase(label)}
      </AppText>
      <ChevronDownIcon {...small} />
    </View>
  )
}

type FilterOptionProps = { icon: AppIcon; label: string; isTicked?: boolean; onPress: () => void }

function FilterOption({ icon: Icon, label, isTicked, onPress }: FilterOptionProps) {
  return (
    <PressableScale
      aria-pressed={isTicked}
      onPress={onPress}
      style={styles.option}
      testID={`clip-filter-option-${label.toLowerCase().replace(/\s+/g, '-')}`}
    >
      <Icon {...small} />
      <AppText variant="label" color="white" style={styles.label}>
        {label}
      </AppText>
      {isTicked && <CheckIcon {...small} />}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  trigger: { borderRadius: radius.full },
  pill: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    backgroundColor: clipColors.glass,
  },
  menu: {
    minWidth: 158,
    marginTop: spacing.xs,
    paddingVertical: spacing.xs,
    borderRadius: radius.lg,
    backgroundColor: '#111827',
  },
  option: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  label: { flexGrow: 1 },
  separator: { height: 1, marginHorizontal: spacing.md, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
})
