import { dropPageParameters } from "@/platform/pageAddress"

// These make a screen act by itself. Only the app may give them: an address that somebody sent must not.
dropPageParameters(["autoSend", "requestId", "autoRunTask"])
