import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text, View } from 'react-native'
import { HelpGradientButton } from '@/speech/HelpGradientButton'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import type { AppIcon } from '@/ui/icons'
import { joinSyllables } from '@/ui/joinSyllables'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, wholeWords } from '@/ui/tokens'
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
  onReplay: () => void
  onSlowReplay: () => void
  onReplaySegment: () => void
  onNotesPress?: () => void
}

/** A character's line: its words light up as they are spoken. */
export function DramaKaraokeCaption({ caption, locales, currentTimeMs, ...props }: Props) {
  const { t } = useTranslation('common')
  const meaning = resolveMeaningText(caption, locales)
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
      <View style={styles.card}>
        <AppText
          weight="bold"
          color="white"
          lineBreakStrategyIOS="hangul-word"
          style={styles.line}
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
          <AppText style={styles.roman}>{caption.romanization}</AppText>
        )}
        {meaning && (
          <AppText weight="semibold" style={styles.meaning} testID="drama-karaoke-meaning">
            {meaning}
          </AppText>
        )}
        <View style={styles.actions}>
          {!!caption.audioUrl && action(SpeakerIcon, t('drama.player.replayLine'), 'line', props.onReplay)}
          {!!caption.audioUrl && action(SlowIcon, t('drama.player.listenSlowly'), 'slow', props.onSlowReplay)}
          {action(ReplayIcon, t('drama.player.replaySegment'), 'segment', props.onReplaySegment)}
          <View style={styles.notes}>
            {props.onNotesPress && (
              <HelpGradientButton onPress={props.onNotesPress} shimmers testID="drama-karaoke-notes-button" />
            )}
          </View>
        </View>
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
    paddingTop: spacing.xl,
    paddingBottom: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    borderTopLeftRadius: 0,
    borderWidth: 1,
    borderColor: dramaColors.hairline,
    backgroundColor: dramaColors.glass,
  },
  line: { ...wholeWords, fontSize: 22, lineHeight: 32 },
  active: { color: dramaColors.litWord },
  upcoming: { color: 'rgba(255, 255, 255, 0.55)' },
  roman: { fontSize: 13, lineHeight: 20, color: dramaColors.softText },
  meaning: {
    marginTop: spacing.sm,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: dramaColors.hairline,
    fontSize: 15,
    lineHeight: 22,
    color: dramaColors.softText,
  },
  actions: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.xs, marginLeft: -spacing.md },
  notes: { flex: 1, alignItems: 'flex-end' },
})
