import { create } from 'zustand'
import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'

const KEY = 'dede-vu-selected-character'
const preferences = openStore('dede-vu-course-preferences', { encrypted: true })

type CharacterSelection = {
  /** "" when no character is selected. */
  selectedCharacterKey: string
  selectedCharacterId: string | null
  setCharacterSelection(key: string, id: string | null): void
}

function readKey(): string {
  try {
    return preferences.getString(KEY) ?? ''
  } catch {
    return ''
  }
}

/** The character a learner studies with, kept on the device. */
export const useCharacterStore = create<CharacterSelection>()((set, get) => ({
  selectedCharacterKey: readKey(),
  selectedCharacterId: null,
  setCharacterSelection: (key, id) => {
    const { selectedCharacterKey, selectedCharacterId } = get()
    if (key === selectedCharacterKey && id === selectedCharacterId && key === readKey()) return
    try {
      preferences.set(KEY, key)
    } catch (error) {
      LoggerService.warn('useCharacterStore', 'Selected character could not be kept', { error })
    }
    set({ selectedCharacterKey: key, selectedCharacterId: id })
  },
}))
