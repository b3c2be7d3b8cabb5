import { runEntry } from "./platform/runEntry"

runEntry(() => {
  // First, since the navigator reads the page's address as soon as it loads.
  require("./shell/links/startPage")
  require("./platform/listBatches").drawListBatchesPromptly()
  require("expo-router/entry")
})
