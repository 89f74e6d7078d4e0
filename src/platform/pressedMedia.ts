/**
 * Safari lets a player sound by itself only when a press has touched it, and each player needs a touch of its own. So
 * every press touches those that are there, and makes some for what will speak later. Only browsers load this file.
 */
type Elements = { audio: HTMLAudioElement; video: HTMLVideoElement }

/** As many as are made between two presses. Whoever swipes from clip to clip presses nothing. */
const SPARES = { audio: 8, video: 12 }

const spares: { [Kind in keyof Elements]: Elements[Kind][] } = { audio: [], video: [] }
const untouched = new Set<HTMLMediaElement>()

/** It counts although nothing changes, and disturbs no sound. */
function touch(element: HTMLMediaElement) {
  element.muted = !element.muted
  element.muted = !element.muted
}

function makeSpares<Kind extends keyof Elements>(kind: Kind) {
  while (spares[kind].length < SPARES[kind]) {
    const element = document.createElement(kind) as Elements[Kind]
    touch(element)
    spares[kind].push(element)
  }
}

/** Calls whenever the browser lets the page begin to sound. */
export function onPress(listener: () => void): void {
  // The page's own clicks are none.
  const hear = () => navigator.userActivation?.isActive !== false && listener()
  for (const press of ['click', 'keydown']) globalThis.window?.addEventListener(press, hear, true)
}

onPress(() => {
  untouched.forEach(touch)
  untouched.clear()
  makeSpares('audio')
  makeSpares('video')
})

export function createMediaElement<Kind extends keyof Elements>(kind: Kind): Elements[Kind] {
  const spare = spares[kind].pop()
  if (spare) return spare
  const element = document.createElement(kind) as Elements[Kind]
  untouched.add(element)
  return element
}
