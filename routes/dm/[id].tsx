import { useLocalSearchParams } from "expo-router"
import { DmThreadScreen } from "@/features/messages/DmThreadScreen"
import { singleParameter } from "@/shell/singleParameter"

export default function DmThreadRoute() {
  const { id, draft, relayCaseId } = useLocalSearchParams()
  return (
    <DmThreadScreen
      id={singleParameter(id) ?? ""}
      draft={singleParameter(draft)}
      relayCaseId={singleParameter(relayCaseId)}
    />
  )
}
