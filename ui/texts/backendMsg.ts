import { failureText } from "@/core/failureText"
import type { Language } from "./pairs"

export const holdsChinese = (text: string) => /[\u4e00-\u9fff]/.test(text)

/** What a failed action tells the member. The service speaks Chinese only, so English members read the fallback. */
export function backendMsg(error: unknown, fallback: string, language: Language): string {
  const message = failureText(error, fallback)
  return language === "zh" && holdsChinese(message) ? message : fallback
}
