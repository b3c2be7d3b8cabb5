import { ownValue } from "@/core/ownValue"
import type { Persona, PersonaTest } from "../scoring/persona"
import { serialText } from "../scoring/serialText"

type RuledArchetype = Pick<
  Persona,
  "subtitle" | "desc" | "accent" | "blindspot" | "matchWith" | "quote" | "rarity"
> & {
  /** Typical answers, for a result that is known by its title alone. */
  tags: readonly string[]
}

type RuledTest<Title extends string> = Pick<PersonaTest, "id" | "label" | "teaser" | "probes"> & {
  kicker: string
  /** By title, in the order of their serials. The titles are the stored result keys. */
  archetypes: Record<Title, RuledArchetype>
  titleFor: (answers: readonly string[]) => NoInfer<Title>
}

/** A test whose result is picked by rules of its own, not by counting votes. */
export function ruledTest<Title extends string>(definition: RuledTest<Title>): PersonaTest {
  const { kicker, archetypes, titleFor, ...test } = definition
  const titles = Object.keys(archetypes) as Title[]

  function personaTitled(title: Title): Persona {
    const { tags: _tags, ...texts } = archetypes[title]
    const serial = serialText(titles.indexOf(title), titles.length)
    return { ...texts, title, kicker, glyph: title.charAt(0), serial }
  }

  return {
    ...test,
    build: (answers) => personaTitled(titleFor(answers)),
    resultKeys: titles,
    personaOf: (key) => (Object.hasOwn(archetypes, key) ? personaTitled(key as Title) : null),
    tagsOf: (key) => [...(ownValue<RuledArchetype>(archetypes, key)?.tags ?? [])],
  }
}
