import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { startVibration } from '@/platform/vibration'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'
import { MUTED, pulse, RAISED, slideDown } from './look'
import { RoundCallButton } from './RoundCallButton'

type Props = { characterKey: string; characterName: string; onAccept: () => void; onDismiss: () => void }

const PATTERN = [0, 400, 800, 400, 800]
const ring = pulse(1200, 1.4, 0.55)

/** Rings over the top of a room for as long as it is drawn. */
export function FakeIncomingCallBanner({ characterKey, characterName, onAccept, onDismiss }: Props) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  useEffect(() => startVibration(PATTERN), [])
  // It comes and goes over the header's buttons.
  useTouchShield()
  return (
    <MovingView
      role="alert"
      style={[styles.card, { top: top + spacing.sm }, slideDown]}
      testID="fake-incoming-call-banner"
    >
      <View>
        <MovingView style={[ring, styles.ring]} />
        <CharacterPicture characterKey={characterKey} size={56} />
      </View>
      <View style={styles.texts}>
        <AppText variant="caption" numberOfLines={1} style={styles.label}>
          {t('chat.call.fakeCall.label')}
        </AppText>
        <AppText variant="heading" color="white" numberOfLines={1}>
          {withKoreanName(characterName)}
        </AppText>
      </View>
      <RoundCallButton
        kind="decline"
        size={46}
        label={t('chat.call.fakeCall.decline')}
        onPress={onDismiss}
        testID="fake-call-banner-decline"
      />
      <RoundCallButton
        kind="accept"
        size={46}
        label={t('chat.call.fakeCall.accept')}
        onPress={onAccept}
        testID="fake-call-banner-accept"
      />
    </MovingView>
  )
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: spacing.sm,
    right: spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: spacing.md,
    borderRadius: radius.sheet,
    backgroundColor: RAISED,
    ...shadow.raised,
  },
  ring: { backgroundColor: semanticColors.greenSuccess },
  texts: { flex: 1 },
  label: { color: MUTED },
})
