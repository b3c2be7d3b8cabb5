export { ScreenToCome as default } from "@/shell/ScreenToCome"
