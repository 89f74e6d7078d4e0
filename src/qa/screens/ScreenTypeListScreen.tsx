import { ScrollView, StyleSheet, View } from 'react-native'
import type { LessonScreenType } from '@/core/records/lesson'
import { useLegacyNavigation } from '@/navigation/useLegacyRoute'
import { AppText } from '@/ui/AppText'
import { ChevronRightIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing } from '@/ui/tokens'
import { DevPage } from '../components/DevPage'
import { useWayBack } from '../hooks/useWayBack'

const SCREEN_TYPES: [screenType: LessonScreenType, name: string][] = [
  ['letter_pronunciation', 'Letter Pronunciation'],
  ['Image_pronunciation', 'Image Pronunciation'],
  ['Conversation_Practice', 'Conversation Practice'],
  ['Listen_and_correct', 'Listen and Correct'],
  ['Voice_quiz', 'Voice Quiz'],
  ['Word_quiz', 'Word Quiz'],
  ['Image_quiz', 'Image Quiz'],
  ['Conversation_quiz', 'Conversation Quiz'],
  ['Sentence_ordering', 'Sentence Ordering'],
  ['Fill_in_the_blank', 'Fill in the Blank'],
  ['Word_matching', 'Word Matching'],
  ['Character_ordering', 'Character Ordering'],
]

/** The card types that can be tried on the content of the courses. */
export function ScreenTypeListScreen() {
  const navigation = useLegacyNavigation()
  const goBack = useWayBack('/(tabs)/story')
  return (
    <DevPage title="Card Type Tester" onBack={goBack} testID="screen-card-types">
      <ScrollView contentContainerStyle={styles.list}>
        {SCREEN_TYPES.map(([screenType, name], index) => (
          <PressableScale
            key={screenType}
            onPress={() => navigation.navigate('ScreenTypeItems', { screenType, name })}
            style={styles.row}
            testID={`card-type-${screenType}`}
          >
            <AppText weight="semibold" color="inkFaint" center style={styles.position}>
              {index + 1}
            </AppText>
            <View style={styles.texts}>
              <AppText weight="semibold">{name}</AppText>
              <AppText variant="caption" color="inkSoft" style={styles.badge}>
                {screenType}
              </AppText>
            </View>
            <ChevronRightIcon size={20} color={semanticColors.inkFaint} />
          </PressableScale>
        ))}
      </ScrollView>
    </DevPage>
  )
}

const styles = StyleSheet.create({
  list: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingBottom: spacing.huge },
  row: {
    ...outline,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.lg,
  },
  position: { width: spacing.xl },
  texts: { flex: 1, alignItems: 'flex-start' },
  badge: { paddingHorizontal: spacing.sm, borderRadius: radius.sm, backgroundColor: semanticColors.surface },
})
