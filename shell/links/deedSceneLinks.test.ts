/*
 * Checks which contexts resolve to a deed's scene, and with what link and words a scene is shared.
 */
import { CHAIN_BY_DEED_ID } from "@/core/deeds/chains"
import { resolveDeedScene } from "@/core/deeds/deedScene"
import { deedSceneLink, deedSceneShareText } from "./deedSceneLinks"
import { INVITE_BASE } from "./shareLinks"

const ZINE = { deedId: "both-zine-print", chainId: "eight-page-zine" }

// A deed in two chains would fill a single key of the map, and the size would fall short of 100.
test("no deed stands in two chains", () => expect(CHAIN_BY_DEED_ID.size).toBe(100))

test.each([
  [{}, ZINE],
  [{ contextMeta: { chainId: null } }, ZINE],
  [{ contextMeta: { chainId: "eight-page-zine" } }, ZINE],
  [{ contextMeta: { chainId: "voice-archive" } }, null],
  [{ contextMeta: { chainId: "" } }, null],
  [{ contextType: "shout" }, null],
  [{ contextId: " both-zine-print" }, null],
])("a deed's context with %j resolves to %j", (change, scene) => {
  // `change` is spread last and so overrides the good context. A chain that is missing or null is
  // looked up by the deed; a wrong or empty one gives null.
  expect(resolveDeedScene({ contextType: "deed", contextId: ZINE.deedId, ...change })).toEqual(scene)
})

test("a deed is shared with the campaign's code where there is no other, an unknown one as a plain invitation", () => {
  expect(deedSceneShareText("  ", ZINE, "")).toBe(
    `想和你一起试一件校园里的小事\n在 SilTPath.|漾 打开具体行动 → ${INVITE_BASE}deeds?invite=PLOVER&chain=eight-page-zine&deed=both-zine-print`,
  )
  expect(deedSceneLink({ ...ZINE, deedId: "gone" }, "AB12")).toBe(`${INVITE_BASE}?invite=AB12`)
})
