/** The app's phone code in Node, once as Android and once as iOS. See README.md. */
const { availableParallelism } = require('node:os')
const path = require('node:path')
const unit = require('../jest.config')

const harness = (file) => path.join(__dirname, 'harness', file)

function project(platform) {
  const { watchPlugins: _, passWithNoTests: __, ...preset } = require(`jest-expo/${platform}/jest-preset`)
  const [transformer, options] = preset.transform['\\.[jt]sx?$']
  const babel = [transformer, { ...options, plugins: [require.resolve('../scripts/bundledImports')] }]
  return {
    ...preset,
    rootDir: path.dirname(__dirname),
    roots: ['<rootDir>/phone'],
    testMatch: ['**/*.test.ts'],
    // It takes as long as it is told.
    testPathIgnorePatterns: process.env.WALK_STEPS ? [] : ['/walk\\.test'],
    testEnvironment: harness('environment.js'),
    // The app's last work may end after its test: its world is left as it is.
    testEnvironmentOptions: { platform, globalsCleanup: 'off' },
    setupFilesAfterEnv: [harness('setup.ts')],
    // Worklets run on the one thread that there is.
    resolver: 'react-native-reanimated/jest/resolver',
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      ...unit.moduleNameMapper,
      '^stacktrace-js$': harness('callingFiles.js'),
    },
    transform: { ...preset.transform, '\\.[jt]sx?$': babel, '\\.mjs$': babel },
    transformIgnorePatterns: [
      ...unit.transformIgnorePatterns,
      // Node reads these as they are, which shortens a first run.
      '/node_modules/(@supabase|expo-router/build|[^/]+/lib/commonjs)/.*\\.js$',
    ],
  }
}

module.exports = {
  rootDir: '..',
  projects: [project('android'), project('ios')],
  globalSetup: harness('startBackend.js'),
  globalTeardown: harness('stopBackend.js'),
  // The app runs in real time, and a worker waits for half of it.
  maxWorkers: Math.min(6, availableParallelism()),
  workerGracefulExitTimeout: unit.workerGracefulExitTimeout,
  // Each wait has a limit of its own, and says what it missed.
  testTimeout: 600_000,
  slowTestThreshold: 600,
}
