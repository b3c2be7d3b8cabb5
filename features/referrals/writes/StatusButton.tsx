import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import type { StatusChanger } from "./useStatusChange"

const TEXTS = {
  post: {
    closed: {
      idle: ["已招满 · 下架", "Filled · take down"],
      armed: ["再点一次确认下架", "Tap again to take it down"],
      busy: ["下架中…", "Taking down…"],
    },
    open: {
      idle: ["重新挂出", "List again"],
      armed: ["再点一次确认重新挂出", "Tap again to list it"],
      busy: ["挂出中…", "Listing…"],
    },
  },
  request: {
    closed: {
      idle: ["不求了 · 结束", "End the request"],
      armed: ["再点一次确认结束", "Tap again to end it"],
      busy: ["结束中…", "Ending…"],
    },
    open: {
      idle: ["重新求推", "Ask again"],
      armed: ["再点一次确认重新求推", "Tap again to ask"],
      busy: ["登记中…", "Registering…"],
    },
  },
} as const

/** In ink, to stay readable on the faded card of a closed post. */
const RELIST_LOOK = { ...BUTTON_LOOKS.outline, text: { color: MARITIME.ink } }

const LOOKS = {
  closed: { idle: "quiet", armed: "danger" },
  open: { idle: RELIST_LOOK, armed: "gold" },
} as const

type StatusButtonProps = {
  id: string
  changer: StatusChanger
  /** What screen readers hear before the first tap. */
  description: string
}

export function StatusButton({ id, changer, description }: StatusButtonProps) {
  const t = useOwnTexts(TEXTS)[changer.subject][changer.to]
  const phase = changer.armedId === id ? "armed" : "idle"
  const isBusy = changer.changingId === id
  const label = isBusy ? t.busy : t[phase]
  return (
    <Button
      look={LOOKS[changer.to][phase]}
      icon={isBusy ? "hourglass" : undefined}
      label={label}
      description={label === t.idle ? description : label}
      disabled={changer.changingId !== undefined}
      onPress={() => changer.onPress(id)}
      style={GROWING}
    />
  )
}

const GROWING = { flexGrow: 1 }
