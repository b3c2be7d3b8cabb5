/*
 * Offers the suggested courses that have not been dismissed on this device. It combines the
 * suggestions query, a course directory that supplies missing names, and a list of dismissed ids
 * held in state and copied to the key-value store.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import * as v from "valibot"
import { parseJson, readRecord } from "@/core/json"
import { readableList } from "@/core/queries/recordFields"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { coursesQuery } from "../record/queries"
import { type AcceptedCourse, courseSuggestionsQuery } from "./queries"

/** Belongs to the device, not to a member. */
const DISMISSED_KEY = KEYS.dismissedCourses
const MOST_STORED = 50

const storedDismissals = () =>
  readRecord(readableList(v.string()), parseJson(kv.getString(DISMISSED_KEY))) ?? []

/** The suggestions that were not dismissed, each under the best name known. A failed read offers none. */
export function useSuggestions() {
  const offered = useQuery(courseSuggestionsQuery()).data?.suggestions ?? []
  const directory = useQuery(coursesQuery()).data?.courses
  const [dismissed, setDismissed] = useState(storedDismissals)

  // `||` also passes over an empty name. Without a name, courseId "c7" is looked up in the
  // directory, and stays "c7" if that is unread or lacks it.
  const suggestions = offered
    .filter(({ itemId }) => !dismissed.includes(itemId))
    .map(
      ({ itemId, courseId, name }): AcceptedCourse => ({
        itemId,
        courseName: name || directory?.find(({ id }) => id === courseId)?.name || courseId,
      }),
    )

  function dismiss(itemId: string) {
    const all = [...dismissed, itemId]
    setDismissed(all)
    // Keeps the newest 50: a 51st dismissal drops the oldest from the store, though the state
    // still hides it until the next mount.
    kv.set(DISMISSED_KEY, JSON.stringify(all.slice(-MOST_STORED)))
  }

  return { suggestions, dismiss }
}
