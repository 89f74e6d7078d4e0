import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'

export const warnAs =
  (category: string) =>
  (message: string, error: unknown, details: object = {}) =>
    LoggerService.warn(category, message, { error: messageOf(error), ...details })

export const warnOfCall = warnAs('CallPracticeScreen')
export const warnOfRoom = warnAs('ChatRoomScreen')
