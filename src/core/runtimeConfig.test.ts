import { normalizeSupabaseUrlForRuntime } from './runtimeConfig'

test.each([
  ['http://192.168.1.20:8090/x', 'android', false, 'http://10.0.2.2:8090/x'],
  ['http://192.168.1.20:8090/x', 'ios', false, 'http://127.0.0.1:8090/x'],
  ['http://192.168.1.20:8090', 'android', true, 'http://192.168.1.20:8090'],
  ['http://172.16.0.1', 'android', false, 'http://10.0.2.2'],
  ['http://172.31.255.1', 'ios', false, 'http://127.0.0.1'],
  ['http://172.15.0.1', 'android', false, 'http://172.15.0.1'],
  ['http://10.1.2.3', 'ios', false, 'http://127.0.0.1'],
  ['https://abc.backend.test', 'android', false, 'https://abc.backend.test'],
  ['no address', 'android', false, 'no address'],
] as const)('%s on %s (physical: %s)', (url, platform, isPhysicalDevice, expected) => {
  expect(normalizeSupabaseUrlForRuntime(url, { platform, isPhysicalDevice })).toBe(expected)
})
