import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { ClockColor } from '@/ui/ClockColor'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { CORAL, MUTED, PhoneOffIcon, pulse, RAISED } from '../components/look'
import { RoundCallButton } from '../components/RoundCallButton'
import { useRinging } from '../hooks/useRinging'

const AVATAR = 88
const ring = pulse(1300, 1.18, 0.5)

/** The phone rings. */
export function FakeIncomingCall() {
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const { isFlat } = useAppWindow()
  const { callerName, characterKey, isFocused, accept, decline } = useRinging()
  const answers = [
    { kind: 'decline', label: t('chat.call.incoming.decline'), icon: PhoneOffIcon, onPress: decline },
    { kind: 'accept', label: t('chat.call.incoming.accept'), onPress: accept },
  ] as const
  return (
    <View
      style={[
        styles.page,
        { paddingTop: top + (isFlat ? 0 : 56), paddingBottom: bottom + (isFlat ? 0 : 60) },
      ]}
      testID="screen-fake-incoming-call"
    >
      {isFocused && <ClockColor color="light" />}
      <View style={styles.caller}>
        <View style={styles.frame}>
          <MovingView style={[ring, styles.ring]} />
          {getCharacterAvatarAsset(characterKey) ? (
            <CharacterPicture characterKey={characterKey} size={AVATAR} />
          ) : (
            <View style={styles.initial}>
              <AppText variant="display" color="white">
                {[...callerName][0]?.toUpperCase()}
              </AppText>
            </View>
          )}
        </View>
        <AppText role="heading" variant="display" color="white" numberOfLines={1}>
          {withKoreanName(callerName)}
        </AppText>
        <AppText style={styles.muted}>{t('chat.call.fakeCall.label')}</AppText>
      </View>
      <View style={styles.answers}>
        {answers.map((answer) => (
          <View key={answer.kind} style={styles.answer}>
            <RoundCallButton {...answer} size={78} testID={`fake-incoming-${answer.kind}`} />
            <Pressable aria-hidden tabIndex={-1} onPress={answer.onPress} style={styles.label}>
              <AppText variant="label" color="white">
                {answer.label}
              </AppText>
            </Pressable>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'space-between',
    paddingHorizontal: spacing.screen,
    backgroundColor: semanticColors.night,
  },
  caller: { alignItems: 'center' },
  frame: { padding: 4, marginVertical: spacing.xl },
  ring: { backgroundColor: CORAL },
  initial: {
    width: AVATAR,
    height: AVATAR,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: RAISED,
  },
  muted: { color: MUTED },
  answers: { flexDirection: 'row' },
  answer: { flex: 1, alignItems: 'center' },
  /** A finger that lands on the word means the button. */
  label: { padding: spacing.md },
})
