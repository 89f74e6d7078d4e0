import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { announce } from '@/platform/screenReader'
import { onSoundMissing } from '@/speech/missingSound'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { NoSoundIcon } from './icons'

const SHOWN_MS = 3500

/** Says for a moment why nothing is heard. Mount it for every showing of a card. */
export function MissingSoundNote() {
  const { t } = useTranslation('lessons')
  const text = t('screens.lessonContent.soundMissing')
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = onSoundMissing(() => {
      announce(text)
      setShown(true)
      clearTimeout(timer)
      timer = setTimeout(setShown, SHOWN_MS, false)
    })
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [text])
  if (!isShown) return null
  return (
    <View style={styles.note} testID="lesson-sound-missing">
      <NoSoundIcon size={18} color={semanticColors.inkSoft} />
      <AppText variant="caption" color="inkSoft" numberOfLines={2} style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  note: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
  },
  text: { flexShrink: 1 },
})
