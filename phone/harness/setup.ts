import '../native'
import { takeFaults, watchAnimations, watchConsole } from './faults'

watchConsole()
watchAnimations()

afterEach(() => expect(takeFaults()).toEqual([]))
