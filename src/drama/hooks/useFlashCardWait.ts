import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { confirmDialog } from '@/platform/dialog'

const BUILD_LIMIT_MS = 15_000

/**
 * Builds one lesson at a time, and says so when that fails; `onFailed` comes after that. `isWanted`: the learner
 * still waits for it.
 */
export function useFlashCardWait(isWanted: () => boolean) {
  const { t } = useTranslation('common')
  /** Also while it is said that it failed, when nothing is built any more. */
  const isBusy = useRef(false)
  const [isBuilding, setBuilding] = useState(false)

  async function start<Built>(
    build: () => Promise<Built>,
    open: (built: Built) => void,
    onFailed: () => void,
  ) {
    if (isBusy.current) return
    isBusy.current = true
    setBuilding(true)
    try {
      const built = await withTimeLimit(build(), BUILD_LIMIT_MS)
      if (isWanted()) open(built)
    } catch (error) {
      LoggerService.error('DramaRoute', 'Failed to start drama flash cards', error)
      if (!isWanted()) return
      setBuilding(false)
      await confirmDialog({ title: t('drama.flashCardsFailed'), text: t('waiting.advice') })
      onFailed()
    } finally {
      isBusy.current = false
      setBuilding(false)
    }
  }

  return { isBuilding, start }
}
