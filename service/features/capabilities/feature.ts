/*
 * Tells the app which gated functions are on and which contract or policy version each follows.
 * The answer is the same for everyone and reads neither member nor community. The versions are
 * imported from the app's own core, so raising one there changes this answer with it.
 */
import {
  EXPLORATION_REFLECTION_CONTRACT_VERSION,
  MATRIX_COURSE_RELAY_CONTRACT_VERSION,
  MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION,
} from "@/core/api/contractVersions"
import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"

const router = openRouter()

router.get("/api/capabilities", (c) =>
  c.json({
    ok: true,
    explorationReflectionV1: { enabled: true, contractVersion: EXPLORATION_REFLECTION_CONTRACT_VERSION },
    matrixEventCompanionV1: {
      enabled: true,
      safetyPolicyVersion: MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION,
    },
    matrixCourseRelayV1: { enabled: true, contractVersion: MATRIX_COURSE_RELAY_CONTRACT_VERSION },
  }),
)

/** Everything is open here; a fault on the path shows the app a closed gate. */
export const capabilities: Feature = { visitorEndpoints: [router] }
