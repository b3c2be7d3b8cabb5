/*
 * A page goes without JPush, so the loader gives undefined.
 */
import type { LoadJPush } from "./types"

export const loadJPush: LoadJPush = async () => undefined
