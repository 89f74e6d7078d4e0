import { NativeModule } from 'expo-modules-core'

let languageTags = [process.env.PHONE_LANGUAGE ?? 'en-US']

const native = Object.assign(new NativeModule<{ onLocaleSettingsChanged(): void }>(), {
  getLocales: () =>
    languageTags.map((languageTag) => ({ languageTag, languageCode: languageTag.split('-')[0] })),
})

/** The owner picks languages for the app in the settings. iOS ends the app, Android tells it. */
export function chooseLanguages(...tags: string[]) {
  if (process.env.EXPO_OS === 'ios') throw new Error('iOS would have ended the app')
  languageTags = tags
  native.emit('onLocaleSettingsChanged')
}

export const addLocaleListener = (listener: () => void) =>
  native.addListener('onLocaleSettingsChanged', listener)
export default native
