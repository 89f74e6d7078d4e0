import type { ImageProps } from 'expo-image'
import Layers from 'lucide-react-native/icons/layers'
import Mic from 'lucide-react-native/icons/mic'
import SquarePlay from 'lucide-react-native/icons/square-play'
import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { type AppIcon, CloseIcon, icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { ResumeStep, STEP_CIRCLE } from './components/ResumeStep'
import { getStatus, type LessonResumeSectionStatus } from './model/resumeSteps'
import { getSceneExecutionOrder, type SceneSection } from './sceneSections'

export type LessonResumeSectionOverride = {
  icon?: AppIcon
  title?: string
  activeBadgeLabel?: string
  completedBadgeLabel?: string
  testID?: string
}

export interface LessonResumeModalContentProps {
  onClose: () => void
  onSelectSection: (section: SceneSection) => void
  onRestart?: () => void
  hasTeaching: boolean
  activeSection: SceneSection
  activeStarted: boolean
  allSectionsComplete?: boolean
  characterImage?: ImageProps['source']
  /** Stands in the circle when there is no picture. */
  characterEmoji?: string
  characterName?: string
  lessonTitle?: string
  completedSections?: number
  totalSections?: number
  sectionOverrides?: Partial<Record<SceneSection, LessonResumeSectionOverride>>
  sectionStatusOverrides?: Partial<Record<SceneSection, LessonResumeSectionStatus>>
  sheetTitle?: string
}

const ICONS = { teaching: icon(Mic), conversation: icon(SquarePlay), flashcards: icon(Layers) }

/** The sections of a scene as a row of steps: done, to go on with, or still locked. */
export function LessonResumeModalContent(props: LessonResumeModalContentProps) {
  const { hasTeaching, activeSection, allSectionsComplete = false, characterImage } = props
  const { t } = useTranslation('course')
  const titles = {
    teaching: t('resumeModal.sectionTeaching'),
    conversation: t('resumeModal.sectionConversation'),
    flashcards: t('resumeModal.sectionFlashcards'),
  }
  const steps = getSceneExecutionOrder(hasTeaching).map((section) => {
    const own = props.sectionOverrides?.[section]
    const status =
      props.sectionStatusOverrides?.[section] ??
      getStatus(section, activeSection, allSectionsComplete, hasTeaching)
    const notes = {
      active:
        own?.activeBadgeLabel ??
        (props.activeStarted ? t('resumeModal.ctaResume') : t('resumeModal.ctaStart')),
      completed: own?.completedBadgeLabel ?? t('resumeModal.statusDone'),
      locked: '',
    }
    return {
      section,
      status,
      note: notes[status],
      icon: own?.icon ?? ICONS[section],
      title: own?.title ?? titles[section],
      testID: own?.testID ?? `lesson-resume-${section}`,
    }
  })

  return (
    <View style={styles.sheet} testID="lesson-resume-sheet">
      <View style={styles.avatar}>
        {characterImage ? (
          <Image
            source={characterImage}
            alt=""
            contentFit="cover"
            contentPosition={{ top: '38%', left: '50%' }}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <AppText variant="display">{props.characterEmoji ?? '👦'}</AppText>
        )}
      </View>
      <AppText accessibilityRole="header" variant="heading" center numberOfLines={2}>
        {props.sheetTitle ?? t('resumeModal.sheetTitle')}
      </AppText>
      <View style={styles.divider} />
      <View style={styles.steps}>
        {steps.map(({ section, ...step }, index) => (
          <Fragment key={section}>
            {index > 0 && (
              <View style={[styles.link, steps[index - 1]?.status === 'completed' && styles.walked]} />
            )}
            <ResumeStep {...step} onPress={() => props.onSelectSection(section)} />
          </Fragment>
        ))}
      </View>
      <IconButton
        icon={CloseIcon}
        label={t('common:common.close')}
        size={20}
        ground={semanticColors.surface}
        onPress={() => props.onClose()}
        style={styles.close}
        testID="lesson-resume-close"
      />
    </View>
  )
}

const LINK = 24

const styles = StyleSheet.create({
  sheet: {
    paddingTop: spacing.xl,
    paddingBottom: spacing.xl,
    paddingHorizontal: spacing.lg,
    gap: spacing.md,
  },
  close: { position: 'absolute', top: spacing.md, right: spacing.lg },
  avatar: {
    alignSelf: 'center',
    width: 64,
    height: 64,
    borderRadius: radius.full,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.pointSoft,
  },
  divider: { height: 1, marginVertical: spacing.xs, backgroundColor: semanticColors.line },
  steps: { flexDirection: 'row', justifyContent: 'center' },
  // It lies between the circles and takes no room from the labels.
  link: {
    width: LINK,
    height: 2,
    marginHorizontal: -LINK / 2,
    marginTop: STEP_CIRCLE / 2 - 1,
    borderRadius: 1,
    backgroundColor: '#E5E7EB',
  },
  walked: { backgroundColor: '#CCCFD5' },
})
