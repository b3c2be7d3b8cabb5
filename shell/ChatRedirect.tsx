import { Redirect } from "@/ui/Redirect"

/** The screen of an address that has none of its own. */
export const ChatRedirect = () => <Redirect href="/(tabs)/chat" />
