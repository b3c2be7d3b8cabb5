import { Text } from "@/ui/Text"

export default function Entry() {
  return <Text>SilTPath</Text>
}
