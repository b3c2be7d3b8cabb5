/** The first two members, around whom scenes and tests are written. */
export const LIN = "u-lin-zhou"
export const XU = "u-xu-nian-an"
