import { type ComponentType, useState } from "react"
import { Button } from "@/ui/Button"

/** A screen, and the button "再来" that leaves it and comes back. */
export function Visits({ to: Screen }: { to: ComponentType }) {
  const [visit, setVisit] = useState(1)
  return (
    <>
      <Button label="再来" onPress={() => setVisit(visit + 1)} />
      <Screen key={visit} />
    </>
  )
}
