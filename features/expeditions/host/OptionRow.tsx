import { Icon, type IconName } from "@/ui/Icon"
import { OptionCard, type OptionCardProps } from "@/ui/OptionCard"
import { MARITIME } from "@/ui/palette"

type OptionRowProps = Pick<OptionCardProps, "label" | "note" | "isChosen" | "onPress"> & {
  icon: IconName
  tone: string
}

/** An `OptionCard` of the host's form: with an icon, and ticked once it is chosen. */
export function OptionRow({ icon, tone, ...option }: OptionRowProps) {
  return (
    <OptionCard
      {...option}
      accent={tone}
      before={<Icon name={icon} size={22} color={option.isChosen ? tone : MARITIME.dim} />}
      after={option.isChosen && <Icon name="checkmark" size={18} color={tone} />}
    />
  )
}
