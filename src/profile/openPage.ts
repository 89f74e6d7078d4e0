import { i18n } from '@/core/i18n'
import { openExternalUrl } from '@/core/openExternalUrl'
import { COMMUNITY_INVITE_URL, PRIVACY_POLICY_URL, TERMS_OF_SERVICE_URL } from '@/core/outsideLinks'
import { confirmDialog } from '@/platform/dialog'

const PAGES = {
  discord: { url: COMMUNITY_INVITE_URL, alert: 'discordError' },
  privacy_policy: { url: PRIVACY_POLICY_URL, alert: 'privacyPolicyError' },
  terms_of_service: { url: TERMS_OF_SERVICE_URL, alert: 'termsOfServiceError' },
}

/** Opens one of the pages outside the app, or says that it couldn't. `tag` is the screen's name, for the log. */
export async function openPage(destination: keyof typeof PAGES, tag: string) {
  const { url, alert } = PAGES[destination]
  if (await openExternalUrl(url, { tag, data: { destination } })) return
  await confirmDialog({
    title: i18n.t(`profile:alerts.${alert}.title`),
    text: i18n.t(`profile:alerts.${alert}.message`),
  })
}
