import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import type { AppIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import type { ReplyMode } from '../../model/dialogueChat'
import { MicrophoneIcon, PencilIcon } from './icons'
import { TUTOR } from './tutor'

/** Who the learner is writing to. */
export function ChatHeader() {
  return (
    <View style={styles.header}>
      <View>
        <CharacterPicture characterKey={TUTOR.key} size={40} />
        <View style={styles.online} />
      </View>
      <AppText weight="semibold" accessibilityRole="header">
        {withKoreanName(TUTOR.name)}
      </AppText>
    </View>
  )
}

type ChatSettingsProps = {
  /** Null until the learner has picked a way to reply. */
  mode: ReplyMode | null
  onModeChange: (mode: ReplyMode) => void
  showRomanization: boolean
  onToggleRomanization: () => void
}

export function ChatSettings({
  mode,
  onModeChange,
  showRomanization,
  onToggleRomanization,
}: ChatSettingsProps) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.settings}>
      {mode ? (
        <View style={styles.modes}>
          {REPLY_MODES.map((way) => (
            <ModeSegment
              key={way.mode}
              {...way}
              isSelected={way.mode === mode}
              onPress={() => onModeChange(way.mode)}
            />
          ))}
        </View>
      ) : (
        <View />
      )}
      <PressableScale
        accessibilityRole="switch"
        aria-checked={showRomanization}
        onPress={onToggleRomanization}
        style={styles.roman}
        testID="btn-dialogue-roman"
      >
        <AppText variant="label" color={showRomanization ? 'pointDeep' : 'inkSoft'}>
          {t(showRomanization ? 'chat.message.romanOn' : 'chat.message.romanOff')}
        </AppText>
      </PressableScale>
    </View>
  )
}

export const REPLY_MODES: readonly { mode: ReplyMode; icon: AppIcon }[] = [
  { mode: 'writing', icon: PencilIcon },
  { mode: 'speaking', icon: MicrophoneIcon },
]

function ModeSegment({
  mode,
  icon: Icon,
  isSelected,
  onPress,
}: {
  mode: ReplyMode
  icon: AppIcon
  isSelected: boolean
  onPress: () => void
}) {
  const { t } = useTranslation('lessons')
  return (
    <PressableScale
      aria-pressed={isSelected}
      onPress={onPress}
      style={styles.segment}
      testID={`btn-dialogue-mode-${mode}`}
    >
      <View style={[styles.segmentFace, isSelected && styles.selected]}>
        <Icon
          size={15}
          strokeWidth={2.4}
          color={isSelected ? semanticColors.white : semanticColors.inkSoft}
        />
        <AppText variant="label" color={isSelected ? 'white' : 'inkSoft'}>
          {t(`dialogue.${mode}`)}
        </AppText>
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.sm,
  },
  online: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 12,
    height: 12,
    borderRadius: radius.full,
    borderWidth: 2,
    borderColor: semanticColors.white,
    backgroundColor: semanticColors.greenSuccess,
  },
  settings: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
  },
  modes: { flexDirection: 'row' },
  segment: { height: touchTarget, justifyContent: 'center' },
  segmentFace: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
  },
  selected: { backgroundColor: semanticColors.ink },
  roman: { height: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.xs },
})
