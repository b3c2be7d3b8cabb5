/**
 * Describes the six lines a person can pick, each with where it comes from and the kind of person
 * it suits. The keys are the same six that openerTexts uses for its questions, so a new or renamed
 * key has to change in both. vision and legacy share the source "School song", so source can't
 * tell the lines apart; use the key. The who text also fits the {{who}} slot of
 * mottoTexts.pickA11y.
 */
export const mottoItemTexts = {
  deeds: {
    source: ["日晷铭文 · 校风", "Sundial inscription · school ethos"],
    who: ["少说多做，结果说话", "Actions over words — let the result talk"],
  },
  strive: {
    source: ["校训上半", "First half of the motto"],
    who: ["跟自己较劲的人", "The kind who pushes against themselves"],
  },
  virtue: {
    source: ["校训下半", "Second half of the motto"],
    who: ["容得下人和事", "Room enough for people and for mess"],
  },
  vision: {
    source: ["校歌", "School song"],
    who: ["先看格局，再看技巧", "Judgement first, technique second"],
  },
  renew: {
    source: ["zu园匾额", "Revarovu garden plaque"],
    who: ["常学常新，不肯旧", "Always learning, never settling for the old"],
  },
  legacy: {
    source: ["校歌", "School song"],
    who: ["想留下点什么的人", "Wants to leave something behind"],
  },
} as const
