import type { HangulTypingKey } from './types'

/** Phones have no keyboard of their own to listen to. */
export function useHardwareKeys(_onPress: (key: HangulTypingKey) => void, _isActive: boolean): void {}
