export type LineMeta = { romanization?: string; meaning?: string }

export const AI_MESSAGE_META: ReadonlyMap<string, LineMeta> = new Map()
