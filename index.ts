import { runEntry } from "./platform/runEntry"

runEntry(() => {
  require("./platform/olderEngines").supplyMissingBuiltIns()
  // Before the navigator, which reads the page's address as soon as it loads.
  require("./shell/links/startPage")
  // A screen reader hears only what comes into a place that was there before.
  require("./platform/announce")
  require("./platform/listBatches").drawListBatchesPromptly()
  require("expo-router/entry")
})
