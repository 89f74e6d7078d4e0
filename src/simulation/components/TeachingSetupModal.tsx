import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { expandBlanks } from '@/speech/expandBlanks'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing, touchTarget, wholeWords } from '@/ui/tokens'
import type { PictureSource } from './OpeningParts'
import { CheckIcon, ChevronLeftIcon } from './runIcons'

export type TeachingSetupExpression = { index: number; sentence: string; translation?: string }

type TeachingSetupModalProps = {
  characterName: string
  backgroundImageSource: PictureSource
  expressions: TeachingSetupExpression[]
  selectedIndexes: number[]
  onToggle: (index: number) => void
  onSelectAll: () => void
  onDeselectAll: () => void
  onMeet: () => void
  onSkip: () => void
  onBack?: () => void
}

/** The learner chooses which expressions are taught before a scene. */
export function TeachingSetupModal(props: TeachingSetupModalProps) {
  const { characterName: name, expressions, selectedIndexes, onBack } = props
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const areAllChosen = expressions.length > 0 && selectedIndexes.length === expressions.length
  return (
    <View style={[styles.page, { paddingTop: top + spacing.xs, paddingBottom: bottom + spacing.sm }]}>
      <View style={styles.bar}>
        {onBack && (
          <IconButton
            icon={ChevronLeftIcon}
            size={28}
            label={t('buttons.back')}
            onPress={onBack}
            testID="btn-teaching-setup-back"
          />
        )}
      </View>
      <View style={styles.row}>
        {props.backgroundImageSource ? (
          <View style={styles.avatar}>
            <Image source={props.backgroundImageSource} alt="" contentFit="cover" style={styles.face} />
          </View>
        ) : null}
        <AppText variant="title" accessibilityRole="header" style={styles.grows}>
          {t('simulation.teachingSetup.titleTemplate', { name })}
        </AppText>
      </View>
      <View style={[styles.row, styles.section]}>
        <AppText variant="label" weight="semibold" color="inkSoft" style={styles.grows}>
          {t('simulation.teachingSetup.expressionToLearn')}
        </AppText>
        <PressableScale
          onPress={areAllChosen ? props.onDeselectAll : props.onSelectAll}
          style={styles.pillTarget}
          testID="btn-teaching-setup-select-all"
        >
          <AppText variant="caption" weight="semibold" style={styles.pill}>
            {t(areAllChosen ? 'simulation.teachingSetup.deselectAll' : 'simulation.teachingSetup.selectAll')}
          </AppText>
        </PressableScale>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.grows}
        contentContainerStyle={styles.list}
      >
        {expressions.map((expr) => (
          <TeachingSetupExpressionRow
            key={expr.index}
            expr={expr}
            isSelected={selectedIndexes.includes(expr.index)}
            onToggle={props.onToggle}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          kind="dark"
          title={t('simulation.teachingSetup.meetCharacterTemplate', { name })}
          disabled={selectedIndexes.length === 0}
          onPress={props.onMeet}
          testID="btn-teaching-setup-meet"
        />
        <Button
          kind="quiet"
          title={t('simulation.teachingSetup.skipTeaching')}
          onPress={props.onSkip}
          testID="btn-teaching-setup-skip"
        />
      </View>
    </View>
  )
}

const AVATAR = 64

type RowProps = { expr: TeachingSetupExpression; isSelected: boolean; onToggle: (index: number) => void }

function TeachingSetupExpressionRow({ expr, isSelected, onToggle }: RowProps) {
  return (
    <PressableScale
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      onPress={() => onToggle(expr.index)}
      pressedScale={0.99}
      style={[styles.expression, isSelected && styles.chosen]}
      testID={`teaching-setup-expr-${expr.index}`}
    >
      <View style={styles.grows}>
        <AppText variant="heading" style={wholeWords}>
          {expandBlanks(expr.sentence)}
        </AppText>
        {expr.translation ? (
          <AppText variant="label" weight="regular" color="inkSoft">
            {expr.translation}
          </AppText>
        ) : null}
      </View>
      <View style={[styles.mark, isSelected && styles.chosenMark]}>
        {isSelected && <CheckIcon size={16} strokeWidth={3} color={semanticColors.white} />}
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: semanticColors.white },
  bar: { height: touchTarget, marginBottom: spacing.sm, paddingHorizontal: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, paddingHorizontal: spacing.screen },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    overflow: 'hidden',
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
  },
  face: { width: AVATAR, height: AVATAR * 1.22, top: 3 },
  section: { marginTop: spacing.lg },
  grows: { flex: 1 },
  pillTarget: { minHeight: touchTarget, justifyContent: 'center' },
  pill: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: radius.lg, ...outline },
  list: { gap: 10, paddingHorizontal: spacing.screen, paddingTop: spacing.xs, paddingBottom: spacing.lg },
  expression: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
    ...outline,
  },
  chosen: { borderColor: semanticColors.point, backgroundColor: semanticColors.pointSoft },
  mark: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    borderWidth: 2,
    borderColor: semanticColors.lineStrong,
  },
  chosenMark: { borderColor: semanticColors.point, backgroundColor: semanticColors.point },
  footer: { gap: spacing.xs, paddingHorizontal: spacing.screen, paddingTop: spacing.sm },
})
