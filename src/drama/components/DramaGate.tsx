import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { useFailure } from '@/ui/failure'
import { Image } from '@/ui/Image'
import { ClapperboardIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { semanticColors } from '@/ui/semanticColors'
import { motion, spacing } from '@/ui/tokens'
import { useRetryOnReconnect } from '@/ui/useRetryOnReconnect'
import { DramaBackButton } from './DramaPlayerControls'
import { dramaColors, level } from './look'

type GateProps = { onBack: () => void; children: ReactNode; isSheer?: boolean; testID: string }

function Gate({ onBack, children, isSheer, testID }: GateProps) {
  const { t } = useTranslation('common')
  return (
    <View style={[styles.gate, isSheer && styles.sheer]} testID={testID}>
      {children}
      <DramaBackButton label={t('buttons.back')} onPress={onBack} testID="drama-back" />
    </View>
  )
}

export function WaitingDots() {
  const { t } = useTranslation('common')
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('common.loading')}>
      <LoadingDots color={semanticColors.white} dotSize={10} />
    </View>
  )
}

/** The wait before an episode, as its title card; `isSheer` leaves the last frame in view. */
export function DramaWaitingView({
  title,
  subtitle,
  imageUrl,
  ...gate
}: Omit<GateProps, 'children' | 'testID'> & { title?: string; subtitle?: string; imageUrl?: string | null }) {
  return (
    <Gate {...gate} testID="drama-loading">
      {!!imageUrl && (
        <Image source={imageUrl} blurRadius={12} transition={motion.fade} style={styles.picture} />
      )}
      <View style={styles.middle}>
        {!!subtitle && (
          <AppText variant="label" color="lineStrong" center>
            {subtitle}
          </AppText>
        )}
        {!!title && (
          <AppText variant="title" color="white" center style={styles.title}>
            {title}
          </AppText>
        )}
        <WaitingDots />
      </View>
    </Gate>
  )
}

/** `isLasting`: the episode itself is at fault; else it may be the connection. `isSlow`: it may still come. */
export function DramaErrorView({
  onBack,
  onRetry,
  isLasting,
  isSlow,
  testID,
}: {
  onBack: () => void
  onRetry?: () => void
  isLasting: boolean
  isSlow?: boolean
  testID: string
}) {
  const { t } = useTranslation(['common', 'video'])
  const title = isLasting ? 'drama.unavailable' : isSlow ? 'video:simulation.run.slow' : 'drama.loadFailed'
  const failure = useFailure()
  useRetryOnReconnect(!isLasting, onRetry)
  return (
    <Gate onBack={onBack} testID={testID}>
      <View style={styles.message} aria-live="polite">
        <EmptyState dark title={t(title)} {...(isLasting ? { icon: ClapperboardIcon } : failure)}>
          {onRetry && <Button title={t('waiting.retry')} onPress={onRetry} testID="drama-retry" />}
        </EmptyState>
      </View>
    </Gate>
  )
}

const styles = StyleSheet.create({
  gate: { ...StyleSheet.absoluteFill, zIndex: level.gate, backgroundColor: dramaColors.stage },
  sheer: { backgroundColor: dramaColors.shade },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.4 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xxl },
  title: { marginBottom: spacing.xl },
  message: { flex: 1 },
})
