/*
 * Lists the wallet's tasks under their groups, with the shells earned, the most that can be earned
 * and a button to the place where an open task is done. The groups come ready from
 * `shellGroupsOf`, with their marks and done flags, and are only laid out here. `ShellTask` builds
 * its texts' keys from the task's key and hands that key to `onGo` when pressed.
 */
import { StyleSheet, View } from "react-native"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, CARD, GOLD, LINE, ZUR_BLUE } from "../look/palette"
import { Roundel } from "../look/Roundel"
import { asBeforeAction } from "../plans/trackBeforeAction"
import { useGalaText } from "../texts/galaText"
import { capitalized, type ShellGroup } from "./shellGroups"
import type { GalaShellItem, GalaShellKey } from "./shellLedger"

/**
 * Without `onGo` an open task shows the pending text in place of its button.
 */
type OnGo = { onGo?: (task: GalaShellKey) => void }

/** Every task by its group, with what it gives and the way to it. */
export function ShellDetails({
  groups,
  isWide,
  onGo,
}: OnGo & { groups: readonly ShellGroup[]; isWide: boolean }) {
  const t = useGalaText()
  // When wide, the groups fall into two rows: the two with several tasks take 45% each and leave
  // no room for a third, then the three with a single task take 30% each. Growth fills what is
  // left. When narrow, each keeps its basis of 100%. The size must come last in the style list to
  // override that basis.
  return (
    <View style={styles.details}>
      <GalaCopy variant="kicker" tone="blue">
        {t("gala.shell.routesEyebrow")}
      </GalaCopy>
      <View style={styles.groups}>
        {groups.map(({ key, mark, title, items, done }) => (
          <View
            key={key}
            style={[
              styles.group,
              done && styles.doneGroup,
              isWide && (items.length > 1 ? styles.half : styles.third),
            ]}
          >
            <View style={styles.line}>
              <Roundel look={done ? "blue" : "ringed"} size={32}>
                {mark}
              </Roundel>
              <View style={styles.fills}>
                <GalaCopy variant="heading">{t(title)}</GalaCopy>
                <GalaCopy variant="caption" tone="dim">
                  {t(`${title}Sub`)}
                </GalaCopy>
              </View>
            </View>
            {items.map((item) => (
              <ShellTask key={item.key} item={item} onGo={onGo} />
            ))}
          </View>
        ))}
      </View>
      <GalaCopy variant="caption" tone="dim">
        {t("gala.shell.rule")}
      </GalaCopy>
    </View>
  )
}

function ShellTask({ item: { key, earned, cap, unit, done }, onGo }: OnGo & { item: GalaShellItem }) {
  const t = useGalaText()
  // "lit" becomes "Lit" and so leads to `itemLit`, `actionLit` and `descLit`: a new task in the
  // ledger needs these three texts.
  const name = capitalized(key)
  const label = t(`gala.shell.item${name}`)
  const action = t(`gala.shell.action${name}`)
  // The roundel shows the shells for one time, the score what they add up to: two people brought
  // in read 2 in the roundel and 4 of 10 in the score. The button stays until the fifth, because
  // `done` needs the full count. Its spoken label names the task and leaves out the arrow.
  return (
    <View style={[styles.line, styles.task, done && styles.doneTask]}>
      <Roundel look={done ? "blue" : "gold"}>{done ? "✓" : t("gala.shell.unit", { n: unit })}</Roundel>
      <View style={styles.fills}>
        <GalaCopy bold>{label}</GalaCopy>
        <GalaCopy variant="caption" tone="dim">
          {t(`gala.shell.desc${name}`)}
        </GalaCopy>
        <View style={styles.standing}>
          <GalaCopy variant="meta" tone="blue" bold>
            {t("gala.shell.score", { earned, cap })}
          </GalaCopy>
          {onGo && !done ? (
            <GalaBtn
              size="small"
              label={`${action}  →`}
              a11y={`${action}：${label}`}
              onPress={asBeforeAction(key, "wallet", () => onGo(key))}
              style={styles.go}
            />
          ) : (
            <GalaCopy variant="meta" tone={done ? "blue" : "dim"}>
              {t(done ? "gala.shell.completed" : "gala.shell.pending")}
            </GalaCopy>
          )}
        </View>
      </View>
    </View>
  )
}

/**
 * `fills` holds the texts to the width beside the roundel, so that long ones wrap. The score and
 * the button may wrap too, and the button may shrink.
 */
const styles = StyleSheet.create({
  details: { gap: 12, padding: 16, borderTopWidth: 1, borderTopColor: LINE },
  groups: { flexDirection: "row", flexWrap: "wrap", gap: 16 },
  group: { flexGrow: 1, flexBasis: "100%", gap: 8, paddingTop: 12, borderTopWidth: 2, borderTopColor: GOLD },
  doneGroup: { borderTopColor: ZUR_BLUE },
  half: { flexBasis: "45%" },
  third: { flexBasis: "30%" },
  line: { flexDirection: "row", gap: 10 },
  fills: { flex: 1 },
  task: { padding: 10, borderWidth: 1, borderColor: LINE, borderRadius: 6, backgroundColor: CARD },
  doneTask: { backgroundColor: ARC.blue },
  standing: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 6,
    marginTop: 6,
  },
  go: { flexShrink: 1 },
})
