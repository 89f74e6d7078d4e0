import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { DIMMED, fadeIn, OWN, PhoneCallIcon, pulse } from './look'

/** Where the room's header has its call button: the second from the right. */
const ICON_TOP = 10
const ICON_RIGHT = spacing.sm + touchTarget
const ARROW = 14
const ring = pulse(900, 1.8, 0.45)

/** Points at the room's call button. A tap anywhere takes it away. */
export function PhoneCallCoachmark({ visible, onDismiss }: { visible: boolean; onDismiss: () => void }) {
  const { t } = useTranslation('common')
  const top = useSafeAreaInsets().top + ICON_TOP
  return (
    <AppModal visible={visible} onRequestClose={onDismiss} label={t('chat.call.start')}>
      <MovingView style={[styles.fill, fadeIn]}>
        <Pressable role="button" onPress={onDismiss} style={styles.cover} testID="phone-call-coachmark">
          <View style={[styles.icon, { top }]}>
            <MovingView style={[ring, styles.ring]} />
            <View>
              <PhoneCallIcon size={22} color={semanticColors.white} />
            </View>
          </View>
          <View style={[styles.bubble, { top: top + touchTarget + spacing.md }]}>
            <View style={styles.arrow} />
            <AppText variant="label" weight="semibold" color="white">
              {t('chat.call.coachmark')}
            </AppText>
          </View>
        </Pressable>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { flex: 1, backgroundColor: DIMMED },
  icon: {
    position: 'absolute',
    right: ICON_RIGHT,
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: OWN,
  },
  ring: { backgroundColor: OWN },
  bubble: {
    position: 'absolute',
    right: spacing.md,
    maxWidth: 260,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: OWN,
  },
  arrow: {
    position: 'absolute',
    top: -6,
    right: ICON_RIGHT + (touchTarget - ARROW) / 2 - spacing.md,
    width: ARROW,
    height: ARROW,
    backgroundColor: OWN,
    transform: [{ rotate: '45deg' }],
  },
})
