import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button } from './Button'
import { EmptyState } from './EmptyState'
import { useFailure } from './failure'
import { IconButton } from './IconButton'
import { BackIcon } from './icons'
import { LoadingOverlay } from './LoadingOverlay'
import { semanticColors } from './semanticColors'
import { spacing } from './tokens'
import { useRetryOnReconnect } from './useRetryOnReconnect'

interface WaitingPageProps {
  /** Says so and offers `onRetry`, in place of the moving dots. */
  hasFailed?: boolean
  onRetry?: () => void
  /** Left out only where the tab bar or the screen's own header stays in view. */
  onBack?: () => void
  /** Stands under the dots. */
  label?: string
  dark?: boolean
  /** Leaves what lies beneath in view, for a sheet on its way. */
  isSheer?: boolean
  testID?: string
}

/** Stands in for a screen whose data is on its way or can't be had. The way back is there all the time. */
export function WaitingPage({
  hasFailed = false,
  onRetry,
  onBack,
  label,
  dark = false,
  isSheer = false,
  testID = 'waiting-page',
}: WaitingPageProps) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const failure = useFailure()
  useRetryOnReconnect(hasFailed, onRetry)
  return (
    <View style={[styles.page, dark && styles.dark, isSheer && styles.sheer]} testID={testID}>
      {onBack && (
        <IconButton
          icon={BackIcon}
          label={t('buttons.back')}
          color={dark ? semanticColors.white : semanticColors.ink}
          ground={isSheer ? semanticColors.ink : undefined}
          onPress={onBack}
          style={[styles.back, { marginTop: top + spacing.xs }]}
          testID={`${testID}-back`}
        />
      )}
      <View style={styles.body} aria-live="polite">
        {hasFailed ? (
          <EmptyState {...failure} title={t('waiting.failed')} dark={dark}>
            {onRetry && <Button title={t('waiting.retry')} onPress={onRetry} testID={`${testID}-retry`} />}
          </EmptyState>
        ) : (
          <LoadingOverlay backdropOpacity={0} label={label} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  dark: { backgroundColor: semanticColors.night },
  sheer: { backgroundColor: 'rgba(45, 31, 31, 0.42)' },
  back: { marginLeft: spacing.sm },
  body: { flex: 1 },
})
