// Waiting ends as soon as what is awaited is there; the limits only matter on a busy machine.
if (typeof document !== 'undefined') require('@testing-library/dom').configure({ asyncUtilTimeout: 10_000 })
