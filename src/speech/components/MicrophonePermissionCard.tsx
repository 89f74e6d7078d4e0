import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { device } from '@/platform/device'
import { links } from '@/platform/links'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing, touchTarget } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { MicrophoneIcon, SettingsIcon } from './icons'

const ACCENTS = { request: '#3B82F6', denied: '#F59E0B' }

/** Asks for the microphone, or shows where it can be allowed. Covers what it stands in. */
export function MicrophonePermissionCard({
  variant,
  isInPage = false,
  onAllow,
  onClose,
}: {
  /** "denied": only the settings help. */
  variant: 'request' | 'denied'
  /** It takes the place of a part of a white page, where a dark ground would be a bar. */
  isInPage?: boolean
  onAllow: () => void
  onClose: () => void
}) {
  const { t } = useTranslation('lessons')
  const isRequest = variant === 'request'
  const accent = ACCENTS[variant]
  // A browser can't open its settings from here; it is asked again.
  const opensSettings = !isRequest && device.os !== 'web'
  const action = isRequest ? 'allow' : opensSettings ? 'openSettings' : null
  const layer = useRef<ViewInstance>(null)
  useModalFocus(layer, onClose)
  useSystemBack(onClose)
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={t(`speech.permission.${variant}Title`)}
      style={[styles.scrim, isInPage && styles.inPage]}
      testID="pronunciation-permission-card"
    >
      <View style={styles.card}>
        <View style={[styles.icon, { backgroundColor: `${accent}20` }]}>
          <MicrophoneIcon size={30} color={accent} />
        </View>
        <AppText variant="heading" center>
          {t(`speech.permission.${variant}Title`)}
        </AppText>
        <AppText color="inkSoft" center>
          {t(`speech.permission.${variant}Text`)}
        </AppText>
        <PressableScale
          accessibilityLabel={t(action ? `speech.permission.${action}` : 'speech.tryAgain')}
          onPress={opensSettings ? () => void links.openSettings() : onAllow}
          style={[styles.button, { backgroundColor: accent }]}
          testID="btn-pronunciation-permission"
        >
          {opensSettings && <SettingsIcon size={18} color={semanticColors.white} />}
          <AppText weight="semibold" color="white">
            {t(action ? `speech.permission.${action}` : 'speech.tryAgain')}
          </AppText>
        </PressableScale>
        <PressableScale
          accessibilityLabel={t(isRequest ? 'speech.permission.notNow' : 'speech.permission.close')}
          onPress={onClose}
          style={[styles.button, styles.second]}
          testID="btn-pronunciation-permission-close"
        >
          <AppText weight="semibold" color="inkSoft">
            {t(isRequest ? 'speech.permission.notNow' : 'speech.permission.close')}
          </AppText>
        </PressableScale>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  scrim: {
    ...StyleSheet.absoluteFill,
    zIndex: 30,
    outlineWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  inPage: { backgroundColor: semanticColors.white },
  card: {
    width: '100%',
    maxWidth: 340,
    gap: spacing.md,
    padding: spacing.xl,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  icon: {
    alignSelf: 'center',
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
  },
  button: {
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radius.md,
  },
  second: { backgroundColor: semanticColors.disabled },
})
