const { withAppBuildGradle } = require("expo/config-plugins")

/** Fills the blanks that packages leave in their Android manifests. Without them no build gets through. */
module.exports = (config, placeholders) =>
  withAppBuildGradle(config, (gradle) => {
    const values = Object.entries(placeholders).map(([name, value]) => `${name}: "${value}"`)
    const line = `manifestPlaceholders = [${values.join(", ")}]`
    gradle.modResults.contents = gradle.modResults.contents.replace(/defaultConfig \{/, `$&\n        ${line}`)
    return gradle
  })
