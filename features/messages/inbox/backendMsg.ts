import { failureText } from "@/core/failureText"
import type { Language } from "@/ui/texts/pairs"

const HOLDS_CHINESE = /[\u4e00-\u9fff]/

/** What a failed action tells the member. The service speaks Chinese only, so English members read the fallback. */
export function backendMsg(error: unknown, fallback: string, language: Language): string {
  const message = failureText(error, fallback)
  return language === "zh" && HOLDS_CHINESE.test(message) ? message : fallback
}
