import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isBackgroundCardType, isQuizLessonItem } from '@/core/lessonItems'
import { FreeRoomContext } from '@/ui/FreeRoom'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useTouchShield } from '@/ui/useTouchShield'
import type { LessonCardProps } from '../cards/cardContract'
import { useReactionRoom } from '../hooks/useReactionRoom'
import type { LessonAction } from '../model/lessonAction'
import { getCurrentCard, getProgressPercent, type LessonRun } from '../model/lessonRun'
import { BackgroundCardLayout, PICTURE_PART } from './BackgroundCardLayout'
import { LessonActionButton, LessonFooter } from './LessonFooter'
import { HEADER_HEIGHT, LessonHeader } from './LessonHeader'
import { LessonItemRenderer } from './LessonItemRenderer'
import { MissingSoundNote } from './MissingSoundNote'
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
  /** The character's reaction: in full where the card leaves room, otherwise as a strip that covers none of it. */
  drawReaction?: (isStrip: boolean) => ReactNode
  /** Sheets over the lesson. */
  overlays: ReactNode
}

/** These fill the card area by themselves: drawing and chatting don't go with scrolling. */
const scrolls = (screenType: string) => screenType !== 'Hangul_tracing' && screenType !== 'Voca_dialogue_chat'

/** Frames the card: on white, or over the scene's picture. */
export function LessonContentLayout(props: LessonContentLayoutProps) {
  const { run, thumbnailUrl, drawReaction, overlays } = props
  const { height } = useAppWindow()
  const insets = useSafeAreaInsets()
  useTouchShield(run.showing)
  const current = getCurrentCard(run)
  const isOverPicture = current
    ? isBackgroundCardType(current.screenType)
    : run.notice?.toGroup === 'background'
  const withPicture = Boolean(thumbnailUrl && isOverPicture)
  const { screenRef, roomRef, room } = useReactionRoom(run.showing, run.verdict !== 'none' && !withPicture)
  const overProgress = [styles.strip, { top: insets.top }]
  // Over a picture the strip stands at its foot, clear of the face in it.
  const strip = withPicture
    ? [styles.strip, { top: height * PICTURE_PART - HEADER_HEIGHT - spacing.lg }]
    : overProgress
  const place = room
    ? [styles.room, { top: room.top, height: room.height, transform: [{ scale: room.scale }] }]
    : strip
  return (
    <View ref={screenRef} collapsable={false} style={styles.screen}>
      <FreeRoomContext value={roomRef}>
        {thumbnailUrl && withPicture ? (
          <PictureFrame {...props} thumbnailUrl={thumbnailUrl} />
        ) : (
          <PlainFrame {...props} />
        )}
      </FreeRoomContext>
      <View style={overProgress}>
        <MissingSoundNote key={run.showing} />
      </View>
      <View style={[place, room === undefined && styles.unplaced]}>{drawReaction?.(!room)}</View>
      {overlays}
    </View>
  )
}

const isRetrying = (run: LessonRun) => run.phase === 'retry' && !run.notice

function Content({
  run,
  card,
  compact,
}: Pick<LessonContentLayoutProps, 'run' | 'card'> & { compact: boolean }) {
  if (run.notice) return <RetryPhaseNotice variant="transition" nextGroup={run.notice.toGroup} />
  return card && <LessonItemRenderer key={run.showing} {...card} compact={compact} />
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
      badge={isRetrying(run) && <RetryPhaseNotice variant="banner" />}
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
    <>
      {isRetrying(run) && <RetryPhaseNotice variant="banner" />}
      <Content run={run} card={card} compact={item?.screenType === 'letter_pronunciation' && !item.imgSrc} />
    </>
  )
  return (
    <View style={[styles.plain, { paddingTop: top }]} testID="screen-lesson-content">
      <LessonHeader progressPercent={getProgressPercent(run)} onClose={onClose} onSettings={onSettings} />
      {item && isQuizLessonItem(item) && scrolls(item.screenType) ? (
        <ScrollView
          // Each card begins at its top.
          key={run.showing}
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
  room: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  // As wide as the progress bar: the buttons beside it stay free.
  strip: {
    position: 'absolute',
    left: spacing.sm + touchTarget,
    right: spacing.sm + touchTarget,
    height: HEADER_HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  unplaced: { opacity: 0 },
  plain: { flex: 1, backgroundColor: semanticColors.white },
  scrolled: { flexGrow: 1, paddingTop: spacing.sm },
  fixed: { flex: 1, paddingTop: spacing.sm },
})
