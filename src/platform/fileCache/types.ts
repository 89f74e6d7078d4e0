export type CachedFile = { key: string /** Bytes; unknown on some systems. */; size?: number }

/**
 * Files that may go at any time, by name. A file is there as a whole or not at all: downloads get their name
 * when they are complete.
 */
export interface FileCache {
  info(key: string): Promise<{ exists: boolean; size?: number }>
  /** Rejects when the address can't be read, when the line falls silent, or when `signal` gives up. */
  download(url: string, key: string, signal?: AbortSignal): Promise<void>
  read(key: string): Promise<Uint8Array>
  write(key: string, bytes: Uint8Array): Promise<void>
  /** Does nothing when there is no such file. */
  remove(key: string): Promise<void>
  /** An address that a player takes. Valid until the app ends, never stored. */
  playableUri(key: string): Promise<string>
  /** All files, the oldest first. */
  list(): Promise<CachedFile[]>
}

export type OpenFileCache = (folder: string) => FileCache

/** Removes the files of all folders, and what the learner has recorded. */
export type ClearFileCaches = () => Promise<void>
