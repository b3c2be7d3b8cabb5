const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins")

/** Keeps other apps from starting services that packages open to them in their Android manifests. */
module.exports = (config, names) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults)
    const services = names.map((name) => ({
      $: { "android:name": name, "android:exported": "false", "tools:replace": "android:exported" },
    }))
    application.service = [...(application.service ?? []), ...services]
    return project
  })
