const PresetEnvironment = require('jest-expo/src/preset/nativeEnvironment')
const NodeSocket = require('ws')

const never = new Promise(() => {})
/** The kind of the runner's last message to a worker. */
const FAREWELL = 2

// Freeing a worker's memory takes longer than the runner waits before it complains of a worker that doesn't end.
// So one that gets no further test leaves at once, not with all the others; the system ends it quickest.
const leave = () => process.kill(process.pid, 'SIGKILL')
const isWorker = Boolean(process.send)
let leaving
if (isWorker) {
  process.once('exit', leave)
  // The next test is announced long before its environment is made.
  process.on('message', ([kind]) => (kind === FAREWELL ? leave() : clearTimeout(leaving)))
}

/** One test file is one life of the app's process: its timers, requests and sockets end with it. */
module.exports = class PhoneEnvironment extends PresetEnvironment {
  #timers = new Set()
  #sockets = new Set()
  #isOver = false

  constructor(config, context) {
    super(config, context)
    const app = this.global
    const sockets = this.#sockets
    app.process.env.EXPO_OS = config.projectConfig.testEnvironmentOptions.platform

    for (const name of ['setTimeout', 'setInterval'])
      app[name] = (work, ms, ...values) => {
        if (this.#isOver) return 0
        const timer = globalThis[name](() => {
          if (name === 'setTimeout') this.#timers.delete(timer)
          work(...values)
        }, ms)
        this.#timers.add(timer)
        // A phone's timers are numbers.
        return Number(timer)
      }

    app.nodeFetch = async (address, request) => {
      // A connection that is kept open may be closed by the backend just when a busy worker uses it again.
      const headers = new Headers(request?.headers)
      headers.set('connection', 'close')
      const answer = await this.#whileAlive(fetch(address, { ...request, headers }))
      const body = await this.#whileAlive(answer.arrayBuffer())
      return new Response(body.byteLength ? body : null, answer)
    }

    app.WebSocket = class extends NodeSocket {
      constructor(...address) {
        super(...address)
        sockets.add(this)
      }
    }
  }

  #whileAlive(promise) {
    return promise.finally(() => this.#isOver && never)
  }

  async teardown() {
    this.#isOver = true
    for (const timer of this.#timers) clearTimeout(timer)
    for (const socket of this.#sockets)
      socket
        .removeAllListeners()
        .on('error', () => {})
        .terminate()
    await super.teardown()
    // A busy worker may see that time is over before it sees the next test, so it looks a second time.
    const lookAgain = () => {
      leaving = setTimeout(leave, 100).unref()
    }
    if (isWorker) leaving = setTimeout(lookAgain, 3000).unref()
  }
}
