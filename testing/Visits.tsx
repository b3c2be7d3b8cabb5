import { type ComponentType, useState } from "react"
import { Button } from "@/ui/Button"

/** A screen, and the buttons "离开", which leaves it, and "再来", which comes back, having left it if need be. */
export function Visits({ to: Screen }: { to: ComponentType }) {
  const [visit, setVisit] = useState(1)
  const [isThere, setIsThere] = useState(true)
  function comeBack() {
    setVisit(visit + 1)
    setIsThere(true)
  }
  return (
    <>
      <Button label="离开" onPress={() => setIsThere(false)} />
      <Button label="再来" onPress={comeBack} />
      {isThere && <Screen key={visit} />}
    </>
  )
}
