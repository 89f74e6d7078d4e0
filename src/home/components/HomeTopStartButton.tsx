import Play from 'lucide-react-native/icons/play'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { icon, SparklesIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, shadow, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { useStartTexts } from '../hooks/useStartTexts'
import type { HomeLearningPathDisplayNode, HomeLearningPathNodeColorSet } from '../types'
import { NodePicture } from './NodePicture'
import { NODE_ICONS } from './nodeLook'

const PlayGlyph = icon(Play)

interface HomeTopStartButtonProps {
  activeNode: HomeLearningPathDisplayNode | undefined
  colors: HomeLearningPathNodeColorSet
  hasCompletedCourse: boolean
  onFeedback: () => void
  onStart: () => void
}

/** The way on, always in reach: the next node of the path, or a wish when all of them are done. */
export function HomeTopStartButton({
  activeNode,
  colors,
  hasCompletedCourse,
  onFeedback,
  onStart,
}: HomeTopStartButtonProps) {
  const { t } = useTranslation('common')
  if (activeNode) return <StartCard node={activeNode} colors={colors} onPress={onStart} />
  if (hasCompletedCourse)
    return (
      <Card
        lines={[t('home.nextCourse.title'), t('home.nextCourse.action'), t('home.nextCourse.hint')]}
        label={t('home.nextCourse.label')}
        onPress={onFeedback}
      >
        <SparklesIcon size={28} color={semanticColors.point} />
      </Card>
    )
  return <Card lines={['', t('home.start.loading'), '']} label={t('home.start.lesson')} />
}

function StartCard({
  node,
  colors,
  onPress,
}: {
  node: HomeLearningPathDisplayNode
  colors: HomeLearningPathNodeColorSet
  onPress: () => void
}) {
  const { t } = useTranslation('common')
  const { title, displayTitle, accessibilityLabel } = useStartTexts(node)
  const Icon = NODE_ICONS[node.kind]
  return (
    <Card
      lines={[t('home.unit', { order: node.unitOrder }), displayTitle, title]}
      label={accessibilityLabel}
      ground={colors.highlight}
      onPress={onPress}
    >
      <NodePicture node={node} style={styles.picture}>
        <Icon size={28} color={colors.border} />
      </NodePicture>
      <View style={[styles.play, { backgroundColor: colors.highlight }]}>
        <PlayGlyph size={11} color="#FFFFFF" fill="#FFFFFF" />
      </View>
    </Card>
  )
}

function Card({
  lines: [first, second, third],
  label,
  ground,
  onPress,
  children,
}: {
  lines: [string, string, string]
  label: string
  /** A coloured card has white text. */
  ground?: string
  onPress?: () => void
  children?: ReactNode
}) {
  const isWaiting = !onPress
  const quiet = ground ? styles.quietOnColor : styles.quiet
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={isWaiting}
      disabled={isWaiting}
      onPress={onPress}
      testID="home-start-button"
      style={({ pressed }) => [
        styles.card,
        ground ? { backgroundColor: ground, borderColor: ground } : styles.plain,
        ground ? { boxShadow: `0 ${pressed ? 2 : 4}px 0 ${semanticColors.pointDeep}, ${LIFT}` } : shadow.card,
        pressed && styles.pressed,
        isWaiting && styles.waiting,
      ]}
    >
      <View style={styles.thumbnail}>{children}</View>
      <View style={styles.texts}>
        {first !== '' && (
          <AppText variant="caption" weight="semibold" style={[styles.first, quiet]}>
            {first}
          </AppText>
        )}
        <AppText variant="heading" color={ground ? 'white' : 'ink'} numberOfLines={isWaiting ? 2 : 1}>
          {second}
        </AppText>
        {third !== '' && (
          <AppText variant="label" numberOfLines={1} style={quiet}>
            {third}
          </AppText>
        )}
      </View>
    </Pressable>
  )
}

const LIFT = '0 10px 20px rgba(226, 79, 76, 0.22)'

const styles = StyleSheet.create({
  card: {
    zIndex: 2,
    minHeight: 96,
    marginHorizontal: spacing.lg,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.xl + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    ...webTransition('transform, box-shadow', motion.press),
  },
  plain: { backgroundColor: semanticColors.white, borderColor: semanticColors.line },
  pressed: { transform: [{ translateY: 2 }] },
  waiting: { opacity: 0.7 },
  thumbnail: {
    width: 70,
    height: 70,
    borderRadius: radius.lg + 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.surface,
  },
  picture: { width: '100%', borderRadius: radius.lg + 2 },
  play: {
    position: 'absolute',
    right: -6,
    bottom: -6,
    width: 26,
    height: 26,
    paddingLeft: 2,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  first: { textTransform: 'uppercase', letterSpacing: 0.6 },
  quiet: { color: semanticColors.inkFaint },
  quietOnColor: { color: semanticColors.white },
})
