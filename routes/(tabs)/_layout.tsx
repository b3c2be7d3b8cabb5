// Their screens are fetched ahead, which a route can only ask for once its file has run.
import "./activities"
import "./dm"
import "./inbox"
import "./me"
import "../dm/[id]"

export { TabsLayout as default } from "@/shell/TabsLayout"

/** Lies under every tab that a link opens directly. */
export const unstable_settings = { initialRouteName: "chat" }
