import { runEntry } from "./platform/runEntry"

runEntry(() => {
  // First, since the navigator reads the page's address as soon as it loads.
  require("./shell/links/startPage")
  require("expo-router/entry")
})
