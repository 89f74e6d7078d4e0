import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'
import { useTouchShield } from '@/ui/useTouchShield'
import { pad2 } from '../model/durations'
import {
  formatScheduleTimeFromWheelParts,
  getScheduleTimeWheelParts,
  type ScheduleWheelParts,
  WHEEL_ROW_HEIGHT,
} from '../model/schedule'
import { DIMMED, fadeIn, slideUp } from './look'
import { ScheduleTimeWheelColumn } from './ScheduleTimeWheelColumn'

type Props = {
  timeText: string
  bottomInset: number
  onChangeTime: (timeText: string) => void
  onClose: () => void
}

const HOURS = Array.from({ length: 12 }, (_, index) => String(index + 1))
const MINUTES = Array.from({ length: 60 }, (_, index) => pad2(index))
const PERIODS = ['AM', 'PM'] as const

/** Three wheels over the lower part of the schedule. Every turn counts at once. */
export function ScheduleAndroidTimePickerSheet({ timeText, bottomInset, onChangeTime, onClose }: Props) {
  const { t } = useTranslation('common')
  const parts = getScheduleTimeWheelParts(timeText)
  const change = (part: Partial<ScheduleWheelParts>) =>
    onChangeTime(formatScheduleTimeFromWheelParts({ ...parts, ...part }))
  const layer = useRef<ViewInstance>(null)
  useModalFocus(layer, onClose)
  useTouchShield()
  return (
    <MovingView ref={layer} role="dialog" aria-modal accessibilityViewIsModal style={[styles.layer, fadeIn]}>
      <Pressable
        role="button"
        aria-label={t('chat.call.timePicker.done')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <MovingView style={[styles.panel, { paddingBottom: bottomInset + spacing.lg }, slideUp]}>
        <View style={styles.header}>
          <AppText role="heading" variant="heading" style={styles.title}>
            {t('chat.call.timePicker.title')}
          </AppText>
          <Button
            size="small"
            kind="dark"
            title={t('chat.call.timePicker.done')}
            onPress={onClose}
            testID="chat-call-schedule-time-picker-done"
          />
        </View>
        <View style={styles.wheels}>
          <View style={styles.band} />
          <ScheduleTimeWheelColumn
            testID="chat-call-schedule-time-picker-hour"
            label={t('chat.call.timePicker.hour')}
            width={82}
            items={HOURS}
            selectedIndex={parts.hour12 - 1}
            onSelectIndex={(index) => change({ hour12: index + 1 })}
          />
          <AppText variant="title">:</AppText>
          <ScheduleTimeWheelColumn
            testID="chat-call-schedule-time-picker-minute"
            label={t('chat.call.timePicker.minute')}
            width={82}
            items={MINUTES}
            selectedIndex={parts.minute}
            onSelectIndex={(minute) => change({ minute })}
          />
          <ScheduleTimeWheelColumn
            testID="chat-call-schedule-time-picker-period"
            label={PERIODS.join(' / ')}
            width={96}
            items={PERIODS}
            selectedIndex={PERIODS.indexOf(parts.period)}
            onSelectIndex={(index) => change({ period: index === 0 ? 'AM' : 'PM' })}
          />
        </View>
      </MovingView>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: DIMMED, outlineWidth: 0 },
  backdrop: { flex: 1 },
  panel: {
    gap: spacing.md,
    padding: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  band: {
    position: 'absolute',
    top: 2 * WHEEL_ROW_HEIGHT,
    left: 0,
    right: 0,
    height: WHEEL_ROW_HEIGHT,
    borderRadius: radius.md,
    backgroundColor: semanticColors.pointSoft,
  },
})
