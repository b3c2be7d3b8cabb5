import { useLocalSearchParams } from "expo-router"
import { InboxScreen } from "@/features/messages/InboxScreen"
import { singleParameter } from "@/shell/singleParameter"

export default function InboxRoute() {
  const { tab, matchId } = useLocalSearchParams()
  return <InboxScreen tab={singleParameter(tab)} matchId={singleParameter(matchId)} />
}
