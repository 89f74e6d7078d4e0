import facebook from '@assets/images/channels/facebook.png'
import hellotalk from '@assets/images/channels/hellotalk.png'
import insta from '@assets/images/channels/insta.png'
import threads from '@assets/images/channels/threads.png'
import tiktok from '@assets/images/channels/tiktok.png'
import youtube from '@assets/images/channels/youtube.png'
import Apple from 'lucide-react-native/icons/apple'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Search from 'lucide-react-native/icons/search'
import UserPlus from 'lucide-react-native/icons/user-plus'
import type { OnboardingFormData } from '@/learner/onboardingTypes'
import { type AppIcon, icon } from '@/ui/icons'
import { ONBOARDING_TRACKING_STEPS, type OnboardingTrackingStep } from './steps'

/** What stands before an answer: an emoji, a logo, a drawn sign, or bars that rise with the level. */
export type OptionMark = { emoji: string } | { logo: number } | { icon: AppIcon } | { bars: number }

export type Option = { value: string; labelKey: string; hintKey?: string; mark: OptionMark }

export type Question = {
  field: keyof OnboardingFormData
  step: OnboardingTrackingStep
  selectionType: string
  /** The property under which the analytics get the answer. */
  answerProperty: string
  titleKey: string
  subtitleKey?: string
  testID: string
  optionTestID: string
  options: Option[]
}

const optionsOf = (group: string, list: [value: string, mark: string | OptionMark][]): Option[] =>
  list.map(([value, mark]) => ({
    value,
    mark: typeof mark === 'string' ? { emoji: mark } : mark,
    labelKey: `${group}.options.${value}`,
  }))

export const motivationQuestion: Question = {
  field: 'motivation',
  step: ONBOARDING_TRACKING_STEPS.motivation,
  selectionType: 'motivation_type',
  answerProperty: 'selected_motivation',
  titleKey: 'motivation.title',
  testID: 'step-motivation',
  optionTestID: 'option-motivation-',
  options: optionsOf('motivation', [
    ['kpop', '🎵'],
    ['kdrama_movie', '🎬'],
    ['traveling', '✈️'],
    ['career', '👔'],
    ['personal_interest', '❤️'],
    ['other', '🔍'],
  ]),
}

export const koreanLevelQuestion: Question = {
  field: 'koreanLevel',
  step: ONBOARDING_TRACKING_STEPS.korean_level,
  selectionType: 'korean_level',
  answerProperty: 'selected_korean_level',
  titleKey: 'koreanLevel.title',
  testID: 'step-korean-level',
  optionTestID: 'option-korean-level-',
  options: ['absolute_beginner', 'beginner', 'elementary', 'intermediate'].map((value, index) => ({
    value,
    mark: { bars: index + 1 },
    labelKey: `koreanLevel.options.${value}`,
    hintKey: `koreanLevel.hints.${value}`,
  })),
}

export const ageGroupQuestion: Question = {
  field: 'ageGroup',
  step: ONBOARDING_TRACKING_STEPS.age_group,
  selectionType: 'age_group',
  answerProperty: 'selected_age_group',
  titleKey: 'ageGroup.title',
  subtitleKey: 'ageGroup.subtitle',
  testID: 'step-age-group',
  optionTestID: 'option-age-group-',
  options: optionsOf('ageGroup', [
    ['under_19', '🎒'],
    ['20_29', '🎧'],
    ['30_39', '☕'],
    ['40_49', '🕶️'],
    ['prefer_not_to_say', '🤫'],
  ]),
}

export const acquisitionChannelQuestion: Question = {
  field: 'acquisitionChannel',
  step: ONBOARDING_TRACKING_STEPS.acquisition_channel,
  selectionType: 'acquisition_channel',
  answerProperty: 'selected_acquisition_channel',
  titleKey: 'acquisitionChannel.title',
  testID: 'step-acquisition-channel',
  optionTestID: 'option-acquisition-',
  options: optionsOf('acquisitionChannel', [
    ['youtube', { logo: youtube }],
    ['instagram', { logo: insta }],
    ['facebook', { logo: facebook }],
    ['tiktok', { logo: tiktok }],
    ['hellotalk', { logo: hellotalk }],
    ['threads', { logo: threads }],
    ['app_store', { icon: icon(Apple) }],
    ['google_search', { icon: icon(Search) }],
    ['friend', { icon: icon(UserPlus) }],
    ['other', { icon: icon(Ellipsis) }],
  ]),
}

export const studyContextQuestion: Question = {
  field: 'studyContext',
  step: ONBOARDING_TRACKING_STEPS.study_context,
  selectionType: 'study_context',
  answerProperty: 'selected_study_context',
  titleKey: 'studyContext.title',
  testID: 'step-study-context',
  optionTestID: 'option-study-context-',
  options: optionsOf('studyContext', [
    ['commute', '🚇'],
    ['break_time', '☕'],
    ['before_sleep', '🌙'],
    ['home_alone', '🏠'],
    ['school_work', '💼'],
    ['unsure', '🤔'],
  ]),
}

export const dailyStudyMinutesQuestion: Question = {
  field: 'dailyStudyMinutes',
  step: ONBOARDING_TRACKING_STEPS.daily_study_minutes,
  selectionType: 'daily_study_minutes',
  answerProperty: 'selected_daily_study_minutes',
  titleKey: 'dailyStudyMinutes.title',
  testID: 'step-daily-study-minutes',
  optionTestID: 'option-daily-study-minutes-',
  options: optionsOf('dailyStudyMinutes', [
    ['3', '⚡'],
    ['5', '🌱'],
    ['10', '📚'],
    ['15_plus', '🔥'],
    ['not_daily', '🗓️'],
  ]),
}
