import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * The bundler puts every module that two screens share into one script that loads before the first screen.
 * This divides it: what the first screens use stays, the rest becomes a script of its own, which loads in idle
 * time, or at the latest before the first screen that needs it. One more script holds all screens at once, for
 * `platform/scripts`.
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
      [...text.matchAll(routes)].map(([, place]) => paths[links[Number(place)]!]),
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
  const lateFile = write('__later', textOf(late))
  // Not what the first modules load on demand: other languages, the crash reporter, analytics.
  const onDemand = (list: Module[]) => list.flatMap(({ paths }) => Object.values(paths))
  const screens = new Set([...pathsOf(allRoutes), ...onDemand(late)])
  const screenModules: Module[] = []
  for (const path of screens) {
    const own = others.find((script) => script.path === path)?.modules ?? []
    screenModules.push(...own)
    for (const next of onDemand(own)) screens.add(next)
  }
  const screensFile = write('__screens', textOf(screenModules))
  const free = others
    .filter((script) => [...reach(script.modules)].every((id) => early.has(id)))
    .map(({ path }) => path)

  const loader = `(function(){var load,later,free=${JSON.stringify(free)};
function first(){return later=later||load(${JSON.stringify(lateFile)}).catch(function(e){later=null;throw e})}
function next(path){return free.indexOf(path)<0?first().then(function(){return load(path)}):load(path)}
window.__fetchAllScreens=function(){return next(${JSON.stringify(screensFile)})};
Object.defineProperty(window,'__loadBundleAsync',{get:function(){return load&&next},set:function(f){load=f}});
window.addEventListener('load',function(){setTimeout(function(){var link=document.createElement('link');
link.rel='prefetch';link.as='script';link.href=${JSON.stringify(lateFile)};document.head.appendChild(link)},1500)})})()`
  const page = join(build, 'index.html')
  writeFileSync(
    page,
    readFileSync(page, 'utf8')
      .replace(`/${folder}/${common}`, earlyFile)
      .replace('</head>', `<script>${loader}</script></head>`),
  )
  rmSync(join(build, folder, common))
}
