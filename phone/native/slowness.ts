import { type ComponentType, createElement, useState } from 'react'
import { chanceOf } from '../../e2e/chanceOf'

/** How long single things are held back on a slow phone, at most. */
const LONGEST_MS = { answer: 3000, screen: 2000 }

let seed: number | undefined
const asked = new Map<string, number>()

/** From here on the phone and its connection are slow. */
export function slowDown(given: number) {
  seed = given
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
