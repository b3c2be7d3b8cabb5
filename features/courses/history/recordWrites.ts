import { portraitFailureText } from "@/core/portraitFailureText"
import { type Refreshed, useWrite } from "@/ui/useWrite"
import { courseSuggestionsQuery, myCoursesQuery } from "./queries"

/** A course that enters the history leaves the suggestions, and the other way round. */
export const COURSE_READS = [myCoursesQuery(), courseSuggestionsQuery()]

export const saveFailed = (error: unknown) => portraitFailureText(error, "保存失败 · 稍后再试")

/** Deletes a record by its id, several side by side. */
export const useRemoval = (remove: (id: string) => Promise<unknown>, refreshes: readonly Refreshed[]) =>
  useWrite({
    send: (id: string) => remove(id),
    laneOf: (id) => id,
    refreshes,
    // The request is repeated when its answer is lost, and then finds nothing left to delete.
    refreshesOnFailure: true,
    done: "已删除",
    failed: (error) => portraitFailureText(error, "删除失败 · 稍后再试"),
  })
