/*
 * Imports its screen together with the route, without lazyScreen, and gives it no props.
 */
import { BioEditScreen } from "@/features/cardEditor/BioEditScreen"

export default function BioEditRoute() {
  return <BioEditScreen />
}
