/*
 * Judges by the main pointer: a finger is coarse, a mouse is fine.
 */
import type * as phone from "./touchBrowser"

export const isTouchBrowser: typeof phone.isTouchBrowser = () => matchMedia("(pointer: coarse)").matches
