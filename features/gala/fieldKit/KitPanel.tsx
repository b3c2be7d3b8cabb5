/*
 * Gives the panels of the kit a common frame: a gold card with a heading, an optional tag and a
 * line below, then whatever content is passed in.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { Wrap } from "../look/Wrap"

type KitPanelProps = { title: string; tag?: string; sub: string; children?: ReactNode }

/** A card of the field kit under its title. */
export function KitPanel({ title, tag, sub, children }: KitPanelProps) {
  // `!!tag` matters because a bare empty string would itself be rendered, and React Native does
  // not allow text outside a Text element.
  return (
    <GalaCard arc="gold">
      <View style={styles.head}>
        <Wrap>
          <GalaCopy role="heading" aria-level={3} variant="heading">
            {title}
          </GalaCopy>
          {!!tag && <GalaTag tone="gold" label={tag} />}
        </Wrap>
        <GalaCopy variant="small" tone="dim">
          {sub}
        </GalaCopy>
      </View>
      {children}
    </GalaCard>
  )
}

const styles = StyleSheet.create({ head: { gap: 4 } })
