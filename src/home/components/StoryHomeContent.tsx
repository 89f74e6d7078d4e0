import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { EmptyState } from '@/ui/EmptyState'
import { ClapperboardIcon } from '@/ui/icons'
import { ringRoom, spacing } from '@/ui/tokens'
import {
  getThemeProgress,
  getThemeStatus,
  type PublishedStory,
  type StoryTheme,
} from '../model/publishedStory'
import { selectStoryHomeThemes } from '../model/storyShelves'
import { HeroCard, RecommendedCard } from './StoryCards'

type Props = {
  story: PublishedStory | null
  userLevel: string | null
  onStoryPress: (theme: StoryTheme) => void
}

function SectionHeading({ label }: { label: string }) {
  return (
    <AppText variant="heading" weight="bold" color="white" accessibilityRole="header" style={styles.heading}>
      {label}
    </AppText>
  )
}

/** The drama that the learner is in or begins next, and all dramas on their shelves. */
export function StoryHomeContent({ story, userLevel, onStoryPress }: Props) {
  const { t } = useTranslation('course')
  const { inProgressTheme, shelves } = useMemo(
    () => selectStoryHomeThemes(story, userLevel),
    [story, userLevel],
  )
  if (!inProgressTheme) {
    return (
      <EmptyState
        dark
        icon={ClapperboardIcon}
        title={t('story.emptyTitle')}
        text={t('story.emptyDescription')}
        testID="story-empty"
      />
    )
  }
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <View style={styles.top}>
        {getThemeStatus(inProgressTheme) !== 'cleared' && (
          <SectionHeading
            label={t(getThemeProgress(inProgressTheme) > 0 ? 'story.inProgressSection' : 'story.upNextBadge')}
          />
        )}
        <HeroCard theme={inProgressTheme} onPress={() => onStoryPress(inProgressTheme)} />
      </View>
      {shelves.map(({ id, themes }) => (
        <View key={id} testID={`story-shelf-${id}`}>
          <SectionHeading label={t(`story.shelves.${id}`)} />
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={ringRoom.row}
            contentContainerStyle={styles.shelf}
          >
            {themes.map((theme) => (
              <RecommendedCard key={theme.dramaId} theme={theme} onPress={() => onStoryPress(theme)} />
            ))}
          </ScrollView>
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: spacing.sm, paddingTop: spacing.xs, paddingBottom: spacing.xl },
  top: { marginBottom: spacing.screen },
  heading: { marginHorizontal: spacing.screen, marginBottom: spacing.md },
  shelf: { ...ringRoom.content, gap: spacing.md, paddingHorizontal: spacing.screen },
})
