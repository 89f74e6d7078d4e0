import { type ChildProcess, execFileSync, spawn } from 'node:child_process'
import { chownSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { Client, Pool } from 'pg'
import { projectFolder } from './settings'

/**
 * A real PostgreSQL for one test file, with the schema as a hosted project gets it. Unlike the engine of the local
 * backend it does many things at once: only here can two calls wait for each other.
 */
export type RealPostgres = {
  /** With every right, for what a test prepares and looks up. */
  query<T>(sql: string, values?: unknown[]): Promise<T[]>
  /** A new account with its profile. */
  addLearner(): Promise<string>
  /** One request of a learner, in a transaction of its own, with that learner's rights. */
  as<T>(learner: string, sql: string, values?: unknown[]): Promise<T[]>
  stop(): Promise<void>
}

const CONNECTIONS = 40
/** The database refuses to run as root. This user has no rights and is there on every system. */
const NOBODY = 65534

function findPrograms(): string | null {
  const versions = '/usr/lib/postgresql'
  const installed = existsSync(versions) ? readdirSync(versions).sort((a, b) => Number(b) - Number(a)) : []
  const folders = [
    ...installed.map((version) => path.join(versions, version, 'bin')),
    ...(process.env.PATH ?? '').split(path.delimiter),
  ]
  return folders.find((folder) => existsSync(path.join(folder, 'initdb'))) ?? null
}

const programs = findPrograms()

/** In place of `describe`: without a PostgreSQL the tests are skipped, and say so. */
export const describeOnPostgres = programs ? describe : describe.skip
if (!programs) console.warn('No PostgreSQL is installed: the tests that need a real one are skipped.')

/** A hosted project's owner is no superuser, and everything it makes begins open to all clients. */
const owner = `
  create role postgres login createrole createdb bypassrls;
  grant anon, authenticated, service_role to postgres;
  grant all on schema public, auth, storage to postgres;
  grant all on all tables in schema auth, storage to postgres;
  alter publication supabase_realtime owner to postgres;
  alter default privileges for role postgres in schema public
    grant all on tables to anon, authenticated, service_role;
  alter default privileges for role postgres in schema public
    grant all on functions to anon, authenticated, service_role;`

async function untilReady(server: ChildProcess, host: string): Promise<void> {
  for (;;) {
    const client = new Client({ host, user: 'admin', database: 'postgres' })
    try {
      await client.connect()
      return await client.end()
    } catch (error) {
      if (server.exitCode !== null) throw error
      await new Promise((resolve) => setTimeout(resolve, 50))
    }
  }
}

async function applySchema(host: string): Promise<void> {
  const read = (...names: string[]) => readFileSync(path.join(projectFolder, ...names), 'utf8')
  const run = async (user: string, scripts: string[]) => {
    const client = new Client({ host, user, database: 'postgres' })
    await client.connect()
    try {
      for (const script of scripts) await client.query(script)
    } finally {
      await client.end()
    }
  }
  const migrations = readdirSync(path.join(projectFolder, 'supabase', 'migrations')).sort()
  await run('admin', [read('backend', 'prelude.sql'), owner])
  await run(
    'postgres',
    migrations.map((name) => read('supabase', 'migrations', name)),
  )
}

export async function startPostgres(): Promise<RealPostgres> {
  const folder = mkdtempSync(path.join(tmpdir(), 'postgres-'))
  const identity = process.getuid?.() === 0 ? { uid: NOBODY, gid: NOBODY } : {}
  if (identity.uid) chownSync(folder, identity.uid, identity.gid)
  const data = path.join(folder, 'data')
  const options = { cwd: folder, ...identity }
  const initdb = ['-D', data, '-U', 'admin', '-A', 'trust', '-E', 'UTF8', '--locale=C', '--no-sync']
  execFileSync(path.join(programs!, 'initdb'), initdb, { ...options, stdio: 'pipe' })
  // Reached by a socket in the folder alone. What it holds may be lost with the machine.
  const settings = [
    'listen_addresses=',
    `max_connections=${CONNECTIONS + 10}`,
    'fsync=off',
    'deadlock_timeout=50ms',
    'log_min_messages=fatal',
  ]
  const server = spawn(
    path.join(programs!, 'postgres'),
    ['-D', data, '-k', folder, ...settings.flatMap((setting) => ['-c', setting])],
    { ...options, stdio: 'ignore' },
  )
  const ended = new Promise((resolve) => server.once('exit', resolve))
  const kill = () => server.kill('SIGQUIT')
  process.once('exit', kill)
  const end = async () => {
    process.off('exit', kill)
    // Waits for connections that are just ending.
    server.kill('SIGTERM')
    await ended
    rmSync(folder, { recursive: true, force: true })
  }
  try {
    await untilReady(server, folder)
    await applySchema(folder)
  } catch (error) {
    await end()
    throw error
  }

  const pool = new Pool({ host: folder, user: 'admin', database: 'postgres', max: CONNECTIONS })
  const query = async <T>(sql: string, values: unknown[] = []) => (await pool.query(sql, values)).rows as T[]
  return {
    query,
    async addLearner() {
      const [row] = await query<{ id: string }>('insert into auth.users default values returning id')
      return row!.id
    },
    async as<T>(learner: string, sql: string, values: unknown[] = []) {
      const client = await pool.connect()
      try {
        await client.query('begin')
        await client.query(
          `select set_config('request.jwt.claims', $1, true), set_config('role', $2, true)`,
          [JSON.stringify({ sub: learner, role: 'authenticated' }), 'authenticated'],
        )
        const { rows } = await client.query(sql, values)
        await client.query('commit')
        return rows as T[]
      } catch (error) {
        await client.query('rollback')
        throw error
      } finally {
        client.release()
      }
    },
    async stop() {
      await pool.end()
      await end()
    },
  }
}
