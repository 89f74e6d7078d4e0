/*
 * Shows the expressions that were just taught, plays them again on request and starts the
 * conversation they prepare for. The outer component turns away a route that holds no conversation
 * to open. The inner one gets the items, the retry, the start and the way back from
 * `useTeachingCompletion`, and keeps only the playback settings itself. `items` is `'loading'`,
 * `'failed'` or an array, and that value decides what stands in the list. One excerpt player
 * serves all the cards and is stopped before the conversation starts.
 */
import { Redirect } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getCharacterReactionImageAsset } from '@/characters/characterReactionAssets'
import { useCharacter } from '@/characters/useCharacter'
import { useCompletionSound } from '@/courses/completionEffects'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { coerceTeachingCompletionParams } from '@/navigation/routeParamCoercion'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { BackIcon, SettingsIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { PlaybackSettingsModal } from '@/ui/PlaybackSettingsModal'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useRetryOnReconnect } from '@/ui/useRetryOnReconnect'
import { TeachingItemCard } from '../components/TeachingItemCard'
import { useExcerptPlayer } from '../hooks/useExcerptPlayer'
import { useTeachingCompletion } from '../hooks/useTeachingCompletion'
import type { TeachingCompletionItem } from '../model/teachingItems'

/**
 * One name for both the excerpt player and the completion sound, so the two are labelled alike.
 */
const CATEGORY = 'TeachingCompletionScreen'

/** Between a scene's teaching and its conversation: what was learned, to hear once more. */
export function TeachingCompletion() {
  const { navigation, route } = useLegacyRoute('TeachingCompletion', coerceTeachingCompletionParams)
  const { simulationParams } = route.params
  // After this check the value is known to be there. It is put back into `params` below so that
  // the type of the inner component, which asks for it, is met.
  if (!simulationParams?.videoId) return <Redirect href={buildHomeHref()} />
  return <TeachingCompletionScreen navigation={navigation} params={{ ...route.params, simulationParams }} />
}

function TeachingCompletionScreen({
  navigation,
  params,
}: {
  navigation: LegacyNavigation
  /**
   * Taken from the hook's own second argument, so a change in what the hook needs shows up here as
   * a type error.
   */
  params: Parameters<typeof useTeachingCompletion>[1]
}) {
  const { t } = useTranslation(['course', 'common', 'video'])
  const insets = useSafeAreaInsets()
  const { items, retry, isStarting, startConversation, goBack } = useTeachingCompletion(navigation, params)
  // The flag is true only once loading has failed; a list that is still loading or already there
  // leaves it false.
  useRetryOnReconnect(items === 'failed', retry)
  const { selectedCharacterKey } = useCharacter()
  const avatar = getCharacterReactionImageAsset({ characterKey: selectedCharacterKey, assetKey: 'complete' })
  // Held in this component only, so each new visit starts again at speed 1 with the romanized text
  // shown.
  const [settings, setSettings] = useState({ isOpen: false, speed: 1, showRoman: true })
  // The patch is merged into the held settings, since setting it alone would lose the other
  // fields. The updater form lets two changes made before a render both count.
  const change = (patch: Partial<typeof settings>) => setSettings((held) => ({ ...held, ...patch }))
  const clips = useExcerptPlayer(CATEGORY)
  useCompletionSound(CATEGORY)

  // An item without an audio address is passed over and nothing plays. The speed is read at the
  // moment of the press, so a new setting reaches the player with the next press and not in the
  // middle of a clip.
  const play = ({ id, audioUrl: uri, playbackStartTime, playbackEndTime }: TeachingCompletionItem) => {
    if (uri)
      clips.toggle({ id, uri, startTime: playbackStartTime, endTime: playbackEndTime, speed: settings.speed })
  }
  // The clip is stopped first so that it does not sound into the conversation. The promise is not
  // awaited here; the button shows the wait through `isStarting`.
  const start = () => {
    clips.stop()
    void startConversation()
  }

  return (
    <View style={[styles.screen, { paddingTop: insets.top }]} testID="screen-teaching-completion">
      <View style={styles.bar}>
        <IconButton
          icon={BackIcon}
          label={t('common:buttons.back')}
          onPress={goBack}
          testID="btn-teaching-completion-back"
        />
        <IconButton
          icon={SettingsIcon}
          label={t('common:simulation.settings')}
          onPress={() => change({ isOpen: true })}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          {avatar ? <Image source={avatar} alt="" style={styles.avatar} /> : null}
          <AppText variant="title" center accessibilityRole="header">
            {t('completion.teachingReadySubtitle')}
          </AppText>
          {Array.isArray(items) && <LearnedCount count={items.length} />}
        </View>
        {items === 'loading' && <LoadingDots />}
        {items === 'failed' && (
          <>
            <AppText variant="label" weight="regular" color="inkSoft" center>
              {t('video:recap.failed')}
            </AppText>
            <Button
              kind="secondary"
              size="small"
              title={t('video:library.tryAgain')}
              onPress={retry}
              style={styles.retry}
            />
          </>
        )}
        {Array.isArray(items) &&
          items.map((item) => (
            <TeachingItemCard
              key={item.id}
              item={item}
              isPlaying={clips.playingId === item.id}
              showRoman={settings.showRoman}
              onPlay={() => play(item)}
            />
          ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, spacing.lg) }]}>
        <Button
          title={t('completion.startConversation')}
          onPress={start}
          loading={isStarting}
          testID="btn-teaching-completion-start-conversation"
        />
      </View>
      <PlaybackSettingsModal
        visible={settings.isOpen}
        playbackSpeed={settings.speed}
        showRoman={settings.showRoman}
        onClose={() => change({ isOpen: false })}
        onSpeedChange={(speed) => change({ speed, isOpen: false })}
        onToggleRoman={() => change({ showRoman: !settings.showRoman })}
      />
    </View>
  )
}

/**
 * Sets the number in bold inside a translated sentence, wherever the language happens to place it.
 */
function LearnedCount({ count }: { count: number }) {
  const { t } = useTranslation('video')
  // Zero and one have texts of their own: 0 takes `recap.empty`, 1 takes `recap.learnedOne`, and 5
  // takes `recap.learned` with the count filled in.
  const line =
    count === 0 ? t('recap.empty') : t(count === 1 ? 'recap.learnedOne' : 'recap.learned', { count })
  // Cutting at the digits gives the words on either side. With a count of 3, a line such as "You
  // learned 3 expressions" becomes "You learned " and " expressions", and the bold 3 goes between
  // them. A line without the digits is not cut: `after` stays undefined and the whole line is
  // drawn with no number added.
  const [before, after] = line.split(String(count))
  return (
    <AppText color="inkSoft" center>
      {before}
      {after !== undefined && (
        <AppText weight="bold" color="pointDeep">
          {count}
        </AppText>
      )}
      {after}
    </AppText>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: spacing.sm, paddingBottom: 0 },
  content: { gap: spacing.md, padding: spacing.screen, paddingTop: 0 },
  head: { alignItems: 'center', gap: spacing.xs, marginBottom: spacing.md },
  avatar: {
    width: 80,
    height: 80,
    marginBottom: spacing.sm,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  retry: { alignSelf: 'center' },
  footer: { paddingHorizontal: spacing.screen, paddingTop: spacing.md },
})
