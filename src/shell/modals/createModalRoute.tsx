import { type Href, router, useLocalSearchParams } from 'expo-router'
import { type ComponentType, useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { asModalRoutePayload, type ModalRouteSnapshot } from '@/navigation/modalRoutePayload'
import { type RawRouteParams, readStringParam } from '@/navigation/routeParamReaders'
import { peekRoutePayload, releaseRoutePayload } from '@/navigation/routePayloadRegistry'
import { runAfterRouteDismiss } from '@/navigation/runAfterRouteDismiss'
import { FadeFrame, SheetFrame } from '@/platform/sheet'
import type { SheetLook } from '@/platform/sheet/types'
import { FormSheetSafeAreaView } from '@/ui/FormSheetSafeAreaView'
import { useLeaveRoute } from './useLeaveRoute'

type Callback = (argument?: unknown) => void

interface ModalRouteSpec<Props> {
  /** Callbacks that reach the owner at once; the modal closes then. */
  immediate?: readonly (keyof Props & string)[]
  /** Callbacks that reach the owner when the modal is gone. */
  deferred?: readonly (keyof Props & string)[]
  /** Callbacks of these lists that hand over their one argument. */
  withArgument?: readonly (keyof Props & string)[]
  sheet?: SheetLook
}

const nothingToWatch = () => () => {}
const isOwnPath = (from: string | undefined) => from !== undefined && /^\/[^/\\]/.test(from)

/**
 * The route that draws a modal component's content. One showing gives its owner exactly one answer: a
 * callback of the content, or the notice that the learner left without one.
 */
export function createModalRoute<Props extends object>(
  Content: ComponentType<Props>,
  { immediate = [], deferred = [], withArgument = [], sheet }: ModalRouteSpec<Props>,
) {
  return function ModalRoute() {
    const leave = useLeaveRoute()
    const params = useLocalSearchParams() as RawRouteParams
    const payloadId = readStringParam(params.payloadId)
    const from = readStringParam(params.from)
    // Peeked on every render and answered from memory; after a restart there is nothing left to show.
    const payload = asModalRoutePayload(peekRoutePayload(payloadId))
    const snapshot = useSyncExternalStore<ModalRouteSnapshot | null>(
      payload?.subscribe ?? nothingToWatch,
      () => payload?.getSnapshot() ?? null,
      () => null,
    )
    const [state] = useState({ answered: false, props: null as Record<string, unknown> | null })
    const [closing, setClosing] = useState(false)
    const close = useCallback(() => setClosing(true), [])

    useEffect(() => {
      if (!payload) {
        if (isOwnPath(from)) router.dismissTo(from as Href)
        else leave()
        return
      }
      return () => {
        if (!state.answered) {
          state.answered = true
          payload.closeFromRouteDismiss()
        }
        releaseRoutePayload(payloadId)
      }
    }, [payload, payloadId, from, leave, state])

    useEffect(() => {
      if (!snapshot || snapshot.visible) return
      state.answered = true
      close()
    }, [snapshot, state, close])

    const answers = useMemo(() => {
      const wrap = (name: string, later: boolean): Callback => {
        return (argument) => {
          if (!state.answered) {
            state.answered = true
            const callback = state.props?.[name] as Callback | undefined
            const tell = () =>
              (withArgument as readonly string[]).includes(name) ? callback?.(argument) : callback?.()
            if (later) runAfterRouteDismiss(tell)
            else tell()
          }
          close()
        }
      }
      return Object.fromEntries([
        ...immediate.map((name) => [name, wrap(name, false)]),
        ...deferred.map((name) => [name, wrap(name, true)]),
      ])
    }, [state, close])

    // A sheet that is leaving keeps its last content.
    if (snapshot?.visible) state.props = snapshot.contentProps
    if (!payload || !state.props) return null
    const content = <Content {...(state.props as Props)} {...answers} />
    const frame = { closing, onClosed: leave, onDismiss: close }
    if (!sheet) return <FadeFrame {...frame}>{content}</FadeFrame>
    return (
      <SheetFrame look={sheet} {...frame}>
        <FormSheetSafeAreaView
          backgroundColor={sheet.background}
          sizing={sheet.detents === 'fitToContents' ? 'content' : 'fill'}
        >
          {content}
        </FormSheetSafeAreaView>
      </SheetFrame>
    )
  }
}
