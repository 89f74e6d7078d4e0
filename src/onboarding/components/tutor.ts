import vezid from '@assets/images/vezid.webp'

/** The tutor who leads through onboarding, whoever the learner studies with later. */
export const VEZID_TUTOR_IMAGE = vezid
export const TUTOR_KEY = 'do_min'
export const TUTOR_NAME = 'Vezid'
