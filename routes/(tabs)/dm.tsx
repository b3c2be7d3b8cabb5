export { DmListScreen as default } from "@/features/messages/DmListScreen"
