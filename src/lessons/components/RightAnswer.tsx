import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { fonts, radius, spacing } from '@/ui/tokens'
import { optionLooks } from './AnswerOption'
import { rise } from './cardMotion'
import { VerdictBadge } from './VerdictBadge'

/** What would have been right, where the pieces lay that it is built from. */
export function RightAnswer({ text, romanization }: { text: string; romanization: string }) {
  const { t } = useTranslation('lessons')
  const { face, line } = optionLooks.correct
  return (
    <MovingView style={[styles.place, rise(0)]}>
      <View
        role="img"
        aria-label={`${text}, ${t('answer.correct')}`}
        style={[styles.face, { backgroundColor: face, borderColor: line }]}
        testID="right-answer"
      >
        {!!romanization && (
          <AppText variant="caption" weight="regular" color="inkSoft" center>
            {romanization}
          </AppText>
        )}
        <AppText center style={styles.text}>
          {text}
        </AppText>
      </View>
      <VerdictBadge isCorrect />
    </MovingView>
  )
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', maxWidth: '100%' },
  face: {
    minHeight: 60,
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
    paddingVertical: 4,
    borderWidth: 2,
    borderRadius: radius.lg,
  },
  text: { fontFamily: fonts.semibold, fontSize: 19, lineHeight: 27 },
})
