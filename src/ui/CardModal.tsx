import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppModal } from '@/platform/modal'
import { CardPlace } from './CardPlace'
import { fadeIn } from './entrances'
import { MovingView } from './moving'
import { semanticColors } from './semanticColors'
import { radius, shadow, spacing } from './tokens'
import { useKeyboardOffset } from './useKeyboardOffset'

interface CardModalProps {
  visible: boolean
  /** What a screen reader calls it. */
  label: string
  /** The system's back; without it that does nothing. */
  onBack?: () => void
  /** A touch beside the card. */
  onBackdrop?: () => void
  /** The children draw their own card. */
  bare?: boolean
  children: ReactNode
  testID?: string
}

/** A card in the middle of the dimmed app, above the keyboard. */
export function CardModal({ visible, label, onBack, testID, ...content }: CardModalProps) {
  return (
    <AppModal visible={visible} label={label} onRequestClose={() => onBack?.()} testID={testID}>
      <Dimmed {...content} />
    </AppModal>
  )
}

function Dimmed({ onBackdrop, bare, children }: Pick<CardModalProps, 'onBackdrop' | 'bare' | 'children'>) {
  const keyboard = useKeyboardOffset()
  return (
    <MovingView style={[styles.cover, fadeIn]}>
      <CardPlace style={{ padding: spacing.xl, paddingBottom: keyboard + spacing.xl }}>
        {onBackdrop && (
          <Pressable accessible={false} tabIndex={-1} onPress={onBackdrop} style={StyleSheet.absoluteFill} />
        )}
        {bare ? children : <View style={styles.card}>{children}</View>}
      </CardPlace>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  cover: { flex: 1, backgroundColor: 'rgba(45, 31, 31, 0.5)' },
  card: {
    width: '100%',
    maxWidth: 420,
    padding: spacing.xl,
    gap: spacing.md,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
})
