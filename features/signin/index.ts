export { type AuthTab, parseAuthTabParam, setPendingAuthTab } from "./authTab"
