export { DmListScreen as default } from "@/features/messages/dm/DmListScreen"
