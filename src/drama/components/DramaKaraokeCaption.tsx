import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, View } from 'react-native'
import { HelpGradientButton } from '@/speech/HelpGradientButton'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import type { AppIcon } from '@/ui/icons'
import { joinSyllables } from '@/ui/joinSyllables'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget, wholeWords } from '@/ui/tokens'
import { type DramaLocales, resolveLocalizedCaptionText, resolveMeaningText } from '../model/lineTexts'
import type { DramaCaption } from '../types'
import { ReplayIcon, SlowIcon, SpeakerIcon } from './icons'
import { dramaColors } from './look'

type Props = {
  caption: DramaCaption
  badgeLabel: string
  locales: DramaLocales
  /** Null: the line is not being spoken, and no word is lit. */
  currentTimeMs: number | null
  showRoman: boolean
  /** Without them it is a question that stays above the replies. */
  actions?: {
    onReplay: () => void
    onSlowReplay: () => void
    onReplaySegment: () => void
    onNotesPress?: () => void
  }
}

/** A character's line: its words light up as they are spoken. */
export function DramaKaraokeCaption({ caption, locales, currentTimeMs, actions, ...props }: Props) {
  const { t } = useTranslation('common')
  const meaning = resolveMeaningText(caption, locales)
  const size = actions ? large : small
  const action = (icon: AppIcon, label: string, name: string, onPress: () => void) => (
    <IconButton
      icon={icon}
      label={label}
      color={semanticColors.white}
      size={20}
      onPress={onPress}
      testID={`drama-karaoke-${name}-replay-button`}
    />
  )
  return (
    <>
      <View style={styles.badge}>
        <AppText weight="semibold" color="white" numberOfLines={1}>
          {props.badgeLabel}
        </AppText>
      </View>
      <View style={[styles.card, size.card]}>
        <AppText
          weight="bold"
          color="white"
          lineBreakStrategyIOS="hangul-word"
          style={[wholeWords, size.line]}
          testID="drama-karaoke-text"
        >
          {caption.words.length === 0 &&
            resolveLocalizedCaptionText(caption, locales.sourceLocale, locales.defaultLocale)}
          {caption.words.map(({ text, startMs, endMs }, index) => {
            const isUpcoming = currentTimeMs === null || currentTimeMs < startMs
            const isActive = !isUpcoming && currentTimeMs < endMs
            return (
              <Fragment key={`${startMs}:${text}`}>
                {index > 0 && ' '}
                <Text
                  style={[isActive && styles.active, isUpcoming && styles.upcoming]}
                  testID={isActive ? 'drama-karaoke-word-active' : 'drama-karaoke-word'}
                >
                  {joinSyllables(text)}
                </Text>
              </Fragment>
            )
          })}
        </AppText>
        {props.showRoman && !!caption.romanization && (
          <AppText style={[styles.soft, size.roman]}>{caption.romanization}</AppText>
        )}
        {meaning && (
          <AppText
            weight="semibold"
            style={[styles.soft, styles.meaning, size.meaning]}
            testID="drama-karaoke-meaning"
          >
            {meaning}
          </AppText>
        )}
        {actions && (
          <View style={styles.actions}>
            {!!caption.audioUrl &&
              action(SpeakerIcon, t('drama.player.replayLine'), 'line', actions.onReplay)}
            {!!caption.audioUrl &&
              action(SlowIcon, t('drama.player.listenSlowly'), 'slow', actions.onSlowReplay)}
            {action(ReplayIcon, t('drama.player.replaySegment'), 'segment', actions.onReplaySegment)}
            <View style={styles.notes}>
              {actions.onNotesPress && (
                <HelpGradientButton
                  onPress={actions.onNotesPress}
                  shimmers
                  testID="drama-karaoke-notes-button"
                />
              )}
            </View>
          </View>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  badge: {
    zIndex: 1,
    alignSelf: 'flex-start',
    maxWidth: '80%',
    marginLeft: spacing.lg,
    marginBottom: -16,
    paddingHorizontal: 14,
    paddingVertical: 3,
    borderRadius: radius.full,
    backgroundColor: dramaColors.accent,
  },
  card: {
    paddingBottom: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    borderTopLeftRadius: 0,
    borderWidth: 1,
    borderColor: dramaColors.hairline,
    backgroundColor: dramaColors.glass,
  },
  active: { color: dramaColors.litWord },
  upcoming: { color: 'rgba(255, 255, 255, 0.55)' },
  soft: { color: dramaColors.softText },
  meaning: { borderTopWidth: 1, borderTopColor: dramaColors.hairline },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginTop: spacing.xs,
    marginLeft: -spacing.md,
  },
  notes: { flex: 1, minWidth: touchTarget, alignItems: 'flex-end' },
})

const large = StyleSheet.create({
  card: { paddingTop: spacing.xl },
  line: { fontSize: 22, lineHeight: 32 },
  roman: { fontSize: 13, lineHeight: 20 },
  meaning: { marginTop: spacing.sm, paddingTop: spacing.sm, fontSize: 15, lineHeight: 22 },
})

/** The replies below push a question up: it leaves the speaker's face free. */
const small = StyleSheet.create({
  card: { paddingTop: spacing.lg },
  line: { fontSize: 17, lineHeight: 23 },
  roman: { fontSize: 12, lineHeight: 16 },
  meaning: { marginTop: spacing.xs, paddingTop: spacing.xs, fontSize: 13, lineHeight: 18 },
})
