import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { ClockColor } from '@/ui/ClockColor'
import { IconButton } from '@/ui/IconButton'
import { ChevronDownIcon } from '@/ui/icons'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing } from '@/ui/tokens'
import { pad2 } from '../model/durations'
import { getScheduleTimeParts, SCHEDULE_WEEKDAYS, type ScheduleSelection } from '../model/schedule'
import { ExactTimesNote } from './ExactTimesNote'
import { ChevronLeftIcon, slideUp } from './look'
import { ScheduleAndroidTimePickerSheet } from './ScheduleAndroidTimePickerSheet'

type Props = {
  visible: boolean
  chatName: string
  characterKey: string
  selections: ScheduleSelection[]
  isSubmitting: boolean
  /** There is nothing to save yet. */
  lacksDay: boolean
  onToggleDay: (weekday: number) => void
  onChangeTime: (weekday: number, timeText: string) => void
  onClose: () => void
  onSubmit: () => void
}

function TimeRow(props: ScheduleSelection & { name: string; onPress: () => void }) {
  const { hour, minute } = getScheduleTimeParts(props.timeText)
  return (
    <PressableScale
      onPress={props.onPress}
      style={styles.time}
      testID={`chat-call-schedule-time-input-${props.weekday}`}
    >
      <AppText weight="medium" style={styles.wide}>
        {props.name}
      </AppText>
      <AppText variant="heading">{`${pad2(hour)} : ${pad2(minute)}`}</AppText>
      <ChevronDownIcon size={20} color={semanticColors.inkFaint} />
    </PressableScale>
  )
}

/** The weekdays on which a character is to call, and a time for each. */
export function CallScheduleSheet(props: Props) {
  const { visible, chatName, characterKey, selections, isSubmitting, onToggleDay, onChangeTime } = props
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const [pickedDay, setPickedDay] = useState<number | null>(null)
  const picked = selections.find(({ weekday }) => weekday === pickedDay)
  const closePicker = () => setPickedDay(null)
  const days = SCHEDULE_WEEKDAYS.map(({ value, shortKey, longKey }) => ({
    weekday: value,
    short: t(`chat.call.weekdays.${shortKey}`),
    name: t(`chat.call.weekdays.${longKey}`),
    selection: selections.find(({ weekday }) => weekday === value),
  }))

  return (
    <AppModal
      visible={visible}
      onRequestClose={picked ? closePicker : props.onClose}
      testID="chat-call-schedule"
    >
      <ClockColor color="dark" />
      <MovingView style={[styles.page, { paddingTop: top }, slideUp]}>
        <ScrollView contentContainerStyle={styles.content}>
          <IconButton
            icon={ChevronLeftIcon}
            size={28}
            label={t('chat.call.closeSchedule')}
            onPress={props.onClose}
            style={styles.close}
            testID="chat-call-schedule-close"
          />
          <View style={styles.head}>
            <CharacterPicture characterKey={characterKey} size={64} />
            <AppText role="heading" variant="title" style={styles.wide}>
              {t('chat.call.scheduleTitle', { name: chatName })}
            </AppText>
          </View>
          <View style={styles.days}>
            {days.map(({ weekday, short, name, selection }) => (
              <PressableScale
                key={weekday}
                accessibilityRole="checkbox"
                accessibilityLabel={name}
                aria-checked={!!selection}
                onPress={() => onToggleDay(weekday)}
                pressedScale={0.92}
                style={[styles.day, selection && styles.selectedDay]}
                testID={`chat-call-schedule-day-${weekday}`}
              >
                <AppText variant="label" weight="semibold" color={selection ? 'white' : 'ink'}>
                  {short}
                </AppText>
              </PressableScale>
            ))}
          </View>
          {selections.length === 0 && (
            <AppText
              key={String(props.lacksDay)}
              role={props.lacksDay ? 'alert' : undefined}
              variant="label"
              weight={props.lacksDay ? 'semibold' : undefined}
              color={props.lacksDay ? 'pointDeep' : 'inkFaint'}
              center
              style={styles.hint}
              testID="chat-call-schedule-hint"
            >
              {t('chat.call.selectDayHint')}
            </AppText>
          )}
          {days.map(
            ({ weekday, name, selection }) =>
              selection && (
                <TimeRow
                  key={weekday}
                  {...selection}
                  name={name}
                  onPress={() => isSubmitting || setPickedDay(weekday)}
                />
              ),
          )}
          {selections.length > 0 && <ExactTimesNote />}
        </ScrollView>
        <View style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>
          <Button
            title={isSubmitting ? t('chat.call.scheduling') : t('chat.call.submitSchedule')}
            accessibilityLabel={t('chat.call.submitSchedule')}
            disabled={isSubmitting}
            onPress={() => {
              closePicker()
              props.onSubmit()
            }}
            testID="chat-call-schedule-submit"
          />
        </View>
        {picked && (
          <ScheduleAndroidTimePickerSheet
            key={picked.weekday}
            timeText={picked.timeText}
            bottomInset={bottom}
            onChangeTime={(timeText) => onChangeTime(picked.weekday, timeText)}
            onClose={closePicker}
          />
        )}
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  content: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingVertical: 10 },
  close: { marginLeft: -spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  wide: { flex: 1 },
  days: { flexDirection: 'row', gap: spacing.xs, marginVertical: spacing.md },
  day: {
    flex: 1,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    ...outline,
  },
  selectedDay: { borderColor: semanticColors.ink, backgroundColor: semanticColors.ink },
  hint: { marginTop: spacing.xl },
  time: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
    ...outline,
  },
  footer: { paddingHorizontal: spacing.screen, paddingTop: spacing.md },
})
