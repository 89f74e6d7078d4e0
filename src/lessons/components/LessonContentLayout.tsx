import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getReactionRoom, isBackgroundCardType, isQuizLessonItem } from '@/core/lessonItems'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { LessonCardProps } from '../cards/cardContract'
import type { LessonAction } from '../model/lessonAction'
import { getCurrentCard, getProgressPercent, type LessonRun } from '../model/lessonRun'
import { BackgroundCardLayout, PICTURE_PART } from './BackgroundCardLayout'
import { LessonActionButton, LessonFooter } from './LessonFooter'
import { LessonHeader } from './LessonHeader'
import { LessonItemRenderer } from './LessonItemRenderer'
import { RetryPhaseNotice } from './RetryPhaseNotice'

export type LessonContentLayoutProps = {
  run: LessonRun
  /** The card on screen with everything it needs; null while a notice is shown. */
  card: (Omit<LessonCardProps, 'compact'> & { onBroken: () => void }) | null
  action: LessonAction | null
  /** Picture of the scene or episode; some cards stand over it. */
  thumbnailUrl: string | null
  /** Without it there is no close button. */
  onClose?: () => void
  onSettings: () => void
  /** The character's reaction: over the picture where there is one, so that the card stays in view. */
  reaction: ReactNode
  /** Sheets over the lesson. */
  overlays: ReactNode
}

/** These fill the card area by themselves: drawing and chatting don't go with scrolling. */
const scrolls = (screenType: string) => screenType !== 'Hangul_tracing' && screenType !== 'Voca_dialogue_chat'

/** Frames the card: on white, or over the scene's picture. */
export function LessonContentLayout(props: LessonContentLayoutProps) {
  const { run, thumbnailUrl, reaction, overlays } = props
  const { height } = useAppWindow()
  const insets = useSafeAreaInsets()
  const current = getCurrentCard(run)
  const isOverPicture = current
    ? isBackgroundCardType(current.screenType)
    : run.notice?.toGroup === 'background'
  const withPicture = Boolean(thumbnailUrl && isOverPicture)
  const room = withPicture
    ? { top: 0, bottom: height * (1 - PICTURE_PART), scale: 1 }
    : getReactionRoom(current?.screenType ?? '', height - insets.top - insets.bottom)
  return (
    <View style={styles.screen}>
      {thumbnailUrl && withPicture ? (
        <PictureFrame {...props} thumbnailUrl={thumbnailUrl} />
      ) : (
        <PlainFrame {...props} />
      )}
      <View
        style={[
          styles.reaction,
          {
            top: insets.top + room.top,
            bottom: insets.bottom + room.bottom,
            transform: [{ scale: room.scale }],
          },
        ]}
      >
        {reaction}
      </View>
      {overlays}
    </View>
  )
}

function Content({
  run,
  card,
  compact,
}: Pick<LessonContentLayoutProps, 'run' | 'card'> & { compact: boolean }) {
  if (run.notice) return <RetryPhaseNotice variant="transition" nextGroup={run.notice.toGroup} />
  return (
    <>
      {run.phase === 'retry' && <RetryPhaseNotice variant="banner" />}
      {card && <LessonItemRenderer key={run.showing} {...card} compact={compact} />}
    </>
  )
}

function PictureFrame({
  run,
  card,
  action,
  thumbnailUrl,
  onClose,
  onSettings,
}: LessonContentLayoutProps & { thumbnailUrl: string }) {
  const isSpoken = card !== null && !isQuizLessonItem(card.item)
  return (
    <BackgroundCardLayout
      thumbnailUrl={thumbnailUrl}
      progress={getProgressPercent(run)}
      onClose={onClose}
      onSettings={onSettings}
      contentTopPadding={isSpoken ? 0 : undefined}
      collapseFooterWhenEmpty={isSpoken}
      footer={
        action && (
          <LessonFooter bottom={0}>
            <LessonActionButton action={action} isEnding={run.isFinished} />
          </LessonFooter>
        )
      }
    >
      <Content run={run} card={card} compact />
    </BackgroundCardLayout>
  )
}

function PlainFrame({ run, card, action, onClose, onSettings }: LessonContentLayoutProps) {
  const { top, bottom } = useSafeAreaInsets()
  const item = card?.item
  const content = (
    <Content run={run} card={card} compact={item?.screenType === 'letter_pronunciation' && !item.imgSrc} />
  )
  return (
    <View style={[styles.plain, { paddingTop: top }]} testID="screen-lesson-content">
      <LessonHeader progressPercent={getProgressPercent(run)} onClose={onClose} onSettings={onSettings} />
      {item && isQuizLessonItem(item) && scrolls(item.screenType) ? (
        <ScrollView
          contentContainerStyle={styles.scrolled}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={styles.fixed}>{content}</View>
      )}
      {action && (
        <LessonFooter bottom={bottom}>
          <LessonActionButton action={action} isEnding={run.isFinished} />
        </LessonFooter>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: semanticColors.white, userSelect: 'none' },
  reaction: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  plain: { flex: 1, backgroundColor: semanticColors.white },
  scrolled: { flexGrow: 1, paddingTop: spacing.sm },
  fixed: { flex: 1, paddingTop: spacing.sm },
})
