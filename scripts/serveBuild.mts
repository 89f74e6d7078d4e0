/**
 * Serves an exported web build and a backend of its own on one port: serveBuild.mts <folder> <port> [data folder]
 * `TEST_MODE=1` adds what tests need, such as ready-made accounts and a scripted voice.
 */
import { createReadStream, existsSync, mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { extname, join, normalize, sep } from 'node:path'
import { createGzip } from 'node:zlib'
import { startBackend } from '../backend/startBackend'
import { fail } from './lib.mts'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wav': 'audio/wav',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
}

/** Such a file never changes: its name has a hash, or its address the version of its typeface. */
const isFinal = /[.-][0-9a-f]{32}[.@]|\.woff2$/

const [folder, portText, givenData] = process.argv.slice(2)
if (!folder || !existsSync(join(folder, 'index.html')))
  fail(`No web build in "${folder}": run "npm run export:web" first.`)
const dataDir = givenData ?? mkdtempSync(join(tmpdir(), 'zuvo-'))
const testMode = process.env.TEST_MODE === '1'

const { url } = await startBackend({
  port: Number(portText),
  dataDir,
  testMode,
  app: (request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname))
    let file = join(folder, path)
    if (!file.startsWith(normalize(folder) + sep) || !existsSync(file) || !statSync(file).isFile()) {
      if (extname(path) && path.startsWith('/_expo')) return void response.writeHead(404).end()
      file = join(folder, 'index.html')
    }
    if (testMode && file === join(folder, 'index.html')) {
      const page = readFileSync(file, 'utf8').replace('</head>', '<meta name="test-server"></head>')
      return void response
        .writeHead(200, { 'content-type': types['.html'], 'cache-control': 'no-cache' })
        .end(page)
    }
    const type = types[extname(file)] ?? 'application/octet-stream'
    const zip =
      /^(text|application\/json)/.test(type) && /gzip/.test(String(request.headers['accept-encoding']))
    response.writeHead(200, {
      'content-type': type,
      'cache-control': isFinal.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(zip ? { 'content-encoding': 'gzip' } : {}),
    })
    const stream = createReadStream(file)
    if (zip) stream.pipe(createGzip({ level: 4 })).pipe(response)
    else stream.pipe(response)
  },
}).catch((error: Error) => fail(error.message))
console.log(`Serving ${folder} at ${url}`)

const stop = () => {
  if (!givenData) rmSync(dataDir, { recursive: true, force: true })
  process.exit(0)
}
process.on('SIGINT', stop)
process.on('SIGTERM', stop)
