import { ClaimSheet } from "../wall/ClaimSheet"
import { useGala } from "./GalaContext"

/** What covers the page for a while. */
export function GalaSheets() {
  const { claim } = useGala()
  return <>{claim && <ClaimSheet {...claim} />}</>
}
