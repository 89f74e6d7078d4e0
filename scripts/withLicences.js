const { cpSync } = require('node:fs')
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins')

const file = 'public/licences.txt'

function copyToAndroid(config) {
  const { projectRoot, platformProjectRoot } = config.modRequest
  cpSync(`${projectRoot}/${file}`, `${platformProjectRoot}/app/src/main/assets/licences.txt`)
  return config
}

function addToXcode(config) {
  const [project, groupName] = [config.modResults, 'Resources']
  IOSConfig.XcodeUtils.ensureGroupRecursively(project, groupName)
  IOSConfig.XcodeUtils.addResourceFileToGroup({
    filepath: `../${file}`,
    groupName,
    project,
    isBuildFile: true,
  })
  return config
}

/** Used by app.config.js: each copy of the app carries the notices of what others have made for it. */
module.exports = (config) =>
  withXcodeProject(withDangerousMod(config, ['android', copyToAndroid]), addToXcode)
