import type { Ref } from 'react'
// biome-ignore lint/style/noRestrictedImports: everybody else takes the field below
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native'
import { largestText } from './textSize'

/** A field to write in, whose letters grow no further than the app's other texts. */
export const TextField = (props: TextInputProps & { ref?: Ref<TextInputInstance> }) => (
  <TextInput
    maxFontSizeMultiplier={largestText}
    // A browser doesn't know `submitBehavior`, only its older name.
    blurOnSubmit={props.submitBehavior === 'submit' ? false : undefined}
    {...props}
  />
)
