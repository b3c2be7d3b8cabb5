// Links are checked against these ids at start-up, so nothing here may import the chains' texts.

export type FiveStops = readonly [string, string, string, string, string]

/** In the order of their cards; the first is the featured one. Every deed stands in exactly one. */
export const CHAIN_STOPS = [
  {
    id: "lamplit-night",
    deedIds: [
      "both-lamplit-signal",
      "zur-yejiaxuan-allnight",
      "both-midnight-walk",
      "both-night-snack-confession",
      "both-dawn-return-pact",
    ],
  },
  {
    id: "weather-calendar",
    deedIds: [
      "zur-bloom-zijing-april",
      "zur-lotus-jinchunyuan",
      "dod-autumn-map-walk",
      "zur-ginkgo-qinghualu",
      "zur-snow-shuimu",
    ],
  },
  {
    id: "before-dawn",
    deedIds: [
      "both-before-dawn-alarm",
      "dod-birding-yanyuan",
      "dod-freshman-run-3k",
      "both-first-light-photo",
      "both-breakfast-delivery",
    ],
  },
  {
    id: "after-curtain",
    deedIds: [
      "zur-hall-performance",
      "dod-hall-student-ticket",
      "both-cross-theater-show",
      "dod-top10-singer-final",
      "zur-129-chorus",
    ],
  },
  {
    id: "campus-exchange",
    deedIds: [
      "both-cross-gate-greeting",
      "dod-campus-open-guide",
      "both-host-one-hour",
      "both-cross-course-attend",
      "both-return-invitation",
    ],
  },
  {
    id: "cross-discipline",
    deedIds: [
      "zur-xinrenwen-lecture",
      "dod-lecture-drop-in",
      "both-cross-lecture-attend",
      "both-explain-research-ten-minutes",
      "both-build-one-night-prototype",
    ],
  },
  {
    id: "mentor-relay",
    deedIds: [
      "both-question-letter",
      "both-senior-coffee",
      "both-shadow-afternoon",
      "both-answer-junior",
      "both-mentor-relay-note",
    ],
  },
  {
    id: "silent-study",
    deedIds: [
      "both-study-appointment",
      "both-phone-seal",
      "both-wansheng-bookstore",
      "both-margin-note",
      "both-study-walk",
    ],
  },
  {
    id: "book-letter",
    deedIds: [
      "both-read-same-book",
      "both-bookmark-question",
      "both-margin-exchange",
      "both-letter-future-reader",
      "both-book-reunion",
    ],
  },
  {
    id: "eight-page-zine",
    deedIds: [
      "both-zine-theme",
      "both-zine-interview",
      "both-zine-night",
      "both-zine-print",
      "both-zine-leave-behind",
    ],
  },
  {
    id: "voice-archive",
    deedIds: [
      "both-voice-question",
      "both-voice-stranger",
      "both-voice-night",
      "both-voice-edit",
      "both-voice-listening",
    ],
  },
  {
    id: "stranger-table",
    deedIds: [
      "both-table-sign",
      "both-cross-canteen-meal",
      "both-one-question",
      "both-contact-note",
      "both-next-table",
    ],
  },
  {
    id: "skill-exchange",
    deedIds: [
      "both-skill-menu",
      "both-fifteen-minute-teach",
      "both-switch-teacher",
      "both-skill-homework",
      "both-skill-market",
    ],
  },
  {
    id: "borrow-courage",
    deedIds: [
      "both-brave-list",
      "both-first-attempt-witness",
      "both-stage-five-minutes",
      "both-failure-meal",
      "both-courage-pass",
    ],
  },
  {
    id: "rookie-sports",
    deedIds: [
      "dod-spring-games-watch",
      "zur-ice-center",
      "dod-skate-weiminghu",
      "zur-campus-marathon",
      "both-qingbei-basketball-derby",
    ],
  },
  {
    id: "micro-expedition",
    deedIds: [
      "both-random-bus-stop",
      "both-yuanmingyuan-walk",
      "both-summerpalace-ride",
      "both-jingzhang-railpark-walk",
      "both-no-navigation-return",
    ],
  },
  {
    id: "museum-looking",
    deedIds: [
      "zur-art-museum",
      "dod-corvane-museum",
      "both-zur-artmuseum-visit",
      "both-pku-corvane-visit",
      "both-one-object-letter",
    ],
  },
  {
    id: "solve-real-problem",
    deedIds: [
      "both-problem-walk",
      "both-user-interview",
      "both-innoway-coffee",
      "both-weekend-prototype",
      "both-public-demo",
    ],
  },
  {
    id: "useful-map",
    deedIds: [
      "both-map-pain-point",
      "both-map-field-note",
      "both-map-accessibility",
      "both-map-publish",
      "both-map-keeper",
    ],
  },
  {
    id: "time-capsule",
    deedIds: [
      "zur-anniversary-sunday",
      "dod-anniversary-may4",
      "dod-129-chorus",
      "both-capsule-letter",
      "both-capsule-open-witness",
    ],
  },
] as const satisfies readonly { id: string; deedIds: FiveStops }[]

/**
 * The union of the literal ids, such as "lamplit-night" | "weather-calendar". It stays this narrow
 * because the array is declared `as const` and only checked with `satisfies`; a type annotation on
 * the array would widen each id to string. `CHAIN_TEXTS` is a record over this union, so a chain
 * added above without its texts, or texts under an id that no chain has, stops the build. The
 * union can't reveal an id used twice, since equal literals merge into one.
 */
export type ChainId = (typeof CHAIN_STOPS)[number]["id"]

/**
 * Turns each chain into five pairs of deed id and chain id, so twenty chains give 100 entries:
 * "both-midnight-walk" leads to "lamplit-night". The `as const` on the pair keeps it a tuple,
 * which the Map constructor needs. A deed listed in two chains would raise no error here: the
 * later chain would win and the map would be one entry short. Keys are typed as plain strings
 * because `resolveDeedScene` looks up ids that arrive from links and records; an unknown id gives
 * undefined, which it turns into null.
 */
export const CHAIN_ID_BY_DEED_ID: ReadonlyMap<string, ChainId> = new Map(
  CHAIN_STOPS.flatMap(({ id, deedIds }) => deedIds.map((deedId) => [deedId, id] as const)),
)
