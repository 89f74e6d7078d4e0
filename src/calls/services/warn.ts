import { LoggerService } from '@/core/loggerService'

export const warnAs =
  (category: string) =>
  (message: string, error: unknown, details: object = {}) =>
    LoggerService.warn(category, message, { error, ...details })

export const warnOfCall = warnAs('CallPracticeScreen')
export const warnOfRoom = warnAs('ChatRoomScreen')
