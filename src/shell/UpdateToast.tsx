import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { updates } from '@/platform/updates'
import { AppText } from '@/ui/AppText'
import { radius, spacing } from '@/ui/tokens'

/** From the start on. What isn't there by then is applied at the next one, and interrupts nobody. */
const LIMIT_MS = 20_000

/** Applies a newer script at launch, behind a toast that takes every touch. */
export function UpdateToast() {
  return updates.enabled ? <EnabledUpdateToast /> : null
}

function EnabledUpdateToast() {
  const { t } = useTranslation('common')
  const { isUpdateAvailable, isDownloading, isUpdatePending } = updates.useState()
  const [given, setGiven] = useState(false)
  const asked = useRef({ fetch: false, restart: false })
  const blocking = !given && (isDownloading || isUpdatePending)

  useEffect(() => {
    updates
      .check()
      .catch((error: unknown) => LoggerService.warn('UpdateToast', 'Error checking for updates', { error }))
  }, [])

  useEffect(() => {
    if (!isUpdateAvailable || isDownloading || isUpdatePending || asked.current.fetch) return
    asked.current.fetch = true
    updates
      .fetch()
      .catch((error: unknown) => LoggerService.warn('UpdateToast', 'Error downloading update', { error }))
  }, [isUpdateAvailable, isDownloading, isUpdatePending])

  useEffect(() => {
    if (!isUpdatePending || given || asked.current.restart) return
    asked.current.restart = true
    LoggerService.info('UpdateToast', 'Applying update')
    updates.restart().catch((error: unknown) => {
      LoggerService.error('UpdateToast', 'Error applying update', error)
      setGiven(true)
    })
  }, [isUpdatePending, given])

  useEffect(() => {
    const timer = setTimeout(() => setGiven(true), LIMIT_MS)
    return () => clearTimeout(timer)
  }, [])

  if (!blocking) return null
  return (
    <View style={styles.cover} accessibilityLiveRegion="polite" testID="update-toast">
      <View style={styles.pill}>
        <ActivityIndicator color="#FFFFFF" size="small" />
        <AppText variant="label" color="white">
          {t('otaUpdate.downloading')}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  pill: {
    flexDirection: 'row',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md,
    borderRadius: radius.full,
    backgroundColor: 'rgba(0, 0, 0, 0.85)',
  },
})
