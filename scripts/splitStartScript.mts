import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * The bundler puts every module that two screens share into one script that loads before the first screen.
 * This divides it: what the first screens use stays, the rest becomes a few dozen pieces, and a screen waits only
 * for the pieces that it uses.
 */

type Module = {
  id: number
  text: string
  /** By their place in the module's own list. */
  links: Record<number, number>
  /** Scripts of the modules that load on demand. */
  paths: Record<number, string>
  needs: number[]
}

const folder = '_expo/static/js/web'
const allRoutes = /"\.\/[^"]*\.tsx":\{[^}]*?d\[(\d+)\],d\.paths\)/g
/** The launch picture, the landing and every layout, as the route table in the entry names them. */
const firstRoutes = /"\.\/(?:index|login|[^"]*_layout)\.tsx":\{[^}]*?d\[(\d+)\],d\.paths\)/g
/** What a learner opens first from there. */
const contentRoutes = /"\.\/[^"]*\/(?:lesson-content|\[episodeId\])\.tsx":\{[^}]*?d\[(\d+)\],d\.paths\)/g
const homeRoute = /"\.\/\(tabs\)\/home\/index\.tsx":\{[^}]*?d\[(\d+)\],d\.paths\)/g
/** The scripts of `src/qa`. They, and what only they use, are never fetched ahead. */
const testTools =
  /\/(QA\w+|qa-sandbox|[^/]*scenario[^/]*|screen-types|screen-type-items|splash-preview|(npc-reaction|mux-video|callkit)-dev)-\w+\.js$/

function modulesOf(code: string): { head: string; modules: Module[] } {
  const [head = '', ...texts] = `\n${code}`.split(/\n(?=__d\()/)
  const modules = texts.map((text) => {
    const end =
      /,(\d+),(\[[^\]]*\]|\{[^}]*(?:\{[^}]*\}[^}]*)?\})\);?\s*(?:\/\/[^\n]*\s*|__r\([^\n]*\s*)*$/.exec(text)
    if (!end) throw new Error(`The bundler's scripts have a new form: …${text.slice(-120)}`)
    const { paths = {}, ...links } = JSON.parse(end[2]!.replace(/([{,])(\w+):/g, '$1"$2":'))
    const needs = Object.values<number>(links).filter((id) => id !== null && !(id in paths))
    return { id: Number(end[1]), text, links, paths, needs }
  })
  return { head: head.trim(), modules }
}

type Piece = { modules: Module[]; size: number; users: Set<string> }

/** A lesson, with the cards that the path's first lessons begin with. */
const lessonScript = /\/(?:lesson-content|LetterPronunciationRenderer|HangulTypingExercise)-\w+\.js$/
const MOST_PIECES = 32
/** How much more it counts when home, rather than another screen, loads something in vain. */
const HOME_WEIGHT = 200

/**
 * Modules that the same scripts use make one piece. Then the smallest piece joins the one where the fewest bytes
 * are loaded in vain, until few are left.
 */
function divide(
  modules: Module[],
  usedBy: Map<string, Set<number>>,
  home: string[],
  content: string[],
): Piece[] {
  const byUsers = new Map<string, Piece>()
  for (const module of modules) {
    const users = [...usedBy].filter(([, ids]) => ids.has(module.id)).map(([path]) => path)
    const piece = byUsers.get(`${users}`) ?? { modules: [], size: 0, users: new Set(users) }
    piece.modules.push(module)
    piece.size += module.text.length
    byUsers.set(`${users}`, piece)
  }
  const isHome = ({ users }: Piece) => home.some((path) => users.has(path))
  const inVain = (piece: Piece, other: Piece) =>
    piece.size *
    ([...other.users].filter((user) => !piece.users.has(user)).length +
      (isHome(other) && !isHome(piece) ? HOME_WEIGHT : 0))

  const pieces = [...byUsers.values()]
  while (pieces.length > MOST_PIECES) {
    const smallest = pieces.sort((a, b) => b.size - a.size).pop()!
    const costs = pieces.map((piece) => inVain(piece, smallest) + inVain(smallest, piece))
    const partner = pieces[costs.indexOf(Math.min(...costs))]!
    partner.modules.push(...smallest.modules)
    partner.size += smallest.size
    for (const user of smallest.users) partner.users.add(user)
  }
  // They are fetched ahead in this order: what a learner opens from home, the largest first, then what most screens use.
  const isContent = ({ users }: Piece) => content.some((path) => users.has(path))
  return [
    ...pieces.filter(isContent).sort((a, b) => b.size - a.size),
    ...pieces.filter((piece) => !isContent(piece)).sort((a, b) => b.users.size - a.users.size),
  ]
}

export function splitStartScript(build: string) {
  const scripts = readdirSync(join(build, folder)).filter((name) => name.endsWith('.js'))
  const common = scripts.find((name) => name.startsWith('__common-'))
  if (!common) return
  const read = (name: string) => readFileSync(join(build, folder, name), 'utf8')
  const { head, modules } = modulesOf(read(common))
  const shared = new Map(modules.map((module) => [module.id, module]))

  /** Everything in the shared script that these modules lead to. */
  function reach(from: Module[]) {
    const found = new Set<number>()
    const open = from.flatMap(({ needs }) => needs)
    for (let id = open.pop(); id !== undefined; id = open.pop()) {
      const module = shared.get(id)
      if (!module || found.has(id)) continue
      found.add(id)
      open.push(...module.needs)
    }
    return found
  }

  const others = scripts
    .filter((name) => name !== common && !name.startsWith('__expo-metro-runtime'))
    .map((name) => ({ path: `/${folder}/${name}`, modules: modulesOf(read(name)).modules }))
  const entry = others.find(({ path }) => path.includes('/entry-'))?.modules ?? []
  const pathsOf = (routes: RegExp) =>
    entry.flatMap(({ text, links, paths }) =>
      [...text.matchAll(routes)].map(([, place]) => paths[links[Number(place)]!]!),
    )
  const firstPaths = pathsOf(firstRoutes)
  if (firstPaths.length === 0)
    throw new Error("The first screens were not found in the bundler's route table.")
  const early = reach([
    ...entry,
    ...others.filter(({ path }) => firstPaths.includes(path)).flatMap((script) => script.modules),
  ])
  const late = modules.filter(({ id }) => !early.has(id))
  if (late.length === 0) return

  const write = (name: string, code: string) => {
    const file = `${name}-${createHash('md5').update(code).digest('hex')}.js`
    writeFileSync(join(build, folder, file), code)
    return `/${folder}/${file}`
  }
  const textOf = (list: Module[]) => list.map(({ text }) => text).join('\n')
  const earlyFile = write('__shared', `${head}\n${textOf(modules.filter(({ id }) => early.has(id)))}`)
  const usedBy = new Map(others.map(({ path, modules }) => [path, reach(modules)]))
  const usedByApp = new Map([...usedBy].filter(([path]) => !testTools.test(path)))
  const isOfApp = ({ id }: Module) => [...usedByApp.values()].some((ids) => ids.has(id))
  const pieces = [
    ...divide(late.filter(isOfApp), usedByApp, pathsOf(homeRoute), pathsOf(contentRoutes)),
    { modules: late.filter((module) => !isOfApp(module)) },
  ]
  const pieceFiles = pieces.map(({ modules }) => write('__later', textOf(modules)))
  // Not what the first modules load on demand: other languages, the crash reporter, analytics.
  const onDemand = (list: Module[]) => list.flatMap(({ paths }) => Object.values(paths))
  const screens = new Set([...pathsOf(allRoutes), ...onDemand(late)])
  const screenModules: Module[] = []
  for (const path of screens) {
    if (testTools.test(path)) continue
    const own = others.find((script) => script.path === path)?.modules ?? []
    screenModules.push(...own)
    for (const next of onDemand(own)) screens.add(next)
  }
  const screensFile = write('__screens', textOf(screenModules))
  /** The loader knows a script by the end of its address. */
  const nameOf = (path: string) => path.slice(-35)
  const needs: Record<string, number[]> = Object.fromEntries(
    others.flatMap(({ path }) => {
      const places = pieces.flatMap(({ modules }, place) =>
        modules.some(({ id }) => usedBy.get(path)!.has(id)) ? place : [],
      )
      return places.length > 0 ? [[nameOf(path), places]] : []
    }),
  )

  /** All that a lesson needs beyond home, as one script. */
  function makeLesson() {
    const own = others.filter(({ path }) => lessonScript.test(path))
    const placesFor = (paths: string[]) => new Set(paths.flatMap((path) => needs[nameOf(path)] ?? []))
    const ofHome = placesFor(pathsOf(homeRoute))
    const places = [...placesFor(own.map(({ path }) => path))]
    const beyondHome = places.filter((place) => !ofHome.has(place))
    const modules = [
      ...beyondHome.flatMap((place) => pieces[place]!.modules),
      ...own.flatMap((script) => script.modules),
    ]
    return {
      file: write('__lesson', textOf(modules)),
      pieces: beyondHome,
      base: places.filter((place) => ofHome.has(place)),
      scripts: own.map(({ path }) => nameOf(path)),
    }
  }

  const loader = readFileSync(join(import.meta.dirname, 'screenLoader.js'), 'utf8')
    .replace(/^ *(\/\*\*[\s\S]*?\*\/|\/\/.*)\n/gm, '')
    .replace(/^(?:export | +)/gm, '')
  const given = { pieces: pieceFiles, needs, screens: screensFile, lesson: makeLesson() }
  const page = join(build, 'index.html')
  writeFileSync(
    page,
    readFileSync(page, 'utf8')
      .replace(`/${folder}/${common}`, earlyFile)
      .replace('</head>', `<script>${loader}loadScreens(${JSON.stringify(given)})</script></head>`),
  )
  rmSync(join(build, folder, common))
}
