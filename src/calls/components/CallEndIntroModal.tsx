import picture from '@assets/images/call-notification.webp'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterGround } from '@/characters/characterAvatarAssets'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { Image } from '@/ui/Image'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { dimmedLayer, fadeIn, HANG_UP, PhoneIcon, whiteCard } from './look'

type Props = { visible: boolean; characterKey: string; characterName: string; onDismiss: () => void }

/** The picture, and the screen of the phone in it, in its own pixels. */
const PICTURE = { width: 1020, height: 600 }
const SCREEN = { left: 349, top: 58, width: 278, corner: 26 }

/** The ringing phone, with whoever has just called on its screen. */
function RingingPhone({ characterKey, width }: { characterKey: string; width: number }) {
  const scale = width / PICTURE.width
  const size = SCREEN.width * scale
  const place = { left: SCREEN.left * scale, top: SCREEN.top * scale, width: size }
  return (
    <View style={[styles.picture, { height: PICTURE.height * scale }]}>
      <Image source={picture} style={StyleSheet.absoluteFill} />
      <View
        style={[
          styles.screen,
          place,
          { borderRadius: SCREEN.corner * scale, backgroundColor: getCharacterGround(characterKey) },
        ]}
      >
        <CharacterPicture characterKey={characterKey} shape="box" size={size} height={size * 2} />
        <View style={[styles.buttons, { top: -size * 0.42 }]}>
          <View style={[styles.button, styles.decline]}>
            <PhoneIcon size={12} color={semanticColors.white} fill={semanticColors.white} />
          </View>
          <View style={styles.button}>
            <PhoneIcon size={12} color={semanticColors.white} fill={semanticColors.white} />
          </View>
        </View>
      </View>
    </View>
  )
}

/** After a call, when no other is booked. Every way out of it leads to the booking. */
export function CallEndIntroModal({ visible, characterKey, characterName: name, onDismiss }: Props) {
  const { t } = useTranslation('common')
  const width = Math.min(340, useAppWindow().width - 2 * spacing.xl)
  return (
    <AppModal visible={visible} onRequestClose={onDismiss} testID="call-end-intro">
      <MovingView style={[dimmedLayer, fadeIn]}>
        <Pressable aria-hidden tabIndex={-1} onPress={onDismiss} style={StyleSheet.absoluteFill} />
        <View style={[styles.card, { width }]}>
          <RingingPhone characterKey={characterKey} width={width} />
          <View style={styles.body}>
            <AppText role="heading" variant="heading" center>
              {t('chat.call.endIntro.title', { name })}
            </AppText>
            <AppText variant="label" weight="regular" color="inkSoft" center>
              {t('chat.call.endIntro.body', { name })}
            </AppText>
            <Button
              title={t('chat.call.endIntro.cta')}
              onPress={onDismiss}
              style={styles.action}
              testID="call-end-intro-cta"
            />
          </View>
        </View>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  card: { ...whiteCard, overflow: 'hidden' },
  picture: { overflow: 'hidden' },
  screen: {
    position: 'absolute',
    height: '100%',
    overflow: 'hidden',
    transformOrigin: 'top',
    transform: [{ rotate: '-5deg' }],
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { padding: 7, borderRadius: radius.full, backgroundColor: semanticColors.greenSuccess },
  decline: { backgroundColor: HANG_UP, transform: [{ rotate: '135deg' }] },
  body: { gap: spacing.xs, padding: spacing.xl },
  action: { marginTop: spacing.lg },
})
