import Check from 'lucide-react-native/icons/check'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import { memo, useCallback, useEffect, useId, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import type { HangulTracingItem } from '@/core/records/lesson'
import { FingerArea } from '@/platform/fingerArea'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { Instruction } from '@/ui/Instruction'
import { icon } from '@/ui/icons'
import { isWithoutPointer } from '@/ui/isWithoutPointer'
import { screenReaderPress } from '@/ui/screenReaderPress'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { TracingDrawing } from './components/TracingDrawing'
import { useTracingExercise } from './hooks/useTracingExercise'
import { getStrokeHint, PENDING_STROKE_COLOR, ZUVO_CORRECT_COLOR, ZUVO_MAIN_COLOR } from './model/strokeLook'
import { getHangulTracingDefinition } from './model/tracingDefinitions'
import { getZoomedViewBox, mapTouchToViewBox } from './model/viewBox'
import { prepareAreaReveal } from './services/prepareAreaReveal'
import type { HangulTracingDefinition, TracingPoint } from './types'

const CheckIcon = icon(Check)
const ReplayIcon = icon(RotateCcw)
const LIBRARY_ZOOM = 1.16

/** Whether there is a drawing for a card's key. */
export const canTraceHangul = (tracingKey: string): boolean => getHangulTracingDefinition(tracingKey) !== null

export type HangulTracingRendererProps = {
  item: HangulTracingItem
  /** Receives "completed" once all strokes are traced, and null whenever the exercise starts over. */
  onAnswerSelect: (answer: string | null) => void
  /** Shows how the letter is written as soon as this is on. */
  autoPlayGuide?: boolean
  compact?: boolean
  /** Traced instead of the letter that the card names. */
  definitionOverride?: HangulTracingDefinition
  /** The badge that stands below a finished letter in the library was pressed. */
  onLibraryCorrectPress?: () => void
  presentation?: 'lesson' | 'libraryModal'
}

/** The learner writes a letter or syllable with a finger, stroke by stroke. */
export function HangulTracingRenderer({
  item,
  onAnswerSelect,
  autoPlayGuide = true,
  compact = false,
  definitionOverride,
  onLibraryCorrectPress,
  presentation = 'lesson',
}: HangulTracingRendererProps) {
  const { t } = useTranslation('lessons')
  const definition = definitionOverride ?? getHangulTracingDefinition(item.tracingKey)
  const definitionKey = definition ? item.tracingKey : null
  const exercise = useTracingExercise({ definition, definitionKey, autoPlayGuide, onAnswerSelect })
  const { progress, isComplete } = exercise
  const isLibrary = presentation === 'libraryModal'
  const { isFlat, isNarrow } = useAppWindow()
  /** A page that is shown twice as large has no width for it either. */
  const isBeside = isFlat && !isNarrow

  useEffect(() => {
    if (definition) return prepareAreaReveal(definition)
  }, [definition])

  if (!definition) {
    return (
      <View style={styles.missing}>
        <AppText color="inkSoft" center>
          {t('hangul.tracing.unavailable')}
        </AppText>
      </View>
    )
  }

  const dueStroke = isComplete ? null : (definition.strokes[progress.activeStrokeIndex] ?? null)
  return (
    <View style={styles.exercise}>
      {!isLibrary && (
        <Instruction compact={compact}>
          {item.prompt ?? t('hangul.trace', { letter: definition.character })}
        </Instruction>
      )}
      <View style={[styles.body, isBeside && styles.flatBody]}>
        <TracingSurface
          definition={definition}
          exercise={exercise}
          viewBox={isLibrary ? getZoomedViewBox(definition.viewBox, LIBRARY_ZOOM) : definition.viewBox}
          hint={
            isLibrary
              ? null
              : isComplete
                ? t('hangul.tracing.done')
                : progress.attempt.offPath
                  ? t('hangul.tracing.offPath')
                  : getStrokeHint(t, dueStroke, progress.activeStrokeIndex, definition.strokes.length)
          }
        />
        <View style={isBeside && styles.beside}>
          {!isLibrary && (
            <View style={styles.tabs} testID="hangul-tracing-stroke-tabs">
              {definition.strokes.map((stroke) => {
                const isDone = progress.completedStrokeIds.includes(stroke.id)
                const isDue = stroke.id === dueStroke?.id
                const backgroundColor = isDone
                  ? ZUVO_CORRECT_COLOR
                  : isDue
                    ? ZUVO_MAIN_COLOR
                    : PENDING_STROKE_COLOR
                return <View key={stroke.id} style={[styles.tab, { backgroundColor }]} />
              })}
            </View>
          )}
          <View style={styles.actions}>
            {isLibrary && isComplete ? (
              <CorrectBadge onPress={onLibraryCorrectPress} />
            ) : (
              <ReplayButton isWide={isLibrary} onPress={exercise.replay} />
            )}
          </View>
        </View>
      </View>
    </View>
  )
}

type TracingSurfaceProps = {
  definition: HangulTracingDefinition
  exercise: ReturnType<typeof useTracingExercise>
  viewBox: string
  hint: string | null
}

function TracingSurface({ definition, exercise, viewBox, hint }: TracingSurfaceProps) {
  const { t } = useTranslation('lessons')
  const { progress, isComplete, frame, applyPoint, writeStroke } = exercise
  const clipPrefix = `hangul-tracing-stroke-${useId().replace(/[^A-Za-z0-9_-]/g, '')}`
  return (
    <View style={[styles.surface, hint !== null && styles.aboveHint]}>
      <View style={[StyleSheet.absoluteFill, styles.untouchable]}>
        <TracingDrawing
          definition={definition}
          viewBox={viewBox}
          clipPrefix={clipPrefix}
          progress={progress}
          isComplete={isComplete}
          frame={frame}
        />
      </View>
      {hint !== null && (
        <View style={styles.hint} testID="hangul-tracing-hint-pill" aria-live="polite">
          <AppText variant="label" center>
            {hint}
          </AppText>
        </View>
      )}
      <Pressable
        role="button"
        aria-label={t('hangul.trace', { letter: definition.character })}
        {...screenReaderPress(writeStroke)}
        onPress={(event) => isWithoutPointer(event) && writeStroke()}
        android_disableSound
        style={styles.touch}
        testID="hangul-tracing-surface"
      >
        <TouchLayer viewBox={viewBox} isEnabled={!isComplete} onPoint={applyPoint} />
      </Pressable>
    </View>
  )
}

type TouchLayerProps = {
  viewBox: string
  isEnabled: boolean
  /** Answers whether the point completed a stroke. */
  onPoint: (point: TracingPoint) => boolean
}

/** Takes the finger's moves. It lies above the drawing and is not drawn again with it. */
const TouchLayer = memo(function TouchLayer({ viewBox, isEnabled, onPoint }: TouchLayerProps) {
  const [size, setSize] = useState({ width: 0, height: 0 })
  /** A drag that has completed a stroke is over: the next stroke needs a new touch. */
  const isLocked = useRef(false)

  const onDown = useCallback(() => {
    isLocked.current = false
  }, [])
  const onMove = useCallback(
    (x: number, y: number) => {
      const point = isLocked.current ? null : mapTouchToViewBox(x, y, size, viewBox)
      if (point && onPoint(point)) isLocked.current = true
    },
    [onPoint, size, viewBox],
  )

  return (
    <FingerArea
      isEnabled={isEnabled}
      onDown={onDown}
      onMove={onMove}
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    />
  )
})

const ReplayButton = memo(function ReplayButton({
  isWide,
  onPress,
}: {
  isWide: boolean
  onPress: () => void
}) {
  const { t } = useTranslation('common')
  return (
    <Button
      title={t('buttons.replay', { defaultValue: 'Replay' })}
      kind="secondary"
      icon={<ReplayIcon size={20} strokeWidth={2.4} color={semanticColors.ink} />}
      onPress={onPress}
      style={isWide && styles.wide}
      testID="hangul-tracing-replay-button"
    />
  )
})

function CorrectBadge({ onPress }: { onPress?: () => void }) {
  const { t } = useTranslation('common')
  const label = t('buttons.correct', { defaultValue: 'Correct' })
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.badge, styles.wide, pressed && styles.pressedBadge]}
      testID="hangul-tracing-correct-badge"
    >
      <CheckIcon size={22} strokeWidth={3} color={semanticColors.white} />
      <AppText weight="semibold" color="white">
        {label}
      </AppText>
    </Pressable>
  )
}

const HINT_ROOM = 44

const styles = StyleSheet.create({
  exercise: { flex: 1, width: '100%' },
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  body: { flex: 1 },
  flatBody: { flexDirection: 'row', alignItems: 'stretch' },
  beside: { justifyContent: 'center' },
  surface: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  // The card cuts what lies outside, also the ring that shows a keyboard's place.
  touch: { ...StyleSheet.absoluteFill, borderRadius: radius.xl, outlineOffset: -spacing.sm },
  // The hint hangs below the letter; a longer one grows upwards, so the letter never moves under the finger.
  aboveHint: { marginBottom: HINT_ROOM },
  hint: {
    marginBottom: spacing.md - HINT_ROOM,
    marginHorizontal: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
    pointerEvents: 'none',
  },
  untouchable: { pointerEvents: 'none' },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingVertical: spacing.md },
  tab: { width: 28, height: 6, borderRadius: radius.full },
  actions: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    paddingBottom: spacing.lg,
  },
  wide: { flex: 1 },
  badge: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radius.lg,
    borderBottomWidth: 4,
    borderBottomColor: '#159A6A',
    backgroundColor: semanticColors.greenSuccess,
  },
  pressedBadge: { borderBottomWidth: 0, marginTop: 4, minHeight: 52 },
})
