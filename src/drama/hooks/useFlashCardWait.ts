import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import { withTimeLimit } from '@/core/withTimeLimit'
import { useHere } from '@/navigation/useHere'
import { confirmDialog } from '@/platform/dialog'
import { getFailureAdvice } from '@/ui/failure'

const BUILD_LIMIT_MS = 15_000

/** Builds one lesson at a time, for as long as the learner waits for it on this screen, and says so when that fails. */
export function useFlashCardWait() {
  const { t } = useTranslation('common')
  const { stay } = useHere()
  const [build, isBuilding] = useOneAtATime(
    (prepare: () => Promise<() => void>, onFailed: () => void) =>
      withTimeLimit(prepare(), BUILD_LIMIT_MS).catch((error: unknown) => {
        LoggerService.error('DramaRoute', 'Failed to start drama flash cards', error)
        return () =>
          void confirmDialog({ title: t('drama.flashCardsFailed'), text: getFailureAdvice() }).then(onFailed)
      }),
    stay,
  )

  /** `prepare` gives the way to the lesson, `onFailed` comes after the learner has read that there is none. */
  async function start(prepare: () => Promise<() => void>, onFailed: () => void) {
    const isWanted = stay()
    const goOn = await build(prepare, onFailed)
    if (isWanted()) goOn?.()
  }

  return { isBuilding, start }
}
