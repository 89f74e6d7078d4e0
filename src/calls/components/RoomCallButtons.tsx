import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/ui/IconButton'
import { semanticColors } from '@/ui/semanticColors'
import type { CallOrigin } from '../hooks/useCallGate'
import { CalendarIcon, CORAL, PhoneIcon } from './look'

type Props = { canCall: boolean; busyWith: CallOrigin | null; onCall: () => void; onSchedule: () => void }

export function RoomCallButtons({ canCall, busyWith, onCall, onSchedule }: Props) {
  const { t } = useTranslation('common')
  const colorOf = (origin: CallOrigin) => (busyWith === origin ? CORAL : semanticColors.white)
  return (
    <View style={styles.row}>
      <IconButton
        icon={PhoneIcon}
        size={22}
        color={colorOf('direct_call')}
        label={t('chat.call.start')}
        disabled={!canCall}
        onPress={onCall}
        testID="chat-room-call-button"
      />
      <IconButton
        icon={CalendarIcon}
        size={22}
        color={colorOf('schedule_sheet')}
        label={t('chat.call.schedule')}
        onPress={onSchedule}
        testID="chat-room-schedule-call-button"
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
