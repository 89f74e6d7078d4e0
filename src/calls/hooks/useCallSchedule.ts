import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useOneAtATime } from '@/core/useOneAtATime'
import { confirmDialog } from '@/platform/dialog'
import {
  changeScheduleTime,
  getComingCalls,
  getNextScheduledDates,
  getScheduleSelectionsFromSchedules,
  type ScheduleSelection,
  toggleScheduleDay,
} from '../model/schedule'
import { EpisodeChatCallScheduleService } from '../services/episodeChatCallScheduleService'
import { replaceSchedule } from '../services/replaceSchedule'
import { chatScheduleTracking } from '../services/tracking'
import { warnOfRoom } from '../services/warn'
import type { ChatRoomCallValues } from '../types'
import type { CallGate } from './useCallGate'

/** The sheet in which calls are booked. It opens only on a schedule that has been read, since saving replaces it. */
export function useCallSchedule(room: ChatRoomCallValues, gate: CallGate) {
  const { callSessionId: sessionId, characterKey, chatName } = room
  const { t } = useTranslation('common')
  const [visible, setVisible] = useState(false)
  const [selections, setSelections] = useState<ScheduleSelection[]>([])
  const [lacksDay, setLacksDay] = useState(false)
  /** Then saving no day at all takes them back. */
  const hasCalls = useRef(false)

  /** How many calls are booked; null when that can't be said. */
  const load = async () => {
    try {
      const pending = await EpisodeChatCallScheduleService.listPendingCallsForSession(sessionId)
      const calls = getComingCalls(pending, new Date())
      setSelections(getScheduleSelectionsFromSchedules(calls))
      setLacksDay(false)
      hasCalls.current = calls.length > 0
      return calls.length
    } catch (error) {
      warnOfRoom('Failed to load call schedules', error, { sessionId })
      return null
    }
  }

  const openCallScheduleSheet = (source: 'header_button' | 'auto_after_call') =>
    gate.pass('schedule_sheet', async () => {
      const existingScheduleCount = await load()
      if (!gate.isInFront()) return
      if (existingScheduleCount === null)
        return void confirmDialog({ title: '', text: t('chat.call.scheduleLoadFailed') })
      setVisible(true)
      chatScheduleTracking.trackSheetOpen({ sessionId, source, existingScheduleCount })
    })

  const [handleSubmitScheduleCall, isSubmitting] = useOneAtATime(async () => {
    const dates = getNextScheduledDates(selections, new Date())
    if (!dates) return
    if (dates.length === 0 && !hasCalls.current) return setLacksDay(true)
    try {
      const previousScheduleCount = await replaceSchedule({ sessionId, characterKey, name: chatName }, dates)
      const change = { sessionId, previousScheduleCount }
      if (dates.length === 0) {
        chatScheduleTracking.trackScheduleDelete(change)
        void confirmDialog({ title: '', text: t('chat.call.scheduleCleared') })
      } else chatScheduleTracking.trackScheduleSubmit({ ...change, selectedDayCount: dates.length })
      setVisible(false)
    } catch (error) {
      warnOfRoom('Call scheduling failed', error, { sessionId })
      void confirmDialog({ title: '', text: t('chat.call.scheduleFailed') })
      // Some may have been booked all the same.
      hasCalls.current = true
    }
  })

  const edit = (change: (held: ScheduleSelection[]) => ScheduleSelection[]) => {
    if (!isSubmitting) setSelections(change)
  }

  return {
    openCallScheduleSheet,
    sheet: {
      visible,
      chatName,
      characterKey,
      selections,
      isSubmitting,
      lacksDay: lacksDay && selections.length === 0,
      onToggleDay: (weekday: number) => edit((held) => toggleScheduleDay(held, weekday)),
      onChangeTime: (weekday: number, timeText: string) =>
        edit((held) => changeScheduleTime(held, weekday, timeText)),
      onSubmit: handleSubmitScheduleCall,
      onClose() {
        if (isSubmitting) return
        setVisible(false)
        chatScheduleTracking.trackSheetDismiss({ sessionId })
      },
    },
  }
}
