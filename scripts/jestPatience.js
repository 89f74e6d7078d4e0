// Waiting ends as soon as what is awaited is there; the limits only matter on a busy machine.
if (typeof document !== 'undefined') require('@testing-library/dom').configure({ asyncUtilTimeout: 10_000 })

// What most tests prepare is a backend: the work of a second, for which a busy machine has needed more than a minute.
const { beforeAll: prepare } = globalThis
globalThis.beforeAll = (work) => prepare(work, 600_000)
