/** Of the settings' switches and segmented buttons. */
export const CONTROL_COLORS = { on: "#1d9e75", off: "#d4d4d4" }
