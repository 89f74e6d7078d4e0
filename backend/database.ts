import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { copyFile, mkdir, readdir, readFile, rename, rm, stat, utimes } from 'node:fs/promises'
import path from 'node:path'
import { setFlagsFromString } from 'node:v8'
import type { PGlite, Transaction } from '@electric-sql/pglite'
import { type Catalogue, readCatalogue } from './catalogue'
import { loadContent } from './content/loadContent'
import { type Content, readContent } from './content/readContent'
import { cacheFolder, projectFolder } from './settings'
import type { Claims } from './tokens'

export type Row = Record<string, unknown>

export type Session = {
  /** Runs one statement with its values as parameters. */
  query<T = Row>(sql: string, values?: unknown[]): Promise<T[]>
  /** Runs a script of the project's own, without values. */
  script(sql: string): Promise<void>
}

export type Role = 'anon' | 'authenticated' | 'service_role'
export type Caller = { role: Role; claims: Claims }
export type RowChange = {
  table_name: string
  type: 'INSERT' | 'UPDATE' | 'DELETE'
  record: Row | null
  old_record: Row | null
}

export type Database = {
  catalogue: Catalogue
  /** One transaction with the caller's role and claims: row security applies. */
  as<T>(caller: Caller, work: (session: Session) => Promise<T>): Promise<T>
  /** One transaction with the owner's rights, for accounts and upkeep. */
  asOwner<T>(work: (session: Session) => Promise<T>): Promise<T>
  /** Changes of watched tables are collected and handed over after the commit. */
  watchChanges(listener: ((changes: RowChange[]) => void) | null): void
  close(): Promise<void>
}

type Migration = { name: string; sql: string; hash: string }

const hashOf = (...texts: string[]) => {
  const hash = createHash('sha256')
  for (const text of texts) hash.update(text).update('\0')
  return hash.digest('hex').slice(0, 24)
}

const migrationsFolder = path.join(projectFolder, 'supabase', 'migrations')

async function readMigrations(): Promise<Migration[]> {
  const names = (await readdir(migrationsFolder)).filter((name) => name.endsWith('.sql')).sort()
  return Promise.all(
    names.map(async (name) => {
      const sql = await readFile(path.join(migrationsFolder, name), 'utf8')
      return { name, sql, hash: hashOf(sql) }
    }),
  )
}

// Node's engine has a fault in clearing away compiled code, by which a backend now and then ended while it started.
setFlagsFromString('--no-wasm-code-gc')

async function openEngine(folder: string): Promise<PGlite> {
  const { PGlite } = await import('@electric-sql/pglite')
  const engine = new PGlite(folder, { relaxedDurability: false })
  await engine.waitReady
  return engine
}

const sessionOf = (tx: Pick<Transaction, 'query' | 'exec'>): Session => ({
  query: async <T>(sql: string, values: unknown[] = []) => (await tx.query<T>(sql, values)).rows as T[],
  script: async (sql) => {
    await tx.exec(sql)
  },
})

async function applyMigrations(engine: PGlite, migrations: Migration[]): Promise<void> {
  const { rows } = await engine.query<{ name: string; hash: string }>(
    'select name, hash from backend.migrations',
  )
  const applied = new Map(rows.map((row) => [row.name, row.hash]))
  // A new migration can't build on data that was made by others, which are gone.
  const gone = rows.find((row) => migrations.every(({ name }) => name !== row.name))
  for (const { name, sql, hash } of migrations) {
    const known = applied.get(name)
    if (known === hash) continue
    const changed = known ? name : gone?.name
    if (changed) {
      throw new Error(
        `The migration ${changed} has changed since this data folder was made. If you changed it, put it back, and write a new file. Otherwise "npm run reset" empties the folder, with all accounts and what they have learned. To keep it for the version that made it, set DATA_DIR to another one.`,
      )
    }
    await engine
      .transaction(async (tx) => {
        await tx.exec(sql)
        await tx.query('insert into backend.migrations (name, hash) values ($1, $2)', [name, hash])
      })
      .catch((cause: Error) => {
        throw new Error(`The migration ${name} failed: ${cause.message}`, { cause })
      })
  }
  // The watched tables are whatever the migrations added to the publication.
  const watched = await engine.query<{ tablename: string }>(
    `select tablename from pg_publication_tables p where pubname = 'supabase_realtime' and schemaname = 'public'
       and not exists (select 1 from pg_trigger t where t.tgname = 'note_change'
         and t.tgrelid = format('public.%I', p.tablename)::regclass)`,
  )
  for (const { tablename } of watched.rows) {
    await engine.exec(`create trigger note_change after insert or update or delete on public."${tablename}"
      for each row execute function realtime.note_change()`)
  }
}

async function applyContent(engine: PGlite, content: Content): Promise<void> {
  const { rows } = await engine.query<{ hash: string }>('select hash from backend.seed')
  if (rows[0]?.hash === content.hash) return
  await engine.transaction(async (tx) => {
    const session = sessionOf(tx)
    await loadContent(session, await readCatalogue(session), content)
    await tx.query(
      'insert into backend.seed (hash) values ($1) on conflict (only_row) do update set hash = excluded.hash',
      [content.hash],
    )
  })
  await engine.exec('vacuum analyze')
}

/** Side by side, since a database is a thousand small files. */
async function copyFolder(from: string, to: string): Promise<void> {
  await mkdir(to, { recursive: true, mode: 0o700 })
  await Promise.all(
    (await readdir(from, { withFileTypes: true })).map((entry) => {
      const [source, target] = [path.join(from, entry.name), path.join(to, entry.name)]
      return entry.isDirectory() ? copyFolder(source, target) : copyFile(source, target)
    }),
  )
}

const IN_USE_MS = 10 * 60_000

/** Keeps the newest few, and whatever another process may be making or copying right now. */
async function removeOldest(): Promise<void> {
  const made = await Promise.all(
    (await readdir(cacheFolder)).map(async (name) => {
      const folder = path.join(cacheFolder, name)
      return { folder, time: (await stat(folder).catch(() => null))?.mtimeMs ?? 0 }
    }),
  )
  made.sort((a, b) => b.time - a.time)
  const unused = made.slice(4).filter(({ time }) => time < Date.now() - IN_USE_MS)
  await Promise.all(unused.map(({ folder }) => rm(folder, { recursive: true, force: true })))
}

/** A database with schema and content, made once for each state of both and copied from then on. */
async function preparedFolder(migrations: Migration[], content: Content): Promise<string> {
  const prelude = await readFile(path.join(projectFolder, 'backend', 'prelude.sql'), 'utf8')
  const engineVersion = await readFile(
    path.join(path.dirname(require.resolve('@electric-sql/pglite')), '..', 'package.json'),
    'utf8',
  )
  const name = hashOf(engineVersion, prelude, ...migrations.map((m) => m.name + m.hash), content.hash)
  const folder = path.join(cacheFolder, name)
  if (existsSync(folder)) {
    const now = new Date()
    await utimes(folder, now, now)
    return folder
  }

  await mkdir(cacheFolder, { recursive: true })
  const draft = path.join(cacheFolder, `draft-${process.pid}-${Date.now()}`)
  try {
    const engine = await openEngine(draft)
    try {
      await engine.exec(prelude)
      await applyMigrations(engine, migrations)
      await applyContent(engine, content)
    } finally {
      await engine.close()
    }
    // Another start may have been quicker; its folder is as good as this one.
    await rename(draft, folder).catch((error) => {
      if (!existsSync(folder)) throw error
    })
    await removeOldest()
  } finally {
    await rm(draft, { recursive: true, force: true })
  }
  return folder
}

export async function openDatabase(dataDir: string, testMode: boolean): Promise<Database> {
  const [migrations, content] = await Promise.all([readMigrations(), readContent()])
  const folder = path.join(dataDir, 'database')
  if (!existsSync(folder)) {
    const prepared = await preparedFolder(migrations, content)
    const draft = `${folder}.draft`
    await rm(draft, { recursive: true, force: true })
    await copyFolder(prepared, draft)
    await rename(draft, folder)
  }

  const broken = `The data folder ${dataDir} cannot be read. Run: npm run reset`
  // The engine would make an empty database of its own in a folder without one.
  if (!existsSync(path.join(folder, 'PG_VERSION'))) throw new Error(broken)
  const engine = await openEngine(folder).catch((cause) => {
    throw new Error(broken, { cause })
  })
  try {
    await applyMigrations(engine, migrations)
    await applyContent(engine, content)
  } catch (error) {
    await engine.close()
    throw error
  }

  const catalogue = await readCatalogue(sessionOf(engine))
  let listener: ((changes: RowChange[]) => void) | null = null

  return {
    catalogue,
    async as(caller, work) {
      let changes: RowChange[] = []
      const result = await engine.transaction(async (tx) => {
        const session = sessionOf(tx)
        await tx.query(
          `select set_config('request.jwt.claims', $1, true), set_config('app.test_mode', $2, true),
             set_config('app.watch_changes', $3, true), set_config('role', $4, true)`,
          [JSON.stringify(caller.claims), testMode ? 'on' : '', listener ? 'on' : '', caller.role],
        )
        const answer = await work(session)
        if (listener) {
          await tx.exec('set local role none')
          changes = await session.query<RowChange>(
            'delete from realtime.changes returning table_name, type, record, old_record, id',
          )
        }
        return answer
      })
      if (changes.length > 0) listener?.(changes)
      return result
    },
    asOwner: (work) => engine.transaction((tx) => work(sessionOf(tx))),
    watchChanges(next) {
      listener = next
    },
    close: () => engine.close(),
  }
}
