import { useQuery } from '@tanstack/react-query'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { messageOf } from '@/core/messageOf'
import { useAppStore } from '@/core/useAppStore'
import { coerceScreenTypeItemsParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { PlayIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { DevPage } from '../components/DevPage'
import { useWayBack } from '../hooks/useWayBack'
import {
  buildCardTypeLessonParams,
  type CardTypeMatch,
  findScenesWithCardType,
} from '../services/cardTypeScan'

function SceneRow({ match: { item, lesson }, onPress }: { match: CardTypeMatch; onPress: () => void }) {
  const count = lesson.data.cards.length
  return (
    <PressableScale onPress={onPress} style={styles.row} testID="card-type-scene">
      <View style={styles.texts}>
        <AppText weight="semibold">{item.title || 'Untitled'}</AppText>
        <AppText variant="caption" color="inkSoft">
          {`#${item.displayOrder} · ${count} matching ${count === 1 ? 'card' : 'cards'}`}
        </AppText>
      </View>
      <PlayIcon size={28} color={semanticColors.point} />
    </PressableScale>
  )
}

/** The first scenes that have cards of one type; a press plays those cards alone. */
export function ScreenTypeItemsScreen() {
  const { navigation, route } = useLegacyRoute('ScreenTypeItems', coerceScreenTypeItemsParams)
  const { screenType, name } = route.params
  const goBack = useWayBack('/(tabs)/story/screen-types')
  const userId = useAppStore((store) => store.userProfile?.id)
  const scan = useQuery({
    queryKey: ['card-type-scan', screenType, userId],
    queryFn: () => findScenesWithCardType(screenType, userId),
    gcTime: 0,
    retry: false,
    networkMode: 'always',
    refetchOnWindowFocus: false,
  })
  const { data: sections = [], isFetching } = scan
  const isLoading = scan.isPending || (scan.isError && isFetching)
  const total = sections.reduce((sum, { data }) => sum + data.length, 0)
  const load = () => void scan.refetch()

  return (
    <DevPage
      title={name}
      aside={isLoading ? '' : `${total} items`}
      onBack={goBack}
      testID="screen-card-type-items"
    >
      {isLoading ? (
        <WaitingPage />
      ) : scan.isError ? (
        <View style={styles.failure}>
          <AppText color="pointDeep" center>
            {messageOf(scan.error, 'Unknown error')}
          </AppText>
          <Button title="Retry" onPress={load} />
        </View>
      ) : (
        <ScrollView
          contentContainerStyle={styles.list}
          refreshControl={<RefreshControl refreshing={isFetching} onRefresh={load} />}
        >
          {total === 0 && (
            <EmptyState
              title="No matching items"
              text={`No simulation card item contains screen type: ${screenType}`}
            />
          )}
          {sections.map(({ courseId, title, emoji, data }) => (
            <View key={courseId} style={styles.section}>
              <View style={styles.course}>
                <AppText variant="label" weight="semibold" style={styles.texts}>
                  {emoji ? `${emoji} ${title}` : title}
                </AppText>
                <AppText variant="caption" style={styles.pill}>
                  {data.length}
                </AppText>
              </View>
              {data.map((match) => (
                <SceneRow
                  key={match.item.id}
                  match={match}
                  onPress={() => navigation.navigate('LessonContent', buildCardTypeLessonParams(match))}
                />
              ))}
            </View>
          ))}
        </ScrollView>
      )}
    </DevPage>
  )
}

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', gap: spacing.lg, padding: spacing.xxl },
  list: { flexGrow: 1, gap: spacing.xl, padding: spacing.screen },
  section: { gap: spacing.sm },
  course: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pill: {
    paddingHorizontal: spacing.sm,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  row: {
    ...outline,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
  },
  texts: { flex: 1 },
})
