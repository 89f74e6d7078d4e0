import { LoggerService } from '@/core/loggerService'
import { device } from '@/platform/device'
import { network } from '@/platform/network'

/** Those of a word lesson, and what a learner reaches from the tab bar. */
const SCREENS = [
  /\/(lesson-content|course-item-completion|simulation-complete|streak-share|signup-gate)\.tsx$/,
  /\(tabs\)\/(home|story|library|chat|me)\/(tabs\/)?(_layout|index|voca|alphabet|roleplay|clip|profile|streak-detail)\.tsx$/,
  /\/(level-select|character-select)-modal\.tsx$/,
]
const AFTER_START_MS = 4_000

const fetchAll = async () => {
  const { ctx } = await import('expo-router/_ctx')
  const { loadCardRenderers } = await import('@/lessons/cards/registry')
  const fonts = [...(globalThis.document?.fonts ?? [])].filter(({ family }) => family.includes('Poppins'))
  await Promise.all([
    ...ctx.keys().flatMap((route) => (SCREENS.some((name) => name.test(route)) ? ctx(route) : [])),
    loadCardRenderers(['letter_pronunciation', 'Hangul_typing']),
    ...fonts.map((font) => font.load()),
  ])
}

/**
 * In a browser every screen is a script of its own, fetched when it opens. The main ones are fetched early: they
 * open at once, also without a connection, and a word lesson can be played to its end. Returns the way to stop.
 */
export function fetchScreens(): () => void {
  if (device.os !== 'web') return () => {}
  let timer: ReturnType<typeof setTimeout>
  const fetchSoon = () => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      fetchAll().then(stopListening, (error) =>
        LoggerService.info('fetchScreens', 'Screens could not be fetched yet', {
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
