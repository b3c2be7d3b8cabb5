/*
 * Shows the gala's roster as cards that can be filtered and paged, with a section below for the
 * classes whose guests are still waiting for one. The roster first passes through the chosen
 * filter, is then split into carded and waiting guests, and the carded ones are cut to the pages
 * opened so far. Filter and page count are the state held here, and they change together when a
 * filter is chosen. Reading, greeting and lighting a lamp are handed up through the props.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaPillButton } from "../look/GalaPillButton"
import { SectionHead } from "../look/SectionHead"
import { useIsBelow } from "../look/useIsBelow"
import { Wrap } from "../look/Wrap"
import type { GalaPanelProps } from "../panels/panelInputs"
import { CLASS_ORDER } from "../records/classes"
import {
  type CodexFilter,
  galaCodexColumns,
  galaCodexFilters,
  galaCodexHasCard,
  mayHaveCard,
  splitCodexTiers,
} from "../rules/codex"
import { ClassContactCard } from "./codex/ClassContactCard"
import { CodexCard } from "./codex/CodexCard"
import { CodexFilters } from "./codex/CodexFilters"
import { CornerArcs } from "./codex/CornerArcs"
import { galaContactTicketFor } from "./codex/classContacts"
import { codexTable } from "./codex/codexTexts"
import { LiaisonDesk } from "./codex/LiaisonDesk"

/**
 * Both the number of cards in the first view and the number that a press on the button adds.
 */
const PAGE_SIZE = 20

/** The guests' cards to look through, and below them the classes in which cards are still missing. */
export function GalaCodex(props: GalaPanelProps<"codex">) {
  // The remaining callbacks are read from the props where they are used, in the section for
  // waiting classes.
  const { tickets, myTicket, authed, readIds, onRead, onGreet, onSparkConversation } = props
  const t = useText(codexTable)
  const isWide = !useIsBelow(900)
  const [filter, setFilter] = useState<CodexFilter>({ kind: "all" })
  const [pages, setPages] = useState(1)

  // Looked up in the roster instead of using myTicket itself, because the comparison below is by
  // object identity. It stays undefined for a member without a ticket on the roster.
  const me = tickets.find(({ id }) => id === myTicket?.id)
  // The same test goes to the filter and to the split, so both agree on who counts as carded. A
  // visitor who isn't logged in gets the looser one.
  const hasCard = authed ? galaCodexHasCard : mayHaveCard
  const found = galaCodexFilters(tickets, filter, hasCard).tickets
  const { carded, waiting, groups } = splitCodexTiers(found, CLASS_ORDER, hasCard)
  // The member's own card is left out of the list and of its count. Without an own ticket, me is
  // undefined and nobody is dropped.
  const others = carded.filter((ticket) => ticket !== me)
  const shown = others.slice(0, pages * PAGE_SIZE)
  // What the next press will add, which the button's label announces. With 47 others the first
  // page shows 20 and offers 20 more, the second shows 40 and offers 7, and the third shows 47,
  // which makes this 0 and removes the button.
  const more = Math.min(PAGE_SIZE, others.length - shown.length)
  const read = new Set(readIds)
  // Counted over the unfiltered roster, so progress doesn't move with the filter, and a read id
  // that is no longer on the roster can't push the count above the total.
  const readCount = tickets.filter(({ id }) => read.has(id)).length

  // Going back to the first page keeps a new filter from opening with as many pages as the last
  // one had reached.
  function choose(chosen: CodexFilter): void {
    setFilter(chosen)
    setPages(1)
  }

  return (
    <GalaCard testID="gala-codex" style={[styles.frame, isWide && styles.roomy]}>
      <CornerArcs />
      <SectionHead
        num="PEOPLE"
        title={t("gala.codex.title")}
        right={t("gala.codex.progress", { n: readCount, total: tickets.length })}
      />
      <GalaCopy variant="small" tone="dim">
        {t("gala.codex.sub")}
      </GalaCopy>
      {!authed && (
        <GalaCopy variant="small" tone="blue">
          {t("gala.codex.needLogin")}
        </GalaCopy>
      )}
      <CodexFilters roster={tickets} myMotto={me?.motto} chosen={filter} onChoose={choose} />
      {carded.length + waiting.length === 0 && (
        <GalaCopy role="status" tone="dim">
          {t("gala.codex.empty")}
        </GalaCopy>
      )}
      {others.length > 0 && (
        <View style={styles.tier}>
          <SectionHead
            num="A"
            level={4}
            title={t("gala.codex.tierCarded", { n: others.length })}
            right={String(others.length)}
          />
          <View style={styles.columns}>
            {galaCodexColumns(shown, isWide ? 2 : 1).map((column) => (
              <View key={column[0]?.id ?? ""} style={styles.column}>
                {column.map((ticket) => (
                  <CodexCard
                    key={ticket.id}
                    ticket={ticket}
                    me={me}
                    authed={authed}
                    isRead={read.has(ticket.id)}
                    onRead={onRead}
                    onGreet={onGreet}
                    onSparkConversation={onSparkConversation}
                  />
                ))}
              </View>
            ))}
          </View>
          {more > 0 && (
            <GalaPillButton
              label={t("gala.codex.more", { n: more })}
              description={t("gala.codex.moreA11y", { n: more })}
              onPress={() => setPages(pages + 1)}
            />
          )}
        </View>
      )}
      {groups.length > 0 && (
        <View style={styles.tier}>
          <SectionHead
            num="B"
            level={4}
            title={t("gala.codex.tierWaiting", { n: waiting.length })}
            right={String(waiting.length)}
          />
          <LiaisonDesk isWide={isWide} onOpenWall={props.onOpenWall} onShareLink={props.onShareLink} />
          <Wrap style={styles.classes}>
            {groups.map((group) => (
              <ClassContactCard
                key={group.classLabel}
                group={group}
                liaison={galaContactTicketFor(group.classLabel, tickets)}
                authed={authed}
                isWide={isWide}
                onOpen={props.onOpenProfile}
              />
            ))}
          </Wrap>
        </View>
      )}
    </GalaCard>
  )
}

/**
 * The columns share the row's width equally through flex, whatever their cards hold. The wider
 * padding is added from a width of 900 upwards.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: 10 },
  roomy: { padding: 22 },
  tier: { gap: 12, marginTop: 8 },
  columns: { flexDirection: "row", gap: 12 },
  column: { flex: 1, gap: 12 },
  classes: { alignItems: "stretch", gap: 10 },
})
