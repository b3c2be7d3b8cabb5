import type { ImageSourcePropType } from "react-native"
import type { GalaClassKey } from "../records/classes"

/** The files go by their colour: the class in a file's name is not the one that wears it. */
export const GALA_CLASS_LOGO: Record<GalaClassKey, ImageSourcePropType> = {
  c1: require("@/assets/gala/logo-c3-008C95.png"),
  c2: require("@/assets/gala/logo-c1-173B8F.png"),
  c3: require("@/assets/gala/logo-c4-24875B.png"),
  c4: require("@/assets/gala/logo-cs-E95667.png"),
  c5: require("@/assets/gala/logo-cg-F0783C.png"),
  cg: require("@/assets/gala/logo-c2-3B78D8.png"),
  cs: require("@/assets/gala/logo-c5-6C3B91.png"),
}
