/*
 * Turns the data of a dimension test into a test that can score itself. Each answered tag is
 * looked up in `score` for the archetype key it votes for, and the archetype with the most votes
 * becomes the persona. A fresh set of answers and a stored result key go through the same
 * conversion, so both give the same persona.
 */
import { ownValue } from "@/core/ownValue"
import type { DimensionArchetype, DimensionTest } from "../dimensions/dimensionTest"
import type { Persona, PersonaTest } from "./persona"
import { serialText } from "./serialText"

const TYPICAL_TAGS = 4

/** A dimension test with its scorer: each answer is a vote for one archetype. */
export function votedTest({
  id,
  label,
  teaser,
  kicker,
  share,
  archetypes,
  probes,
  score,
}: DimensionTest): PersonaTest {
  function personaFor(archetype: DimensionArchetype): Persona {
    // `key` stays among the texts, so `resultKeyOf` yields it instead of the title.
    const { sub, ...texts } = archetype
    // `indexOf` compares by identity: a copy of an archetype would give -1 and print as place 0.
    const serial = serialText(archetypes.indexOf(archetype), archetypes.length)
    return { ...texts, kicker, subtitle: sub, glyph: texts.title.charAt(0), serial, motif: share.motif }
  }

  return {
    id,
    label,
    teaser,
    probes,
    build(answers) {
      // A tag without a score votes for nobody. Votes of 2, 3 and 3 pick the second archetype; no
      // votes at all pick the first.
      const votesFor = ({ key }: DimensionArchetype) =>
        answers.filter((tag) => ownValue(score, tag) === key).length
      // Strictly more: a tie goes to the earlier archetype.
      return personaFor(archetypes.reduce((best, next) => (votesFor(next) > votesFor(best) ? next : best)))
    },
    resultKeys: archetypes.map(({ key }) => key),
    personaOf(resultKey) {
      const archetype = archetypes.find(({ key }) => key === resultKey)
      return archetype ? personaFor(archetype) : null
    },
    tagsOf: (resultKey) =>
      Object.keys(score)
        .filter((tag) => score[tag] === resultKey)
        .slice(0, TYPICAL_TAGS),
  }
}
