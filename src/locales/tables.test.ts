import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import de from './de'
import en from './en'
import es from './es'
import fr from './fr'
import ja from './ja'
import { BOLD_MULTIPLIER, ENGLISH_IS_GROWING, KEPT_NAMES, SAME_AS_ENGLISH, SETTLED } from './translationRules'
import zhTW from './zh-TW'

type Text = string | string[]
const TRANSLATIONS: Record<string, object> = { ja, es, 'zh-TW': zhTW, de, fr }

/** Every text of a language by `namespace:key`. */
function flatten(value: unknown, path = ''): [string, Text][] {
  if (typeof value === 'string' || Array.isArray(value)) return [[path, value]]
  return Object.entries(value as object).flatMap(([name, inner]) =>
    flatten(inner, path === '' ? `${name}:` : path.endsWith(':') ? path + name : `${path}.${name}`),
  )
}

const english = new Map(flatten(en))
const englishKeys = [...english.keys()]

const placeholders = (text: string) => (text.match(/{{\w+}}/g) ?? []).sort().join(' ')
const tags = (text: string) => (text.match(/<[^<>\s]+>/g) ?? []).join(' ')
const lines = (text: string) => text.split('\n').length
/** Japanese and Chinese have signs of their own, so words without any of them were left in English. */
const isLeftInEnglish = (language: string, text: string) =>
  ['ja', 'zh-TW'].includes(language) &&
  /[a-z]{4}/i.test(text.replace(/{{\w+}}/g, '')) &&
  !/[\u3040-\u9fff]/.test(text)

/** What is wrong with one translated text, if anything. */
function fault(language: string, key: string, text: Text): string | undefined {
  const original = english.get(key)
  if (original === undefined) return 'unknown in English'
  if (Array.isArray(text) !== Array.isArray(original)) return 'a list in one language only'
  if (text.length !== original.length && Array.isArray(text))
    return `${text.length} items, not ${original.length}`
  const pairs = Array.isArray(text)
    ? text.map((item, index) => [item, original[index] ?? ''])
    : [[text, original as string]]
  for (const [own = '', base = ''] of pairs) {
    if (own.trim() === '') return 'empty'
    if (placeholders(own) !== placeholders(base)) return `placeholders differ: ${placeholders(base)}`
    if (tags(own) !== tags(base)) return `tags differ: ${tags(base)}`
    if (!SAME_AS_ENGLISH.includes(key) && isLeftInEnglish(language, own)) return 'is English'
    if (lines(own) !== lines(base)) return `${lines(own)} lines, not ${lines(base)}`
  }
  const settled = SETTLED[language]?.[key] ?? (SAME_AS_ENGLISH.includes(key) ? original : undefined)
  if (settled !== undefined && JSON.stringify(text) !== JSON.stringify(settled)) {
    return `has to read ${JSON.stringify(settled)}`
  }
  const name = KEPT_NAMES[key]
  if (name && !text.includes(name)) return `has to name ${name}`
  if (key === 'review:keepGoingModal.improveKorean') {
    const bold = `<bold>${BOLD_MULTIPLIER[language]}</bold>`
    if (!text.includes(bold)) return `has to hold ${bold}`
  }
}

it.each(Object.keys(TRANSLATIONS))('the tables in %s agree with the English ones', (language) => {
  const own = new Map(flatten(TRANSLATIONS[language]))
  const faults = [...own].flatMap(([key, text]) => {
    const found = fault(language, key, text)
    return found ? [`${key}: ${found}`] : []
  })
  const missing = englishKeys.filter((key) => !own.has(key))
  expect(faults).toEqual([])
  if (!ENGLISH_IS_GROWING) expect(missing).toEqual([])
})

it('names only keys that exist in the translation rules', () => {
  const named = [
    ...SAME_AS_ENGLISH,
    ...Object.keys(KEPT_NAMES),
    ...Object.values(SETTLED).flatMap(Object.keys),
  ]
  expect(named.filter((key) => !english.has(key))).toEqual([])
})

const SOURCE = join(__dirname, '..')
const NAMESPACES = Object.keys(en)
const GROUPS = new Set(Object.values(en).flatMap((table) => Object.keys(table)))

/** A template key stands for every key that fits it. */
function exists(namespaces: string[], key: string): boolean {
  const escaped = key.replace(/\$\{[^}]*\}|[.]/g, (part) => (part === '.' ? '\\.' : '[\\w.]+'))
  const pattern = new RegExp(`^(${namespaces.join('|')}):${escaped}(\\..+)?$`)
  return englishKeys.some((held) => pattern.test(held))
}

/** The first argument of a call, from the place behind its bracket. */
function firstArgument(source: string, start: number): string {
  let depth = 0
  for (let index = start; index < source.length; index++) {
    const sign = source[index] as string
    if (depth === 0 && (sign === ',' || sign === ')')) return source.slice(start, index)
    if ('([{'.includes(sign)) depth++
    if (')]}'.includes(sign)) depth--
  }
  return source.slice(start)
}

const LITERAL = /(['`])((?:(\w+):)?([\w$][\w${}]*(?:\.[\w${}]+)+))\1/g

/** The keys that a source file looks up or holds for a later look-up and that no table has. */
function unknownKeys(source: string): string[] {
  const hooks = [...source.matchAll(/useTranslation\(\[?(?:'(\w+)')?/g)].map((hook) => ({
    at: hook.index,
    namespace: hook[1] ?? 'common',
  }))
  const called = [...source.matchAll(/(?:\bi18n\.|[^\w.])t\(/g)].flatMap((call) => {
    const start = call.index + call[0].length
    const argument = firstArgument(source, start)
    const named = /^[^)]*?\bns: '(\w+)'/.exec(source.slice(start + argument.length))?.[1]
    const bound = call[0].startsWith('i18n')
      ? 'common'
      : hooks.filter((hook) => hook.at < call.index).at(-1)?.namespace
    const own = named ?? bound
    return [...argument.matchAll(LITERAL)].flatMap(([, , whole = '', prefix]) => {
      const key = prefix ? whole.slice(prefix.length + 1) : whole
      return exists(prefix ? [prefix] : own ? [own] : NAMESPACES, key) ? [] : [whole]
    })
  })
  const held = [...source.matchAll(LITERAL)].flatMap(([, , whole = '', prefix, group = '']) => {
    const key = prefix ? whole.slice(prefix.length + 1) : whole
    if (!GROUPS.has(group.split('.')[0] as string)) return []
    return exists(prefix ? [prefix] : NAMESPACES, key) ? [] : [whole]
  })
  return [...new Set([...called, ...held])]
}

it('notices a key that no table holds', () => {
  const source = `
    const { t } = useTranslation('auth')
    t('common:buttons.ok'); t('buttons.ok'); t(wide ? 'login.termsText' : 'login.nothing')
    t(\`signupGate.\${provider}Error\`); t(\`signupGate.\${provider}Warning\`)
    const held = { labelKey: 'chat.nowhere', other: 'chat.call.start' }`
  expect(unknownKeys(source)).toEqual([
    'buttons.ok',
    'login.nothing',
    `signupGate.\${provider}Warning`,
    'chat.nowhere',
  ])
})

it('holds every key that the source asks for', () => {
  // The test tools look nothing up, and the names of their scenarios read like keys.
  const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file) && !/^(locales|qa)\b/.test(file),
  )
  expect(files.length).toBeGreaterThan(100)
  const unknown = files.flatMap((file) => {
    // What a comment names, such as a file, can read like a key.
    const source = readFileSync(join(SOURCE, file), 'utf8').replace(/\/\*\*.*?\*\//gs, '')
    return unknownKeys(source).map((key) => `${file}: ${key}`)
  })
  expect(unknown).toEqual([])
})
