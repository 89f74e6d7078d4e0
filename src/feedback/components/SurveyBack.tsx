import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'

const ChevronLeftIcon = icon(ChevronLeft)

export function SurveyBack({
  label,
  onPress,
  testID,
}: {
  label: string
  onPress: () => void
  testID: string
}) {
  return (
    <PressableScale onPress={onPress} style={styles.back} testID={testID}>
      <ChevronLeftIcon size={20} color={semanticColors.inkSoft} />
      <AppText variant="label" color="inkSoft">
        {label}
      </AppText>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  back: {
    alignSelf: 'flex-start',
    minHeight: touchTarget,
    marginLeft: -6,
    marginBottom: -spacing.sm,
    paddingRight: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
  },
})
