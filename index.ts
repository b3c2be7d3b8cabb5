import { runEntry } from "./platform/runEntry"

runEntry(() => {
  require("./platform/olderEngines").supplyMissingBuiltIns()
  // Before the navigator, which reads the page's address as soon as it loads.
  require("./shell/links/startPage")
  require("./platform/listBatches").drawListBatchesPromptly()
  require("expo-router/entry")
})
