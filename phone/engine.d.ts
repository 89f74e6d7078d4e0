/**
 * What a phone's JavaScript engine has of the language beyond the library named in tsconfig.android.json. It lacks
 * `toSorted`, for example: copy the list and sort the copy.
 */
interface ReadonlyArray<T> {
  findLast<S extends T>(fits: (value: T, index: number, list: readonly T[]) => value is S): S | undefined
  findLast(fits: (value: T, index: number, list: readonly T[]) => unknown): T | undefined
  findLastIndex(fits: (value: T, index: number, list: readonly T[]) => unknown): number
  toReversed(): T[]
  with(index: number, value: T): T[]
}

interface Array<T> extends ReadonlyArray<T> {}
