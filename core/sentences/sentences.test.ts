/*
 * Compares generated files with what they come from: the hash kept in each weights file with one
 * computed now, and the stored table with one read anew.
 */
import { captainsHash, plansHash, sourcesHash } from "../../scripts/sentences/sources"
import { readTable, tableReadAnew } from "../../scripts/sentences/table"
import { learntFrom as captainLearntFrom } from "../../service/assistant/wants/weights.json"
import { learntFrom as plansLearntFrom } from "../plan/weights.json"
import { learntFrom } from "./weights.json"

test("what is learnt is up to date: otherwise `npm run learn` learns it anew", () => {
  expect([learntFrom, captainLearntFrom, plansLearntFrom]).toEqual([
    sourcesHash(),
    captainsHash(),
    plansHash(),
  ])
})

test("every sentence of the table is read as it says: `npm run learn` writes it anew, and `git diff` shows the changes", () => {
  // Split into lines, so that a failure shows which rows differ.
  expect(tableReadAnew().split("\n")).toEqual(readTable().split("\n"))
})
