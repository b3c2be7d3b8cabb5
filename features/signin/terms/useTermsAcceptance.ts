import { useEffect, useState } from "react"
import {
  clearAcceptedTermsVersion,
  readAcceptedTermsVersion,
  TERMS_VERSION,
  writeAcceptedTermsVersion,
} from "./terms"

export function useTermsAcceptance(): { accepted: boolean; toggle: () => void } {
  const [choice, setChoice] = useState<boolean>()
  const accepted = choice ?? false

  useEffect(() => {
    void readAcceptedTermsVersion().then((version) => {
      // A press that came first has the last word: a consent withdrawn stays withdrawn.
      setChoice((made) => made ?? version === TERMS_VERSION)
    })
  }, [])

  function toggle() {
    setChoice(!accepted)
    if (accepted) void clearAcceptedTermsVersion()
    else void writeAcceptedTermsVersion()
  }

  return { accepted, toggle }
}
