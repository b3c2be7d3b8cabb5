import { storePendingConnect } from "@/core/stores/pendingInvites"
import { Button } from "@/ui/Button"
import { openSignIn } from "@/ui/navigation"

/** For a visitor, who is shown a sample: signing in leads back to the member's own page. */
export function SignInToMeet({ memberId }: { memberId: string }) {
  async function signIn() {
    await storePendingConnect(memberId)
    openSignIn()
  }

  return <Button label="登录后认识这位同学 →" onPress={signIn} />
}
