import { goToChatCall, presentFakeIncomingCall } from '@/navigation/routerHrefs'

export type CallSource = 'direct' | 'scheduled'
export type CallInvitationStatus = 'idle' | 'incoming' | 'active' | 'ended'

export type CallInvitationState = Readonly<{
  status: CallInvitationStatus
  callId: string | null
  sessionId: string | null
  callerName: string | null
  source: CallSource | null
}>

type CallRequest = {
  sessionId: string
  callerName: string
  callId?: string
  source?: CallSource
  entryPoint?: string
}
type AnsweredCall = Omit<CallRequest, 'callerName'>

const NO_CALL = { callId: null, sessionId: null, callerName: null, source: null }

export const makeCallId = () => `call_${Date.now()}_${Math.floor(Math.random() * 100_000)}`

const openAnsweredCallRoute = ({ entryPoint, ...call }: AnsweredCall) =>
  goToChatCall({ ...call, entryPoint: entryPoint ?? 'scheduled_call' })

/** Starts calls. They ring inside the app: the phone's own call screen knows nothing of them. */
class CallInvitationServiceClass {
  private state: CallInvitationState = { status: 'idle', ...NO_CALL }
  private isRoutingReady = false
  private waiting: AnsweredCall | null = null

  getState = (): CallInvitationState => this.state

  /** Lets it ring. */
  async startDirectCall(request: CallRequest & { characterKey: string }): Promise<void> {
    const { sessionId, callerName, callId = makeCallId(), source = 'direct' } = request
    this.state = { status: 'incoming', callId, sessionId, callerName, source }
    presentFakeIncomingCall({ ...request, callId, source })
  }

  /** Opens a call that counts as answered, as soon as no redirect of the sign-in can undo that. */
  async displayIncomingCall(request: CallRequest & { timeoutMs?: number }) {
    const { sessionId, callerName, entryPoint, callId = makeCallId(), source = 'scheduled' } = request
    this.state = { status: 'active', callId, sessionId, callerName, source }
    this.waiting = { sessionId, callId, source, entryPoint }
    this.openWaiting()
    return { callId, sessionId, callerName, source }
  }

  endActiveCall(): void {
    this.state = { status: 'ended', ...NO_CALL }
    this.waiting = null
  }

  setAuthRoutingReady(isReady: boolean): void {
    this.isRoutingReady = isReady
    // Not from within the sign-in's own step, which may be followed by a move.
    if (this.waiting) setTimeout(() => this.openWaiting())
  }

  /** The phone shows no call of ours, so there is none to take away. */
  dismissNativeCallForDebug(_uuid: string): void {}

  private openWaiting(): void {
    const call = this.waiting
    if (!call || !this.isRoutingReady) return
    this.waiting = null
    openAnsweredCallRoute(call)
  }
}

export const CallInvitationService = new CallInvitationServiceClass()
