import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { createElement, type ElementType } from 'react'
import { Text, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { takeFaults } from './harness/faults'
import { render } from './harness/render'
import { find } from './harness/screen'

const fade = { animationName: { from: { opacity: 0 } }, animationDuration: 200 }

/** The checks reach into the libraries: an update must not switch them off unnoticed. */
test.each<[string, ElementType, object, RegExp]>([
  ['bare text', View, { children: 'Hello' }, /outside a Text/],
  ["a browser's element", 'div', {}, /browser's element/],
  ["a browser's style", View, { style: { wordBreak: 'keep-all' } }, /wordBreak.* is unknown/],
  ["a browser's unit", View, { style: { height: '100vh' } }, /is for browsers/],
  ['a face that no phone has', Text, { style: { fontFamily: 'Poppins' } }, /fontFamily.* is no face/],
  ['a shadow in em', View, { style: { boxShadow: '0 1em 2em black' } }, /is dropped/],
  ['an easing in words', Animated.View, { style: { ...fade, animationTimingFunction: 'steps(2)' } }, /steps/],
  [
    'a keyframe without a place',
    Animated.View,
    { style: { ...fade, animationName: { half: { opacity: 0 } } } },
    /half/,
  ],
])('%s is a fault', async (_, type, props, fault) => {
  const { unmount } = render(createElement(type, { ...props, testID: 'faulty' }))
  await find('faulty')
  unmount()
  expect(takeFaults()).toEqual([expect.stringMatching(fault)])
})

test('a second download of the project, in a folder named "… (1)", finds its native modules', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'zuvo (1)'))
  const caller = path.join(folder, 'caller.js')
  writeFileSync(caller, 'module.exports = (work) => work()')
  const calling: { fileName: string }[] = require(caller)(require('stacktrace-js').getSync)
  rmSync(folder, { recursive: true })
  expect(calling.map(({ fileName }) => fileName)).toContain(caller)
})
