export { TabsLayout as default } from "@/shell/TabsLayout"

/** Lies under every tab that a link opens directly. */
export const unstable_settings = { initialRouteName: "chat" }
