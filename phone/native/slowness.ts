import { type ComponentType, createElement, useState } from 'react'

/** How long single things are held back on a slow phone, at most. */
const LONGEST_MS = { answer: 3000, screen: 2000 }

let seed: number | undefined
const asked = new Map<string, number>()

/** From here on the phone and its connection are slow. */
export function slowDown(given: number) {
  seed = given
}

/** Between 0 and 1, for each text another one, and always the same. */
export function chanceOf(text: string): number {
  let hash = 2166136261
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507)
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32
}

/** Each thing has a time of its own, which the seed decides. */
export function delayOf(kind: keyof typeof LONGEST_MS, name: string): number {
  if (seed === undefined) return 0
  const times = (asked.get(name) ?? 0) + 1
  asked.set(name, times)
  return LONGEST_MS[kind] * chanceOf(`${seed} ${name} ${times}`)
}

const still = new Int32Array(new SharedArrayBuffer(4))
/** As a phone that is busy: touches and timers wait. */
const keepBusy = (ms: number) => void (ms > 0 && Atomics.wait(still, 0, 0, ms))

type RouteFile = { default?: ComponentType<object> }
const slowFiles = new Map<string, RouteFile>()

export function startSlowly(name: string, file: RouteFile): RouteFile {
  const Screen = file.default
  if (!Screen || /_layout|\+/.test(name)) return file
  const known = slowFiles.get(name)
  if (known) return known
  const slow = {
    ...file,
    default: function SlowScreen(props: object) {
      useState(() => keepBusy(delayOf('screen', name)))
      return createElement(Screen, props)
    },
  }
  slowFiles.set(name, slow)
  return slow
}
