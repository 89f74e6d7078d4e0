import { buildEnv } from '@/core/buildEnv'
import { device } from '@/platform/device'

/** The public key of the embedded backend. It opens nothing that is not open to everybody. */
const EMBEDDED_BACKEND_KEY =
  'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9.eyJpc3MiOiJlbWJlZGRlZC1iYWNrZW5kIiwicm9sZSI6ImFub24iLCJpYXQiOjE3NjcyMjU2MDAsImV4cCI6NDEwMjQ0NDgwMH0.CHDDW782ihj3rhIxHmnIzcExQow36iez89SO-aE3NtE'

type DeviceFacts = { platform?: 'ios' | 'android' | 'web'; isPhysicalDevice?: boolean }

const LAN_HOST = /^(192\.168\.|10\.|172\.(1[6-9]|2\d|3[01])\.)/

/** An emulator reaches this machine under a name of its own, not under its address in the network. */
export function normalizeSupabaseUrlForRuntime(
  url: string,
  { platform = device.os, isPhysicalDevice = device.isPhysical }: DeviceFacts = {},
): string {
  if (isPhysicalDevice) return url
  const host = /^https?:\/\/([^/:?#]+)/.exec(url)?.[1]
  if (!host || !LAN_HOST.test(host)) return url
  const ownName = { ios: '127.0.0.1', android: '10.0.2.2', web: host }[platform]
  return url.replace(host, ownName)
}

/** One local server serves app and backend, so a browser finds both at the address it came from. */
function browserOrigin(): string | undefined {
  const origin = globalThis.window?.location?.origin
  return device.os === 'web' && origin?.startsWith('http') ? origin : undefined
}

export const CONFIGURED_SUPABASE_URL = (
  (device.os === 'web' && buildEnv.webSupabaseUrl) ||
  browserOrigin() ||
  buildEnv.supabaseUrl ||
  'http://127.0.0.1:8090'
).replace(/\/+$/, '')

export const SUPABASE_URL = normalizeSupabaseUrlForRuntime(CONFIGURED_SUPABASE_URL)
export const SUPABASE_ANON_KEY =
  buildEnv.supabaseAnonKey || buildEnv.supabaseFallbackAnonKey || EMBEDDED_BACKEND_KEY
