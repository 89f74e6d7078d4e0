import { microphone } from './index.web'

test('a browser is asked for the microphone only where it has a recogniser that would listen', async () => {
  Object.assign(navigator, { permissions: { query: async () => ({ state: 'denied' }) } })
  expect((await microphone.ask()).status).toBe('granted')
  Object.assign(globalThis, { SpeechRecognition: class {} })
  expect((await microphone.ask()).status).toBe('denied')
})
