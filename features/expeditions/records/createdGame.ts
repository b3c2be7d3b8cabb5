import { isRecord } from "@/core/json"

/** All that is read of the answer to a create. */
export const createdGameId = (answer: unknown): string | undefined =>
  isRecord(answer) && typeof answer.id === "string" && answer.id ? answer.id : undefined
