import { galaText } from "../texts/galaText"
import type { GalaMotto } from "./mottos"

// A component passes its own `t`, or React Compiler keeps the text when the language changes.

export const galaMottoSource = ({ key }: GalaMotto, t = galaText): string => t(`gala.mottoItem.${key}.source`)

/** The kind of person who would pick it. */
export const galaMottoWho = ({ key }: GalaMotto, t = galaText): string => t(`gala.mottoItem.${key}.who`)
