import { useRef } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { useTouchShield } from '@/ui/useTouchShield'
import type { OpenDialog } from './dialogQueue'
import { cancelKey } from './types'

/** The dialog of a browser: buttons side by side when there are two short ones that fit, else in a column. */
export function DialogCard({ dialog }: { dialog: OpenDialog }) {
  const card = useRef<ViewInstance>(null)
  const { buttons, answer } = dialog
  // A message without a title stands in its place.
  const [title, text] = dialog.title ? [dialog.title, dialog.text] : [dialog.text]
  const left = cancelKey(buttons)

  useModalFocus(card, left === undefined ? undefined : () => answer(left))
  useSystemBack(() => left !== undefined && answer(left))
  useTouchShield()

  const row = buttons.length === 2 && buttons.every((button) => button.label.length <= 12)
  return (
    <View style={styles.cover}>
      <View
        ref={card}
        role="alertdialog"
        aria-modal
        aria-label={title}
        style={styles.card}
        testID="confirm-dialog"
      >
        <AppText variant="heading" center>
          {title}
        </AppText>
        {text ? (
          <AppText variant="label" weight="regular" color="inkSoft" center style={styles.text}>
            {text}
          </AppText>
        ) : null}
        <View style={[styles.buttons, row && styles.row]}>
          {buttons.map((button) => (
            <Button
              key={button.key}
              title={button.label}
              kind={
                button.style === 'cancel'
                  ? 'secondary'
                  : button.style === 'destructive'
                    ? 'danger'
                    : 'primary'
              }
              onPress={() => answer(button.key)}
              style={row && styles.half}
              testID={`confirm-dialog-${button.key}`}
            />
          ))}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 10000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(45, 31, 31, 0.45)',
  },
  card: {
    width: '100%',
    maxWidth: 340,
    padding: spacing.xl,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  text: { marginTop: spacing.sm },
  buttons: { marginTop: spacing.xl, gap: spacing.md },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { flexGrow: 1, flexBasis: '40%', minWidth: 'max-content' as '100%' },
})
