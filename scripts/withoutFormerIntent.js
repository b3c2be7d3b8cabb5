const { withMainActivity } = require("expo/config-plugins")

const ON_CREATE = /^ *super\.onCreate\(/m

const FORGETS_FORMER_INTENT = `\
    // Android starts an activity of before with the intent of before: its link and its notice were opened long ago.
    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) {
      intent.data = null
      intent.replaceExtras(Bundle())
    }
`

/** Keeps a phone that has ended the app in the background from opening an older link's page when it starts again. */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults
    activity.modResults.contents = contents.replace(ON_CREATE, `${FORGETS_FORMER_INTENT}$&`)
    return activity
  })
