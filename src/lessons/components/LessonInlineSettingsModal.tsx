import { X } from 'lucide-react-native'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from 'react-native-reanimated'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing, touchTarget } from '@/ui/tokens'

export type LessonInlineSettingsModalProps = {
  visible: boolean
  showRoman: boolean
  onClose: () => void
  onToggleRoman: () => void
}

/** The sheet behind the lesson's gear. It stands inside the lesson, over everything else. */
export function LessonInlineSettingsModal(props: LessonInlineSettingsModalProps) {
  return props.visible ? <SettingsSheet {...props} /> : null
}

function SettingsSheet({ showRoman, onClose, onToggleRoman }: LessonInlineSettingsModalProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose()
      return true
    })
    return () => subscription.remove()
  }, [onClose])

  return null
}
