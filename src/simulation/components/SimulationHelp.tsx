import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

/** For whoever sets up the backend: what a simulation needs there. Learners never see it. */
export function SimulationHelp({ videoId }: { videoId: string }) {
  const lines = [
    `Video ID: ${videoId}`,
    'Please ensure:',
    '• Table `video_simulations` exists and contains this scenario',
    '• Seed data is loaded for the video ID above',
    `• Storage bucket \`video-simulations\` contains ${videoId}/main.mp4 for legacy playback`,
    `• New playback assets exist at ${videoId}/main_silent.mp4 and ${videoId}/main_audio.m4a`,
  ]
  return (
    <View style={styles.card} testID="simulation-help">
      {lines.map((line) => (
        <AppText key={line} variant="caption" weight="regular" color="lineStrong">
          {line}
        </AppText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    maxWidth: 360,
    gap: spacing.xs,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.nightSurface,
  },
})
