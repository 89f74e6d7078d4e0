import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'

export const warnOfRoom = (what: string, error: unknown) =>
  LoggerService.warn('ChatRoomScreen', what, { error: messageOf(error) })
