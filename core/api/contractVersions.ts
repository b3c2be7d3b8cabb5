export const CAPABILITIES_PATH = "/api/capabilities"

// A capability of the service counts only under the version that this build was written for.
export const EXPLORATION_REFLECTION_CONTRACT_VERSION = "exploration_reflection_v1"
export const MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION = "matrix_event_companion_safety_v1"
export const MATRIX_COURSE_RELAY_CONTRACT_VERSION = "matrix_course_relay_v1"
