import illustration from '@assets/images/story-choice-intro.webp'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, PanResponder, Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { CardPlace } from '@/ui/CardPlace'
import { Image } from '@/ui/Image'
import { ChevronRightIcon } from '@/ui/icons'
import { isWithoutPointer } from '@/ui/isWithoutPointer'
import { screenReaderPress } from '@/ui/screenReaderPress'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { Appear } from './Appear'

const KNOB = 56
const INSET = 4
const CONFIRM_THRESHOLD_RATIO = 0.85
const NUDGE = 36

const stayOpen = () => {}

function SwipeToConfirm({ label, onConfirm }: { label: string; onConfirm: () => void }) {
  const travel = useRef(0)
  const confirmed = useLatestRef(onConfirm)
  const [offset] = useState(() => new Animated.Value(0))
  const [swipe] = useState(() => {
    let isConfirming = false
    const slide = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 140, useNativeDriver: true })
    const back = () =>
      Animated.spring(offset, { toValue: 0, damping: 18, stiffness: 220, useNativeDriver: true })
    const confirm = () => {
      if (isConfirming) return
      isConfirming = true
      slide(travel.current).start(() => confirmed.current())
    }
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx }) => !isConfirming && travel.current > 0 && dx > 2,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => offset.setValue(Math.min(Math.max(0, dx), travel.current)),
      onPanResponderRelease: (_, { dx }) =>
        dx >= travel.current * CONFIRM_THRESHOLD_RATIO ? confirm() : back().start(),
      onPanResponderTerminate: () => back().start(),
    })
    /** A tap shows the way. */
    const nudge = () => isConfirming || Animated.sequence([slide(NUDGE), back()]).start()
    return { panHandlers, confirm, nudge }
  })
  return (
    <View
      {...swipe.panHandlers}
      onLayout={({ nativeEvent }) => {
        travel.current = Math.max(0, nativeEvent.layout.width - KNOB - 2 * INSET)
      }}
      style={styles.swipe}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        {...screenReaderPress(swipe.confirm)}
        onPress={(event) => (isWithoutPointer(event) ? swipe.confirm() : swipe.nudge())}
        style={styles.track}
        testID="story-choice-intro-swipe"
      >
        <AppText variant="label" weight="semibold" color="inkSoft" center selectable={false}>
          {label}
        </AppText>
        <Animated.View style={[styles.knob, { transform: [{ translateX: offset }] }]}>
          <ChevronRightIcon color={semanticColors.white} size={26} />
        </Animated.View>
      </Pressable>
    </View>
  )
}

/** Tells a newcomer, before their first choice, that it matters. */
export function StoryChoiceIntroModal({ visible, onConfirm }: { visible: boolean; onConfirm: () => void }) {
  const { t } = useTranslation('video')
  return (
    <AppModal visible={visible} onRequestClose={stayOpen} statusBarTranslucent testID="story-choice-intro">
      <Appear style={styles.backdrop}>
        <CardPlace>
          <Appear rise={24} style={styles.card}>
            <Image source={illustration} contentFit="contain" style={styles.picture} />
            <AppText variant="title" center accessibilityRole="header">
              {t('simulation.storyChoiceIntro.title')}
            </AppText>
            <AppText color="inkSoft" center>
              {t('simulation.storyChoiceIntro.body')}
            </AppText>
            <SwipeToConfirm label={t('simulation.storyChoiceIntro.cta')} onConfirm={onConfirm} />
          </Appear>
        </CardPlace>
      </Appear>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: {
    width: '100%',
    maxWidth: 360,
    gap: spacing.sm,
    padding: spacing.xl,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  picture: { height: 170, marginBottom: spacing.sm },
  // Else a browser takes the finger for its own way back. It may still scroll the card.
  swipe: { marginTop: spacing.lg, touchAction: 'pan-y' } as ViewStyle,
  track: {
    height: KNOB + 2 * INSET,
    justifyContent: 'center',
    paddingLeft: KNOB + spacing.sm,
    paddingRight: spacing.xl,
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
  },
  knob: {
    position: 'absolute',
    left: INSET,
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.ink,
  },
})
