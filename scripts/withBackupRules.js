const { mkdirSync, writeFileSync } = require('node:fs')
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

const files = ['supabase-auth', 'supabase-auth-takeover']
  .flatMap((store) => [store, `${store}.crc`])
  .map((file) => `<exclude domain="file" path="mmkv/${file}"/>`)
  .join('')

const rules = {
  // Up to Android 11, and from 12.
  full_backup_rules: `<full-backup-content>${files}</full-backup-content>`,
  data_extraction_rules: `<data-extraction-rules><cloud-backup>${files}</cloud-backup><device-transfer>${files}</device-transfer></data-extraction-rules>`,
}

/**
 * Used by app.config.js. Android hands an app's files on to the owner's next phone, where an old session must not
 * arrive: one that is renewed on two phones is ended on both.
 */
module.exports = (config) =>
  withDangerousMod(
    withAndroidManifest(config, (manifest) => {
      Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$, {
        'android:fullBackupContent': '@xml/full_backup_rules',
        'android:dataExtractionRules': '@xml/data_extraction_rules',
      })
      return manifest
    }),
    [
      'android',
      (project) => {
        const folder = `${project.modRequest.platformProjectRoot}/app/src/main/res/xml`
        mkdirSync(folder, { recursive: true })
        for (const [name, text] of Object.entries(rules))
          writeFileSync(`${folder}/${name}.xml`, `<?xml version="1.0" encoding="utf-8"?>\n${text}\n`)
        return project
      },
    ],
  )
