import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterAvatar } from '@/characters/CharacterAvatar'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { getTranslated } from '@/core/contentTranslation'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { LearningStatusTopBar } from '@/ui/LearningStatusTopBar'
import { LevelSelectModal } from '@/ui/LevelSelectModal'
import { semanticColors } from '@/ui/semanticColors'
import { ringRoom, spacing, touchTarget } from '@/ui/tokens'
import { useLevelPicker } from '@/ui/useLevelPicker'
import type { CourseOverviewModel, CourseOverviewVariant } from '../hooks/useCourseOverviewScreenModel'
import { leaveCourseScreen } from '../services/leaveCourseScreen'

type Props = Pick<
  CourseOverviewModel,
  'character' | 'categories' | 'selectedCategoryId' | 'handleCategoryChange'
> & {
  navigation: LegacyNavigation
  variant: CourseOverviewVariant
  hideBackButton: boolean
}

/** Level and streak, or the way back, above the tabs of the categories. */
export function CourseOverviewLayoutHeader(props: Props) {
  const { navigation, character, categories, selectedCategoryId, handleCategoryChange } = props
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const isHome = props.variant === 'course-home'
  return (
    <>
      {isHome && <StatusRow onStreakPress={() => navigation.navigate('StreakDetailScreen')} />}
      {!isHome && !props.hideBackButton && (
        <View style={[styles.backRow, { paddingTop: top + spacing.sm }]}>
          <IconButton
            icon={BackIcon}
            label={t('buttons.back')}
            onPress={() => leaveCourseScreen(navigation)}
            testID="btn-course-back"
          />
          <CharacterPicture characterKey={character.key} size={30} />
          <AppText variant="heading" numberOfLines={1} style={styles.name}>
            {withKoreanName(character.romanName)}
          </AppText>
        </View>
      )}
      <View style={styles.bar}>
        {isHome && (
          <View style={styles.avatar}>
            <CharacterAvatar />
            <View style={styles.divider} />
          </View>
        )}
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={ringRoom.row}
          contentContainerStyle={ringRoom.content}
        >
          <View role={categories.length > 0 ? 'tablist' : undefined} style={styles.tabs}>
            {categories.map(({ id, emoji, name, name_i18n }) => {
              const isSelected = id === selectedCategoryId
              return (
                <Pressable
                  key={id}
                  role="tab"
                  aria-selected={isSelected}
                  onPress={() => handleCategoryChange(id)}
                  style={({ pressed }) => [
                    styles.tab,
                    isSelected && styles.selected,
                    pressed && styles.pressed,
                  ]}
                  testID={`course-category-${id}`}
                >
                  <AppText
                    variant="label"
                    weight={isSelected ? 'semibold' : 'regular'}
                    color={isSelected ? 'ink' : 'inkFaint'}
                  >
                    {[emoji, getTranslated(name, name_i18n)].filter(Boolean).join(' ')}
                  </AppText>
                </Pressable>
              )
            })}
          </View>
        </ScrollView>
      </View>
    </>
  )
}

function StatusRow({ onStreakPress }: { onStreakPress: () => void }) {
  const { topBar, levelModal } = useLevelPicker()
  const { streakData, refreshStreakData } = useStreak(useResolvedAuthUserId())
  useFocusEffect(useCallback(() => void refreshStreakData({ force: false }), [refreshStreakData]))
  return (
    <>
      <LearningStatusTopBar
        {...topBar}
        currentStreak={streakData?.currentStreak}
        onStreakPress={onStreakPress}
      />
      <LevelSelectModal {...levelModal} />
    </>
  )
}

const styles = StyleSheet.create({
  backRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.sm },
  name: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderBottomWidth: 1,
    borderColor: semanticColors.line,
  },
  avatar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.lg,
    paddingBottom: spacing.sm,
  },
  divider: { width: 1, height: 20, backgroundColor: semanticColors.lineStrong },
  tabs: { flexDirection: 'row', height: touchTarget, gap: spacing.lg, paddingHorizontal: spacing.screen },
  tab: { minWidth: touchTarget, justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  selected: { borderColor: semanticColors.ink },
  pressed: { opacity: 0.6 },
})
