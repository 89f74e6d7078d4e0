import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.mts'

const port = Number(process.env.E2E_PORT || 4170)
const serve = (folder: string, at: number) => ({
  command: `node scripts/run.mjs serveBuild ${folder} ${at}`,
  env: { TEST_MODE: '1', MODEL_URL: '', SPEECH_URL: '' },
  url: `http://127.0.0.1:${at}/backend/health`,
  reuseExistingServer: !process.env.CI,
  timeout: 120_000,
  // Its data goes with it.
  gracefulShutdown: { signal: 'SIGTERM' as const, timeout: 10_000 },
  stdout: 'ignore' as const,
  stderr: 'pipe' as const,
})

/**
 * One project for each build: "e2e" without surveys, notifications and analytics; "production" as shipped.
 * `E2E_ONLY` names the one build to serve when the other isn't there.
 */
export default defineConfig({
  testDir: 'e2e/flows',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: Number(process.env.E2E_WORKERS || 3),
  // The second try only tells a flaky test from a broken one: both fail the run.
  retries: process.env.CI ? 1 : 0,
  failOnFlakyTests: true,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    viewport: { width: 393, height: 852 },
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'Asia/Seoul',
    permissions: ['notifications'],
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-gpu',
        '--disable-quic',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--autoplay-policy=no-user-gesture-required',
      ],
    },
  },
  projects: [
    { name: 'e2e', testIgnore: /production\./, use: { baseURL: `http://127.0.0.1:${port}` } },
    { name: 'production', testMatch: /production\./, use: { baseURL: `http://127.0.0.1:${port + 1}` } },
  ],
  webServer: ['e2e', 'production'].flatMap((build, place) =>
    (process.env.E2E_ONLY ?? build) === build ? serve(`dist-${build}`, port + place) : [],
  ),
})
