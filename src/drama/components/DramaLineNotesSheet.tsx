import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Easing, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, SparklesIcon } from '@/ui/icons'
import { joinSyllables } from '@/ui/joinSyllables'
import { LinearGradient } from '@/ui/LinearGradient'
import { still } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { SheetHandle } from '@/ui/SheetHandle'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing, touchTarget, wholeWords } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useSheetPull } from '@/ui/useSheetPull'
import type { DramaResolvedLineGuide } from '../types'
import { ChunksIcon, WordsIcon } from './icons'
import { ChunkNotes, chunkColor, GrammarNotes, NOTES_LOOKS, WordNotes } from './NotesTabs'

const TABS = [
  { key: 'chunks', Icon: ChunksIcon },
  { key: 'words', Icon: WordsIcon },
  { key: 'grammar', Icon: SparklesIcon },
] as const

export type DramaNotesTab = (typeof TABS)[number]['key']

/** A finger that is still on its way down closes the sheet. */
const CLOSING_SPEED = 0.0008

function useSlideIn(height: number): Animated.Value {
  const [offset] = useState(() => new Animated.Value(still ? 0 : height))
  useEffect(() => {
    const easing = Easing.out(Easing.cubic)
    Animated.timing(offset, { toValue: 0, duration: motion.sheet, easing, useNativeDriver: true }).start()
  }, [offset])
  return offset
}

type Props = {
  guide: DramaResolvedLineGuide
  appearance: keyof typeof NOTES_LOOKS
  showRoman: boolean
  tab: DramaNotesTab
  onTabSelect: (tab: DramaNotesTab) => void
  onClose: () => void
}

/** One line taken apart: its pieces, its words, its grammar. */
export function DramaLineNotesSheet({ guide, appearance, showRoman, tab, onTabSelect, onClose }: Props) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const screen = useAppWindow()
  const height = screen.height * 0.62
  const offset = useSlideIn(height)
  const { pull } = useSheetPull(onClose, { offset, speed: CLOSING_SPEED })
  const look = NOTES_LOOKS[appearance]
  return (
    <AppModal visible onRequestClose={onClose} label={guide.sentence} statusBarTranslucent>
      <View style={styles.layer} testID="drama-line-notes-sheet">
        <Pressable aria-hidden tabIndex={-1} onPress={onClose} style={styles.backdrop} />
        <Animated.View style={{ height, transform: [{ translateY: offset }] }}>
          <LinearGradient colors={look.ground} style={styles.sheet}>
            <SheetHandle pull={pull} color={look.line} />
            <View style={[styles.header, { borderBottomColor: look.line }]}>
              <AppText
                variant="title"
                accessibilityRole="header"
                lineBreakStrategyIOS="hangul-word"
                style={[wholeWords, { color: look.text }]}
              >
                {guide.chunks.length === 0 && guide.sentence}
                {guide.chunks.map(({ text }, index) => (
                  <Text key={index} style={{ color: chunkColor(index) }}>
                    {index > 0 && ' '}
                    {joinSyllables(text)}
                  </Text>
                ))}
              </AppText>
              {showRoman && !!guide.romanization && (
                <AppText variant="label" weight="regular" style={{ color: look.muted }}>
                  {guide.romanization}
                </AppText>
              )}
              <AppText weight="medium" style={{ color: look.text }}>
                {guide.translation}
              </AppText>
            </View>
            <View style={styles.tabs} role="tablist">
              {TABS.map(({ key, Icon }) => {
                const color = key === tab ? semanticColors.white : look.muted
                return (
                  <PressableScale
                    key={key}
                    accessibilityRole="tab"
                    aria-selected={key === tab}
                    onPress={() => onTabSelect(key)}
                    style={[styles.tab, { backgroundColor: key === tab ? look.selected : look.fill }]}
                    testID={`drama-line-notes-tab-${key}`}
                  >
                    <Icon color={color} size={14} />
                    <AppText
                      weight={key === tab ? 'bold' : 'medium'}
                      numberOfLines={1}
                      style={[styles.label, { color }]}
                    >
                      {t(`drama.notes.${key}`)}
                    </AppText>
                  </PressableScale>
                )
              })}
            </View>
            <ScrollView
              key={tab}
              tabIndex={0}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.lg }]}
            >
              {tab === 'chunks' && <ChunkNotes guide={guide} look={look} />}
              {tab === 'words' && <WordNotes guide={guide} look={look} />}
              {tab === 'grammar' && <GrammarNotes guide={guide} look={look} />}
            </ScrollView>
            <IconButton
              icon={CloseIcon}
              label={t('common.close')}
              color={look.muted}
              size={20}
              onPress={onClose}
              style={styles.close}
              testID="drama-line-notes-close"
            />
          </LinearGradient>
        </Animated.View>
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: { flex: 1, borderTopLeftRadius: 32, borderTopRightRadius: 32, overflow: 'hidden' },
  close: { position: 'absolute', top: spacing.md, right: spacing.md },
  header: {
    gap: 2,
    marginHorizontal: spacing.screen,
    paddingRight: spacing.xxl,
    paddingBottom: spacing.md,
    borderBottomWidth: 1,
  },
  tabs: { flexDirection: 'row', gap: 6, paddingHorizontal: spacing.screen, paddingVertical: spacing.md },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    height: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    borderRadius: radius.full,
  },
  label: { flexShrink: 1, fontSize: 12, lineHeight: 18 },
  content: { gap: spacing.lg, paddingHorizontal: spacing.screen, paddingTop: spacing.xs },
})
