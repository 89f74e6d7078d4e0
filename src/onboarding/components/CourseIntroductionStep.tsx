import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { getTranslated } from '@/core/contentTranslation'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import type { OnboardingFormData, OnNextStep } from '@/learner/onboardingTypes'
import { VideoSimulationService } from '@/simulation/videoSimulationService'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { LoadingSpinner } from '@/ui/LoadingSpinner'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import {
  type CourseSimulation,
  getCourseLabelKey,
  getFallbackI18nKeyForMotivation,
  getRecommendedCourses,
  type RecommendedCourseEntry,
} from '../model/recommendedCourses'
import { NextBar } from './NextBar'

interface CourseIntroductionStepProps {
  formData: OnboardingFormData
  onNext: OnNextStep
}

/** Null until the load has ended, well or badly. */
function useCourseSimulations(): CourseSimulation[] | null {
  const [simulations, setSimulations] = useState<CourseSimulation[] | null>(null)
  useEffect(() => {
    VideoSimulationService.getAllSimulations().then(setSimulations, (error) => {
      LoggerService.error('CourseIntroductionStep', 'Failed to load simulations', error)
      setSimulations([])
    })
  }, [])
  return simulations
}

/** The course that fits the answers, and the way into the first lesson. */
export function CourseIntroductionStep({ formData, onNext }: CourseIntroductionStepProps) {
  const { t } = useTranslation(['auth', 'common'])
  const { visibleCharacters } = useCharacterAccess()
  const { width } = useAppWindow()
  const simulations = useCourseSimulations()

  const { characterChoice, motivation } = formData
  const character = visibleCharacters.find(({ key }) => key === characterChoice)
  const entries = useMemo(() => {
    const names: unknown = t(getFallbackI18nKeyForMotivation(motivation), { returnObjects: true })
    return (
      simulations &&
      getRecommendedCourses(simulations, character, formData, Array.isArray(names) ? names : [])
    )
  }, [simulations, character, formData, motivation, t])

  const titles = characterChoice ? [getCourseLabelKey(characterChoice), 'default'] : ['default']
  const title = t(
    titles.map((name) => `common:library.freestyle.courses.${name}`),
    { defaultValue: 'Course' },
  )

  const [submit, isBusy] = useOneAtATime(() => onNext({}))

  return (
    <View style={styles.page} testID="step-course-introduction">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.badge}>
          <AppText variant="caption" weight="semibold" style={styles.badgeText}>
            {t('courseIntroduction.recommendedBadge')}
          </AppText>
        </View>
        <AppText variant="title" accessibilityRole="header">
          {title}
        </AppText>
        <AppText color="inkSoft">{t('courseIntroduction.subtitle')}</AppText>
        {getCharacterAvatarAsset(characterChoice) && (
          <CharacterPicture
            characterKey={characterChoice}
            shape="box"
            size={width - 2 * spacing.screen}
            height={PORTRAIT}
            backgroundColor={character?.thumbnailBackgroundColor ?? '#FFE3E8'}
            style={styles.portrait}
          />
        )}
        {entries ? (
          <View style={styles.list}>
            {entries.map((entry, index) => (
              <CourseRow
                key={entry.id}
                entry={entry}
                isFirst={index === 0}
                isLast={index === entries.length - 1}
              />
            ))}
          </View>
        ) : (
          <LoadingSpinner />
        )}
      </ScrollView>
      <NextBar
        title={t('meetCharacter.cta', {
          character: character?.romanName || t('meetCharacter.defaultCharacter'),
        })}
        loading={isBusy}
        onPress={submit}
        testID="btn-course-introduction-next"
      />
    </View>
  )
}

interface CourseRowProps {
  entry: RecommendedCourseEntry
  isFirst: boolean
  isLast: boolean
}

function CourseRow({ entry, isFirst, isLast }: CourseRowProps) {
  const isMain = isFirst && !entry.isPlaceholder
  return (
    <View style={[styles.row, entry.isPlaceholder && styles.pale]}>
      <View style={styles.rail}>
        {!isFirst && <View style={[styles.line, styles.lineUp]} />}
        {!isLast && <View style={[styles.line, styles.lineDown]} />}
        <View style={[styles.dot, isMain && styles.mainDot]} />
      </View>
      <View style={styles.thumbnail}>
        {entry.thumbnailUrl && (
          <Image source={entry.thumbnailUrl} contentFit="cover" accessible={false} style={styles.fill} />
        )}
      </View>
      <AppText
        variant={isMain ? 'body' : 'label'}
        weight={isMain ? 'bold' : 'medium'}
        numberOfLines={2}
        style={styles.name}
      >
        {getTranslated(entry.name, entry.name_i18n)}
      </AppText>
    </View>
  )
}

const PORTRAIT = 250
const ROW = 88
const DOT = 10

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: spacing.sm, padding: spacing.screen, paddingTop: spacing.sm },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  badgeText: { color: semanticColors.pointDeep },
  portrait: { marginTop: spacing.sm, borderRadius: radius.xl },
  list: { marginTop: spacing.sm },
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  pale: { opacity: 0.55 },
  rail: { width: DOT, height: ROW, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', width: 2, height: ROW / 2, backgroundColor: semanticColors.line },
  lineUp: { top: 0 },
  lineDown: { bottom: 0 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: semanticColors.lineStrong },
  mainDot: { backgroundColor: semanticColors.point },
  thumbnail: {
    width: 72,
    height: 72,
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: semanticColors.disabled,
  },
  fill: { width: '100%', height: '100%' },
  name: { flex: 1 },
})
