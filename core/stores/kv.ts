import { openFastStore } from "@/platform/fastStore"

/** The app's key-value store, for plain texts; JSON values go through `storage`. */
export const kv = openFastStore("siltpath")
