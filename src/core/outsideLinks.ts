import { buildEnv } from './buildEnv'

/** A reserved name that leads nowhere: a release sets its own addresses. */
const SITE = 'https://zuvo.example'

export const PRIVACY_POLICY_URL = buildEnv.privacyPolicyUrl || `${SITE}/privacy`
export const TERMS_OF_SERVICE_URL = buildEnv.termsOfServiceUrl || `${SITE}/terms`
export const COMMUNITY_INVITE_URL = buildEnv.communityInviteUrl || `${SITE}/community`
export const INTERVIEW_BOOKING_URL = buildEnv.interviewBookingUrl || `${SITE}/coaching`
export const STORE_LISTING_URL = 'https://play.google.com/store/apps/details?id=com.dedevu.mobile'

/** Whether a release or the backend has named this address. */
export const leadsSomewhere = (address: string) => !address.startsWith(SITE)
