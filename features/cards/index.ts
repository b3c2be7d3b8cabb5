export { IntentCard } from "./IntentCard"
export { detectIntent } from "./intent/detectIntent"
