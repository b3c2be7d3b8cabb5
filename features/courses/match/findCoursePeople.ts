/*
 * Turns a goal and a course into people or a word for what went wrong. It reads the assistant's
 * stream to the end, collecting the people block and the prose. A block settles the matter; only
 * without one is the prose searched for names of real members. A 401 is merely reported, and
 * ending the session is left to the caller.
 */
import type { ChatMatches } from "@/core/chat/messages"
import { streamChat } from "@/core/chat/streamChat"
import { type Person, readPeople } from "@/core/chat/suggestedPeople"
import { fetchMembers } from "@/core/queries/members"
import { type CourseTask, courseTaskSeed } from "@/shell/pending/courseTask"
import { isUnauthorized } from "./endedSession"
import { recoverCourseMatchesFromText } from "./recoverCourseMatchesFromText"

export type FoundPeople = { people: Person[]; weak: boolean }

/** "unstructured": the assistant has answered, but with nobody who exists. */
export type SearchFailure = "unauthorized" | "refused" | "network" | "unstructured"

type Search = { task: CourseTask; courseName: string; token: string; signal: AbortSignal }

const found = (block: ChatMatches): FoundPeople => ({
  people: readPeople(block).filter(({ name }) => name),
  weak: block.weak,
})

/** Asks the assistant for classmates. Never rejects; what an aborted search ends with means nothing. */
export async function findCoursePeople(search: Search): Promise<FoundPeople | SearchFailure> {
  const { task, courseName, token, signal } = search
  const question = { role: "user", content: courseTaskSeed(task, courseName) } as const
  // Each further block replaces the one before. An empty block is still an answer: it gives zero
  // people and keeps the prose from being searched.
  let block: ChatMatches | undefined
  let prose = ""
  try {
    for await (const event of streamChat([question], token, signal)) {
      // An error event discards what has arrived so far, even a block.
      if (event.type === "error") return event.code === 401 ? "unauthorized" : "refused"
      if (event.type === "matches") block = event.matches
      if (event.type === "text") prose += event.delta
    }
  } catch {
    // An abort that makes the stream throw ends up here too.
    return "network"
  }
  if (block) return found(block)
  if (!prose.trim() || signal.aborted) return "unstructured"

  try {
    const named = recoverCourseMatchesFromText(prose, await fetchMembers(), courseName, task)
    return named ? found(named) : "unstructured"
  } catch (error) {
    // The assistant did answer, so a member list that fails for another reason than a 401 counts
    // as an answer without usable names.
    return isUnauthorized(error) ? "unauthorized" : "unstructured"
  }
}
