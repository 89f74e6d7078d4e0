import { LoggerService } from '@/core/loggerService'
import { device } from '@/platform/device'
import { network } from '@/platform/network'

const ENDINGS = /\/(course-item-completion|simulation-complete|streak-share|signup-gate)\.tsx$/
const AFTER_START_MS = 4_000

const fetchAll = async () => {
  const { ctx } = await import('expo-router/_ctx')
  const fonts = [...(globalThis.document?.fonts ?? [])].filter(({ family }) => family.includes('Poppins'))
  await Promise.all([
    ...ctx.keys().flatMap((route) => (ENDINGS.test(route) ? ctx(route) : [])),
    ...fonts.map((font) => font.load()),
  ])
}

/**
 * In a browser every screen is a script of its own, fetched when it opens. The screens at the end of a lesson are
 * fetched early: a lesson can be finished without a connection. Returns the way to stop.
 */
export function fetchEndingScreens(): () => void {
  if (device.os !== 'web') return () => {}
  let timer: ReturnType<typeof setTimeout>
  const fetchSoon = () => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      fetchAll().then(stopListening, (error) =>
        LoggerService.info('fetchEndingScreens', 'Screens could not be fetched yet', {
          error: String(error),
        }),
      )
    }, AFTER_START_MS)
  }
  const stopListening = network.onReconnect(fetchSoon)
  fetchSoon()
  return () => {
    clearTimeout(timer)
    stopListening()
  }
}
