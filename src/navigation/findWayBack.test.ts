import type { Href } from 'expo-router'
import { findWayBack } from './findWayBack'

const ROLE_PLAY = '/(tabs)/library/tabs/roleplay'
const tabs = (name: string) => ({
  name: 'tabs',
  state: { index: 1, routes: [{ name: 'alphabet' }, { name }] },
})
const uncover = (name: string) => ({ action: { type: 'POP_TO', payload: { name, merge: true } } })
const [run, roadmap] = [{ name: 'video-simulation' }, { name: 'roadmap' }]

test.each([
  ['/(tabs)/library/course', '/library/run', [tabs('roleplay'), run], uncover('tabs')],
  ['/(tabs)/library/course', '/library/run', [tabs('voca'), run], { href: ROLE_PLAY }],
  ['/(tabs)/library/course', '/library/run', [tabs('voca'), { name: 'course' }, run], uncover('course')],
  ['/(tabs)/story/roadmap', '/story/run', [{ name: 'index' }, roadmap, run], uncover('roadmap')],
  ['/(tabs)/story/roadmap', '/story/launcher', [{ name: 'launcher' }], { href: '/(tabs)/story/roadmap' }],
  [
    ROLE_PLAY,
    '/story/run',
    [{ name: 'index' }, run],
    { action: { type: 'POP_TO_TOP' }, href: ROLE_PLAY, isInOtherTab: true },
  ],
  [
    ROLE_PLAY,
    '/story/run',
    [run],
    { action: expect.objectContaining({ type: 'RESET' }), href: ROLE_PLAY, isInOtherTab: true },
  ],
  ['/onboarding', '/story/run', [run], { href: '/onboarding' }],
])('to %s from %s over %j', (target, from, routes, way) =>
  expect(findWayBack(target as Href, from, { routes })).toEqual(way),
)
