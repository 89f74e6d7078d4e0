const [babel, babelOptions] = require('jest-expo/web/jest-preset').transform['\\.[jt]sx?$']

// Tests say what time it is, and that is another day elsewhere.
process.env.TZ = 'UTC'

/** Unit and service tests. Files end in .test.ts(x) and stand beside what they test. */
module.exports = {
  preset: 'jest-expo/web',
  // A worker that has grown large starts anew between two files: at the end it would take too long to leave.
  workerIdleMemoryLimit: '400MB',
  // On a busy machine one needs longer to start or to free its memory than the runner waits, which then complains.
  workerGracefulExitTimeout: 10_000,
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/supabase', '<rootDir>/scripts'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  setupFiles: ['<rootDir>/scripts/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestPatience.js'],
  // The preset would give code for browsers to the services' tests too.
  testEnvironmentOptions: {},
  testTimeout: 30_000,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
    '\\.css$': '<rootDir>/scripts/emptyModule.js',
    // The drawing library still asks for it by its old name, and only the bundler knows the new one.
    '^@react-native/assets-registry/registry$': 'react-native-web/asset-registry',
  },
  transform: {
    '\\.[jt]sx?$': [babel, { ...babelOptions, plugins: [require.resolve('./scripts/bundledImports')] }],
    // Some packages ship their modules for browsers as .mjs files.
    '\\.mjs$': 'babel-jest',
  },
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|expo-.*|@expo-google-fonts/.*|nitro-core|react-native-.*|@sentry/react-native|posthog-react-native|lucide-react-native|@supabase|standard-navigation))',
    '/node_modules/react-native-reanimated/plugin/',
  ],
}
