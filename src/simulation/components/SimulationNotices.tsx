import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { useFailure } from '@/ui/failure'
import type { AppIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useRetryOnReconnect } from '@/ui/useRetryOnReconnect'
import { useTimeout } from '../hooks/useTimeout'
import type { SimulationTrouble } from '../model/layoutGate'
import { NoVideoIcon } from './runIcons'

/** A wait that is over sooner is not worth a spinner. */
const SPINNER_DELAY_MS = 600

/** A spinner over the last picture. */
export function SimulationWaiting({ label }: { label?: string }) {
  const { t } = useTranslation('common')
  const [isShown, setShown] = useState(false)
  useTimeout(true, SPINNER_DELAY_MS, () => setShown(true))
  if (!isShown) return null
  return (
    <View style={styles.veil} testID="simulation-waiting">
      <ActivityIndicator
        size="large"
        color={semanticColors.white}
        aria-label={label ?? t('common.loading')}
      />
      {label && <AppText color="white">{label}</AppText>}
    </View>
  )
}

type TroubleProps = {
  trouble: SimulationTrouble
  detail?: string | null
  /** Stands above the buttons. */
  children?: ReactNode
  onRetry: () => void
  onClose: () => void
}

/** Says why the run doesn't go on, and offers both ways from here. */
export function SimulationTroubleView({ trouble, detail, children, onRetry, onClose }: TroubleProps) {
  const { t } = useTranslation('video')
  const failure = useFailure()
  useRetryOnReconnect(true, onRetry)
  return (
    <View role="alert" style={styles.cover} testID="simulation-trouble">
      <EmptyState
        dark
        icon={NoVideoIcon}
        title={t(`simulation.run.${trouble}`)}
        text={detail || failure.text}
      >
        <View style={styles.buttons}>
          {children}
          <Button title={t('simulation.run.retry')} onPress={onRetry} testID="btn-simulation-retry" />
          <Button
            kind="secondary"
            title={t('common:buttons.close')}
            onPress={onClose}
            testID="btn-simulation-leave"
          />
        </View>
      </EmptyState>
    </View>
  )
}

/** A line between the two buttons at the top, about something that the run does without. */
export function SimulationNotice({ icon: Icon, text }: { icon: AppIcon; text: string }) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.noticeRow, { top: top + spacing.lg }]}>
      <View role="status" style={styles.notice} testID="simulation-notice">
        <Icon size={16} color={semanticColors.white} />
        <AppText variant="caption" color="white" style={styles.shrinks}>
          {text}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.lg,
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
    pointerEvents: 'none',
  },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 17, 18, 0.9)' },
  buttons: { gap: spacing.sm },
  noticeRow: {
    position: 'absolute',
    left: 72,
    right: 72,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  notice: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderRadius: radius.lg,
    backgroundColor: 'rgba(20, 17, 18, 0.72)',
  },
  shrinks: { flexShrink: 1 },
})
