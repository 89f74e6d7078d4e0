/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'

const root = path.resolve(__dirname, '../..')
const read = (file: string) => readFileSync(path.join(root, file), 'utf8')

/** Files that the app doesn't load. A single function for tests ends in "ForTests" instead. */
const ONLY_FOR_TESTS = /\.test\.|\.d\.ts|(^|\/)(fake|test[A-Z]\w*|translationRules)\./
const COMMENT_OR_TEXT = /\/\*[\s\S]*?\*\/|(?<!:)\/\/.*|'(?:\\.|[^'\\\n])*'/g

// The formatter begins a line with each declaration, and sets each method two blanks in.
const DECLARATION = /^(export )?(?:async )?(?:function|const|class|type|interface) (\w+)/
/** A class or an object of functions: each of its methods can be unused. */
const SERVICE = /^(class|export (class|const [^=]+ = \{))/
const METHOD = /^ {2}(?:async )?(?!constructor|render|componentDidCatch)(\w+)(?:: | = )?(?:async )?[(<]/

/** What modules export and services can do, but the app never mentions. Equal names count as one. */
function findUnused(): string[] {
  const offers = new Map<string, string[]>()
  const mentions = new Set<string>()
  for (const file of readdirSync(path.join(root, 'src'), { recursive: true, encoding: 'utf8' }).sort()) {
    if (!/\.tsx?$/.test(file) || ONLY_FOR_TESTS.test(file)) continue
    const names: string[] = []
    offers.set(file.replace(/\.tsx?$/, ''), names)
    for (const piece of read(`src/${file}`)
      .replace(COMMENT_OR_TEXT, '')
      .split(/^(?=[a-z])/m)) {
      const [, isExported, declared = ''] = piece.match(DECLARATION) ?? []
      if (isExported) names.push(declared)
      for (const part of SERVICE.test(piece) ? piece.split(/^(?= {2}[a-z])/m) : [piece]) {
        const method = part.match(METHOD)?.[1] ?? ''
        if (method) names.push(method)
        for (const word of part.match(/\w+/g) ?? []) {
          if (word !== declared && word !== method) mentions.add(word)
        }
      }
    }
  }
  return [...offers]
    .map(([module, names]) => ({
      module,
      unused: names.filter((name) => !mentions.has(name) && !name.endsWith('ForTests')),
    }))
    .filter(({ unused }) => unused.length > 0)
    .map(({ module, unused }) => `- \`${module}\`: ${unused.join(', ')}`)
}

test('docs/architecture.md lists what is not used yet: add the lines with "+", or delete their code; drop those with "-"', () => {
  const [, section = ''] = read('docs/architecture.md').split('## Offered and not used yet')
  const [list = ''] = section.split('\n##')
  expect(findUnused()).toEqual(list.split('\n').filter((line) => line.startsWith('- ')))
})
