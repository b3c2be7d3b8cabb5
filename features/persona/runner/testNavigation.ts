import { markWelcomed } from "@/shell/startUp/firstRun"
import { goBack, openPage } from "@/ui/navigation"
import { TESTS } from "../personaTests"
import type { PersonaTest } from "../scoring/persona"

export function openTest(test: PersonaTest, { recap = false, replace = false } = {}): void {
  const params = { test: String(TESTS.indexOf(test)), ...(recap && { view: "recap" }) }
  openPage({ pathname: "/(auth)/profile-burst", params }, { replace })
}

export function leaveTests(): void {
  markWelcomed()
  goBack()
}
