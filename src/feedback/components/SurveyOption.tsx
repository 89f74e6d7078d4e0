import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'
import { SurveyChoice } from './SurveyChoice'

type SurveyOptionProps = {
  testID: string
  visual: ReactNode
  title: string
  description: string
  selected: boolean
  onPress: () => void
}

/** An answer with a picture, on a dark card. */
export function SurveyOption({ visual, title, description, ...choice }: SurveyOptionProps) {
  return (
    <SurveyChoice
      {...choice}
      accessibilityLabel={title}
      style={[styles.option, choice.selected ? styles.selected : styles.resting]}
    >
      {visual}
      <View style={styles.texts}>
        <AppText weight="semibold" color="white">
          {title}
        </AppText>
        <AppText variant="caption" weight="regular" color="lineStrong">
          {description}
        </AppText>
      </View>
    </SurveyChoice>
  )
}

const styles = StyleSheet.create({
  option: { padding: spacing.md, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  resting: { borderColor: 'transparent', backgroundColor: 'rgba(255, 255, 255, 0.06)' },
  selected: { backgroundColor: 'rgba(255, 93, 93, 0.18)' },
  texts: { flex: 1, gap: 2 },
})
