import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { wholeWords } from '@/ui/tokens'
import type { ReplySuggestion } from '../model/runtime'
import { dark } from './look'

type Props = { line: Omit<ReplySuggestion, 'id'>; showRoman: boolean; isOnAccent?: boolean; testID?: string }

/** Korean, how it sounds, and what it means. */
export function LineTexts({ line, showRoman, isOnAccent, testID }: Props) {
  const color = isOnAccent ? 'white' : 'lineStrong'
  return (
    <>
      <AppText weight="medium" color="white" style={styles.korean} testID={testID}>
        {line.ko}
      </AppText>
      {showRoman && !!line.romanization && (
        <AppText variant="caption" weight="regular" color={color} style={!isOnAccent && styles.roman}>
          {line.romanization}
        </AppText>
      )}
      {!!line.translation && (
        <AppText variant="label" weight="regular" color={color}>
          {line.translation}
        </AppText>
      )}
    </>
  )
}

const styles = StyleSheet.create({ korean: { ...wholeWords, fontSize: 17 }, roman: { color: dark.hint } })
