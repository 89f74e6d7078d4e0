/**
 * Files of the key-value store. Like the library it keeps bytes without a type, gives a process one view of each
 * file, and finds nothing in a file that has another key than it was asked with: the first write then replaces it.
 */
type File = { key: string; entries: Map<string, Buffer> }
type Options = { id: string; encryptionKey?: string; encryptionType?: 'AES-128' | 'AES-256' }

const files = new Map<string, File>()
const opened = new Map<string, ReturnType<typeof open>>()

/** The app is closed and started again; its files stay. */
export const endProcess = () => opened.clear()
export const removeFiles = () => files.clear()
export const keyOfFile = (id: string) => files.get(id)?.key
/** What lies on the phone, by file. */
export const contents = () =>
  [...files].flatMap(([id, { entries }]) => [...entries].map(([key, bytes]) => `${id}/${key}: ${bytes}`))

function lengthMark(length: number): number[] {
  return length < 128 ? [length] : [(length % 128) + 128, ...lengthMark(Math.floor(length / 128))]
}

function readLength(bytes: Buffer) {
  let [length, at] = [0, 0]
  for (let byte = 128; byte >= 128; at += 1) {
    byte = bytes[at] ?? 0
    length += (byte % 128) * 128 ** at
  }
  return { length, at }
}

function toBytes(value: string | number | boolean): Buffer {
  if (typeof value === 'boolean') return Buffer.from([Number(value)])
  if (typeof value === 'string') {
    const text = Buffer.from(value)
    return Buffer.concat([Buffer.from(lengthMark(text.length)), text])
  }
  const bytes = Buffer.alloc(8)
  bytes.writeDoubleLE(value)
  return bytes
}

function checkKey(key: string, type: Options['encryptionType']) {
  const limit = type === 'AES-256' ? 32 : 16
  if (Buffer.byteLength(key) > limit)
    throw new Error(`\`encryptionKey\` cannot be longer than ${limit} bytes`)
}

function open({ id, encryptionKey = '', encryptionType }: Options) {
  checkKey(encryptionKey, encryptionType)
  const stored = files.get(id)
  let file: File = stored?.key === encryptionKey ? stored : { key: encryptionKey, entries: new Map() }
  if (!stored) files.set(id, file)
  const write = (change: () => void) => {
    files.set(id, file)
    change()
  }

  return {
    set(key: string, value: string | number | boolean) {
      if (key === '') throw new Error('Cannot set a value for an empty key!')
      write(() => file.entries.set(key, toBytes(value)))
    },
    getString(key: string) {
      const bytes = file.entries.get(key)
      if (!bytes) return
      const { length, at } = readLength(bytes)
      return at + length > bytes.length ? undefined : bytes.toString('utf8', at, at + length)
    },
    getBoolean(key: string) {
      const bytes = file.entries.get(key)
      return bytes && readLength(bytes).length !== 0
    },
    getNumber(key: string) {
      const bytes = file.entries.get(key)
      return bytes && bytes.length >= 8 ? bytes.readDoubleLE() : undefined
    },
    contains: (key: string) => file.entries.has(key),
    getAllKeys: () => [...file.entries.keys()],
    remove(key: string) {
      const isThere = file.entries.has(key)
      if (isThere) write(() => file.entries.delete(key))
      return isThere
    },
    clearAll: () => write(() => file.entries.clear()),
    encrypt(key: string, type: Options['encryptionType']) {
      checkKey(key, type)
      file = { key, entries: file.entries }
      files.set(id, file)
    },
  }
}

/** A second call gets the first one's view, whatever key it brings. */
export function createMMKV(options: Options) {
  const store = opened.get(options.id) ?? open(options)
  opened.set(options.id, store)
  return store
}

export const existsMMKV = (id: string) => files.has(id)

export function deleteMMKV(id: string) {
  // The library calls each store again when the app returns or memory runs short.
  if (opened.has(id)) throw new Error(`The store ${id} is in use: a phone would free it and then call it`)
  return files.delete(id)
}
