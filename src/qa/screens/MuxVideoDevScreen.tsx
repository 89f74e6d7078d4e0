import { ScrollView, StyleSheet, View } from 'react-native'
import { FilmView } from '@/platform/film'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { DevPage } from '../components/DevPage'
import { useVideoTest } from '../hooks/useVideoTest'
import { useWayBack } from '../hooks/useWayBack'
import { progressText, redactPlaybackToken } from '../model/playbackSource'

const ASPECT = 9 / 16
const MOST_HEIGHT = 560
const NOTICE =
  'The player takes an HLS stream: a public film at the stream address, as {PLAYBACK_ID}.m3u8. A signed playback ID is exchanged for its address through the edge function mux-playback-token.'

/** One signed film, with the player's state in words. */
export function MuxVideoDevScreen() {
  const goBack = useWayBack('/(tabs)/me')
  const test = useVideoTest()
  const { status, isPlaying, currentTime, duration } = test.player
  const width = Math.min(useAppWindow().width - 2 * spacing.screen, MOST_HEIGHT * ASPECT)
  const lines = {
    Player: 'FilmView',
    Status: status === 'ready' ? 'readyToPlay' : status,
    Playback: isPlaying ? 'playing' : 'paused',
    'Last event': test.lastEvent,
    Progress: progressText(currentTime, duration),
    Access: test.access,
    'Video ID': test.videoId,
    Title: test.title,
    'Playback ID': test.playbackId ?? 'explicit-url',
    'Playback URL': redactPlaybackToken(test.url),
  }
  return (
    <DevPage title="Mux Video Dev" onBack={goBack} testID="screen-mux-video-dev">
      <ScrollView contentContainerStyle={styles.column}>
        <AppText variant="label" color="inkSoft">
          Tests native playback of a streamed film.
        </AppText>
        <FilmView film={test.film} controls style={[styles.frame, { width, height: width / ASPECT }]} />
        <View style={styles.buttons}>
          <Button
            title={isPlaying ? 'Pause' : 'Play'}
            onPress={test.toggle}
            style={styles.button}
            testID="btn-mux-dev-play-toggle"
          />
          <Button
            title="Restart"
            kind="secondary"
            onPress={test.restart}
            style={styles.button}
            testID="btn-mux-dev-restart"
          />
        </View>
        <View>
          <AppText variant="heading">Status</AppText>
          {Object.entries(lines).map(([name, value]) => (
            <AppText key={name} variant="label" weight="regular" selectable>
              {`${name}: ${value}`}
            </AppText>
          ))}
        </View>
        <AppText variant="caption" color="inkSoft" style={styles.notice}>
          {NOTICE}
        </AppText>
      </ScrollView>
    </DevPage>
  )
}

const styles = StyleSheet.create({
  column: { gap: spacing.lg, paddingHorizontal: spacing.screen, paddingBottom: spacing.xl },
  frame: {
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: semanticColors.night,
  },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
  notice: { padding: spacing.md, borderRadius: radius.md, backgroundColor: semanticColors.yellowSoft },
})
