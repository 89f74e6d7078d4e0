import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { type AppIcon, icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { LessonResumeSectionStatus } from '../model/resumeSteps'

export const STEP_CIRCLE = 56

const CheckIcon = icon(Check)
const GROUNDS = { active: semanticColors.point, completed: '#EEEEEE', locked: '#E5E7EB' }

interface ResumeStepProps {
  status: LessonResumeSectionStatus
  icon: AppIcon
  title: string
  /** What stands under the title: "Start", "Resume", "Done". */
  note: string
  onPress: () => void
  testID: string
}

export function ResumeStep({ status, icon: Icon, title, note, onPress, testID }: ResumeStepProps) {
  const isActive = status === 'active'
  return (
    <View style={styles.place}>
      <PressableScale
        accessibilityLabel={note ? `${title}, ${note}` : title}
        disabled={status === 'locked'}
        onPress={onPress}
        style={styles.step}
        testID={testID}
      >
        <View style={[styles.circle, { backgroundColor: GROUNDS[status] }]}>
          <Icon size={24} color={isActive ? semanticColors.white : '#9299A5'} strokeWidth={2.2} />
          {status === 'completed' && (
            <View style={styles.check}>
              <CheckIcon size={11} color={semanticColors.white} strokeWidth={4} />
            </View>
          )}
        </View>
        <AppText
          variant="label"
          weight="semibold"
          center
          numberOfLines={2}
          maxFontSizeMultiplier={1.1}
          style={styles.title}
        >
          {title}
        </AppText>
        <View style={[styles.note, isActive && styles.pill]}>
          <AppText
            variant="caption"
            weight="semibold"
            color={isActive ? 'white' : 'inkSoft'}
            numberOfLines={1}
          >
            {note}
          </AppText>
        </View>
      </PressableScale>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1, maxWidth: 132 },
  step: { alignItems: 'center', gap: spacing.xs },
  circle: {
    width: STEP_CIRCLE,
    height: STEP_CIRCLE,
    marginBottom: spacing.xs,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
  },
  check: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 22,
    height: 22,
    borderWidth: 2,
    borderColor: semanticColors.white,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#13B978',
  },
  title: { fontSize: 13 },
  note: { height: 26, justifyContent: 'center', paddingHorizontal: spacing.md, borderRadius: radius.full },
  pill: { backgroundColor: semanticColors.point },
})
