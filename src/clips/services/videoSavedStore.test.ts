import type { SavedClipEntry } from './videoSavedStore'

const KEY = 'clip_saved_v1'

/** A fresh start of the app on a device with these bookmarks. */
async function start(stored: unknown) {
  jest.resetModules()
  const { asyncStore } = require('@/platform/asyncStore') as typeof import('@/platform/asyncStore')
  const { useVideoSavedStore } = require('./videoSavedStore') as typeof import('./videoSavedStore')
  jest.spyOn(require('@/core/loggerService').LoggerService, 'warn').mockImplementation(() => {})
  await asyncStore.set(KEY, JSON.stringify(stored))
  const idsOf = (entries: SavedClipEntry[]) => entries.map(({ videoId }) => videoId)
  return {
    asyncStore,
    store: useVideoSavedStore.getState(),
    shown: () => idsOf(useVideoSavedStore.getState().entries),
    async stored() {
      await useVideoSavedStore.getState().hydrate()
      return idsOf(JSON.parse((await asyncStore.get(KEY)) ?? ''))
    },
  }
}

const old = [{ videoId: 'old', savedAt: 1 }]

test('a save before the bookmarks are loaded joins them', async () => {
  const { store, shown, stored } = await start([...old, { videoId: 3, savedAt: 1 }, { videoId: 'undated' }])
  store.save('new')
  expect(shown()).toEqual(['new'])
  expect(await stored()).toEqual(['new', 'old'])
  expect(shown()).toEqual(['new', 'old'])
})

test('while the bookmarks cannot be read, neither a save nor "Clear all" wipes them', async () => {
  const { asyncStore, store, stored } = await start(old)
  const read = jest.spyOn(asyncStore, 'get').mockRejectedValue(new Error('busy'))
  await store.hydrate()
  store.save('cleared')
  store.clear()
  store.save('new')
  await store.hydrate()
  read.mockRestore()
  expect(await stored()).toEqual(['new', 'old'])
})

test('a change that could not be written goes with the next', async () => {
  const { asyncStore, store, stored } = await start(old)
  await store.hydrate()
  jest.spyOn(asyncStore, 'set').mockRejectedValueOnce(new Error('full'))
  store.toggle('old')
  store.toggle('new')
  expect(await stored()).toEqual(['new'])
})

test('the 1001st bookmark drops the oldest', async () => {
  const { store, stored } = await start(
    Array.from({ length: 1000 }, (_, at) => ({ videoId: `${at}`, savedAt: 1 })),
  )
  store.save('new')
  const ids = await stored()
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([1000, 'new', '998'])
})
