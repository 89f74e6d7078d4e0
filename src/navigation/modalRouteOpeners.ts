/*
 * Opens the app's modal routes, one opener for each address. The payload carries functions, which
 * no address can hold, so it is registered and only its id travels in the parameters, next to the
 * address below on the web. The modal's route can then look the payload up by that id.
 */
import { router } from 'expo-router'
import { Platform } from 'react-native'
import { buildHref, type RoutePath } from './buildHref'
import type { ModalRoutePayload } from './modalRoutePayload'
import { registerRoutePayload } from './routePayloadRegistry'

export type OpenModalRoute = (payload: ModalRoutePayload) => void

/** A reloaded page knows nothing of the screen below its modal but this address. */
const addressBelow = () =>
  Platform.OS === 'web' ? window.location.pathname + window.location.search : undefined

/**
 * The path is bound once, when the module loads. Registering and reading the address below happen
 * at each call, so `from` names the page shown at that moment, before the push changes it.
 */
const opener =
  (pathname: RoutePath): OpenModalRoute =>
  (payload) =>
    router.push(buildHref(pathname, { payloadId: registerRoutePayload(payload), from: addressBelow() }))

export const openCharacterSelectModalRoute = opener('/character-select-modal')
export const openChatExitSurveyModalRoute = opener('/chat-exit-survey-modal')
export const openClipBookmarkModalRoute = opener('/clip-bookmark-modal')
export const openLessonResumeModalRoute = opener('/lesson-resume-modal')
export const openLevelSelectModalRoute = opener('/level-select-modal')
export const openNpsModalRoute = opener('/nps-modal')
export const openPmfSurveyModalRoute = opener('/pmf-survey-modal')
export const openPremiumInterviewModalRoute = opener('/premium-interview-modal')
export const openSimulationCloseConfirmModalRoute = opener('/simulation-close-confirm-modal')
export const openSimulationExitSurveyModalRoute = opener('/simulation-exit-survey-modal')
