import { LoggerService } from '@/core/loggerService'

export const warnOfRoom = (what: string, error: unknown) =>
  LoggerService.warn('ChatRoomScreen', what, { error })
