import type { DialogRequest } from './types'

/** Answers dialogs in tests: each one with the next key of the list, and keeps what was asked. */
export function fakeDialog(...answers: string[]) {
  const asked: DialogRequest<string>[] = []
  return {
    asked,
    confirmDialog: async (request: DialogRequest<string>) => {
      asked.push(request)
      const answer = answers.shift()
      if (answer === undefined) throw new Error(`No answer is left for the dialog "${request.title}"`)
      return answer
    },
    DialogHost: () => null,
  }
}
