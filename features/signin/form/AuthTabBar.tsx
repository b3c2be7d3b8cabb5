/*
 * Offers the sign-in tabs as pills, in the order of AUTH_TABS.
 */
import { Choices } from "@/ui/Choices"
import { useText } from "@/ui/texts/locale"
import { AUTH_TABS, type AuthTab } from "../authTab"

export function AuthTabBar({ tab, setTab }: { tab: AuthTab; setTab: (tab: AuthTab) => void }) {
  const t = useText()
  // The text key is built from the value, so a new tab also needs its auth.signin.tab_ text.
  const options = AUTH_TABS.map((value) => ({ value, label: t(`auth.signin.tab_${value}`) }))
  return <Choices look="pills" options={options} value={tab} onChange={setTab} />
}
