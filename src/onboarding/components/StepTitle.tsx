import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { Appear } from './Appear'
import { TUTOR_KEY } from './tutor'

/** The tutor asks: a face and what it says. */
export function StepTitle({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <Appear style={styles.row}>
      <CharacterPicture characterKey={TUTOR_KEY} size={64} />
      <View style={styles.bubble}>
        <AppText variant="heading" accessibilityRole="header">
          {title}
        </AppText>
        {subtitle && (
          <AppText variant="caption" weight="regular" color="inkSoft">
            {subtitle}
          </AppText>
        )}
      </View>
    </Appear>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.sm },
  bubble: {
    flex: 1,
    minHeight: 64,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.lg,
    borderTopLeftRadius: 0,
    backgroundColor: semanticColors.surface,
  },
})
