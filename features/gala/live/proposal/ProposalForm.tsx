/*
 * Draws the proposal form: ideas to start from, the text fields, the state of an earlier
 * submission and the buttons. The texts, the lock and the requests belong to `proposal`; typing
 * and ideas go back to it through `edit`, so nothing written is held here. Guests who are signed
 * out or have no ticket can write too, and the note on top and the submit label tell them which
 * step comes next.
 */
import { Field } from "@/ui/Field"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "../auction/auctionText"
import { LOT_IDEAS } from "./ideas"
import { PROPOSAL_FIELDS, PROPOSAL_LIMITS } from "./proposalRecord"
import { trackSupplyAction } from "./proposalRequests"
import type { Proposal } from "./useProposal"

/**
 * `key` is the stem of two texts: "supplyName" leads to `gala.auction.supplyName` for the label
 * and `gala.auction.supplyNamePlaceholder` for the placeholder. A new entry in `PROPOSAL_FIELDS`
 * needs one here as well.
 */
const FIELDS = {
  title: { key: "supplyName", lines: 1 },
  description: { key: "supplyDesc", lines: 3 },
  availability: { key: "supplyWhen", lines: 1 },
} as const

type ProposalFormProps = { proposal: Proposal; authed: boolean; hasTicket: boolean; onCollapse: () => void }

/**
 * The order decides: a running request hides everything else, and signing in comes before the
 * ticket, so a guest with neither reads "saveAndSignIn". Only a proposal in state "submitted" is
 * updated; after a rejection or a withdrawal the label speaks of submitting again.
 */
function submitKey({ proposal, authed, hasTicket }: ProposalFormProps) {
  if (proposal.isBusy) return "submitting"
  if (!authed) return "saveAndSignIn"
  if (!hasTicket) return "saveAndLight"
  return proposal.submission?.status === "submitted" ? "updateSupply" : "submitSupply"
}

/**
 * Wraps a handler so that the press is tracked first. It is therefore counted even if `run` then
 * does nothing, as `takeIdea` does while the form is locked.
 */
const counted = (action: string, run: () => unknown) => () => {
  trackSupplyAction(action)
  run()
}

export function ProposalForm(props: ProposalFormProps) {
  const { proposal, authed, hasTicket, onCollapse } = props
  const t = useAuctionText()
  const { texts, isLocked, edit } = proposal
  const status = proposal.submission?.status

  function takeIdea(idea: (typeof LOT_IDEAS)[number]): void {
    // The idea buttons are not disabled while the form is locked, so this check is what protects
    // the texts.
    if (isLocked) return
    // Replaces title and description whatever stands there; the availability is not part of the
    // edit.
    edit({ title: t(`gala.auction.idea${idea}Title`), description: t(`gala.auction.idea${idea}Desc`) })
  }

  return (
    <>
      {!(authed && hasTicket) && (
        <GalaCopy variant="small" tone="blue">
          {t(authed ? "gala.auction.supplyDraftBeforeLight" : "gala.auction.supplyDraftFirst")}
        </GalaCopy>
      )}
      <Wrap>
        {LOT_IDEAS.map((idea) => {
          const label = t(`gala.auction.idea${idea}Label`)
          return (
            <GalaPillButton
              key={idea}
              size="small"
              label={label}
              description={t("gala.auction.ideaA11y", { label })}
              onPress={counted("idea", () => takeIdea(idea))}
            />
          )
        })}
      </Wrap>
      {PROPOSAL_FIELDS.map((field) => {
        const { key, lines } = FIELDS[field]
        const { most } = PROPOSAL_LIMITS[field]
        // Used twice below: the visible label adds the count, such as 12 characters typed out of
        // `most`, while the accessible name goes without it and so stays the same as the guest
        // types.
        const label = t(`gala.auction.${key}`)
        return (
          <Field
            key={field}
            label={`${label} · ${texts[field].length}/${most}`}
            aria-label={label}
            placeholder={t(`gala.auction.${key}Placeholder`)}
            value={texts[field]}
            onChangeText={(text) => edit({ [field]: text })}
            limit={most}
            lines={lines}
            readOnly={isLocked}
          />
        )
      })}
      {status && status !== "withdrawn" && (
        <GalaCopy variant="small" tone={status === "rejected" ? "red" : "blue"} bold>
          {t(`gala.auction.${status}State`)}
        </GalaCopy>
      )}
      <Wrap>
        <GalaPillButton
          tone="solid"
          label={t(`gala.auction.${submitKey(props)}`)}
          disabled={!proposal.canSubmit}
          onPress={counted(authed ? "submit" : "signin", proposal.submit)}
        />
        {status === "submitted" && (
          <GalaPillButton
            label={t("gala.auction.withdraw")}
            disabled={proposal.isBusy}
            onPress={counted("withdraw", proposal.withdraw)}
          />
        )}
        <GalaPillButton
          tone="text"
          label={t("gala.auction.collapseForm")}
          onPress={counted("collapse", onCollapse)}
        />
      </Wrap>
    </>
  )
}
