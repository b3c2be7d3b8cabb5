/*
 * Builds the addresses of test pages, opens them and leaves them.
 */
import { markWelcomed } from "@/shell/startUp/firstRun"
import { goBack, type Href, openPage } from "@/ui/navigation"
import { TESTS } from "../personaTests"
import type { PersonaTest } from "../scoring/persona"

export function testPage(test: PersonaTest, { recap = false } = {}): Href {
  // The lookup needs the very object from TESTS, whose position testFromParams reads back: the
  // third test travels as "2".
  const params = { test: String(TESTS.indexOf(test)), ...(recap && { view: "recap" }) }
  return { pathname: "/(auth)/profile-burst", params }
}

export const openTest = (test: PersonaTest, { recap = false, replace = false } = {}): void =>
  openPage(testPage(test, { recap }), { replace })

export function leaveTests(): void {
  markWelcomed()
  goBack()
}
