import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { type AppIcon, icon, MessageIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { SurveyChoice } from './SurveyChoice'

const CheckIcon = icon(Check)

type SurveyRowsProps = {
  question: string
  options: string[]
  /** One for each row. Without them the rows have radio marks. */
  icons?: AppIcon[]
  chosen: number | null
  onChoose: (index: number) => void
  /** The index follows it. */
  testIDPrefix: string
}

export function SurveyRows({ question, options, icons, chosen, onChoose, testIDPrefix }: SurveyRowsProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={question} style={styles.rows}>
      {options.map((option, index) => {
        const selected = index === chosen
        const Icon = icons && (icons[index] ?? MessageIcon)
        return (
          <SurveyChoice
            key={index}
            selected={selected}
            onPress={() => onChoose(index)}
            style={styles.row}
            testID={`${testIDPrefix}-${index}`}
          >
            {Icon ? (
              <View style={[styles.circle, selected && styles.selectedCircle]}>
                <Icon size={18} color={selected ? semanticColors.pointDeep : semanticColors.inkSoft} />
              </View>
            ) : (
              <View style={[styles.mark, styles.radio, selected && styles.selectedRadio]} />
            )}
            <AppText variant="label" style={styles.text}>
              {option}
            </AppText>
            {Icon && (
              <View style={[styles.mark, styles.badge, !selected && styles.unseen]}>
                <CheckIcon size={13} color={semanticColors.white} strokeWidth={3.5} />
              </View>
            )}
          </SurveyChoice>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  row: {
    minHeight: 50,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
  },
  circle: {
    width: 34,
    height: 34,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.surface,
  },
  selectedCircle: { backgroundColor: semanticColors.white },
  text: { flex: 1 },
  mark: { width: 20, height: 20, borderRadius: radius.full },
  radio: { borderWidth: 2, borderColor: semanticColors.lineStrong, backgroundColor: semanticColors.white },
  selectedRadio: { borderWidth: 6, borderColor: semanticColors.point },
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: semanticColors.point },
  unseen: { opacity: 0 },
})
