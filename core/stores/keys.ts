// All that the app keeps on a device, by the store that holds it. A key never changes its meaning: earlier versions of the
// app have written under it. The stores of `onboarding.ts` and `queryCache/queryCacheStore.ts` have their keys there.

/**
 * The key-value store: `kv` for texts, `storage` for JSON. Owned lists and owned preferences name their member; every
 * other value belongs to the device.
 */
export const KEYS = {
  /** Owned list: stances whose upload failed. */
  mind: "qb_mind",
  /** Owned list: the invitations that the chat's cards have sent, by turn. */
  directInvitations: "qb_direct_invitations",
  /** Owned list: the latest invitations that have left this device, some with the chat's turn below which they were sent. */
  sentNotes: "qb_sent_invitations",
  /** Owned list: the request ids of the latest writes that the offline queue has sent. */
  sentFromQueue: "qb_offline_sent",
  /** Lists that only earlier versions have written. The annual snapshot counts them while the service doesn't answer. */
  badges: "qb_badges",
  capsules: "qb_capsules",
  /** Owned list: memos about other members whose upload failed. */
  memos: "qb_memos",
  /** Every answer to a pop quiz. */
  popQuiz: "qb_pq_bonus",
  /** "1" once the questions for a portrait were answered. */
  trait: "qb_trait_done",
  /** Owned preference: true while shadow mode is on. */
  shadow: "qb_shadow",
  /** Owned preference: when shadow mode ends, in milliseconds. */
  shadowUntil: "qb_shadow_until",
  /** Owned preference: ids of members not to be shown again. */
  nearMissDismissed: "qb_nearmiss_dismissed",
  /** Owned preference: whether near-miss pings are on. */
  nearMissEnabled: "nearmiss.enabled",
  /** Owned preference: true where the member has switched the phone's notices off. */
  pushSwitchedOff: "qb_push_switched_off",
  /** Ids of skipped members. */
  fateHistory: "qb_fate_history",
  /** True while the weekly recap is muted. */
  weeklyRecapMuted: "qb_weekly_muted",
  /**
   * The push token that earlier versions kept without its owner. With `_` and the service that delivers: the present one;
   * with `_ts` and `_owner` after that, when it went out and for whom. `_webpush_disabled_owners_v1` names who has refused.
   */
  pushToken: "qb_push_token",
  /** Writes that wait for the network, each with its member. */
  offlineQueue: "qb_offline_queue",
  /** "1" once the mutual-signal card of the home has been put away. */
  glowCabinHidden: "kq_glow_cabin_hidden",
  /** By member: the last choice about the glow pool that the service has confirmed. */
  glowMatching: "glow:matching_active:v2",
  /** The same without a member, from earlier versions. It is only ever deleted. */
  formerGlowMatching: "glow:matching_active",
  /** Under what id a visitor has answered daily questions. */
  probeVisitor: "kq_probe_recipient_anon",
  /** That id, once its answers have gone to the member who signed in. */
  probeVisitorClaimed: "kq_probe_claimed_anon",
  /** The results of one member's persona tests. */
  personaSnapshots: "kq_persona_cache",
  /** Which tests that member has done. */
  personaTestsDone: "kq_tests_done",
  /** Which of their results the service has. */
  personaDimsFlushed: "kq_dims_flushed_v1",
  /** A visitor's results, until somebody signs in. */
  visitorSnapshots: "kq_persona_cache_anon_v2",
  /** Which tests the visitor has done. */
  visitorTestsDone: "kq_tests_done_anon_v2",
  /** "1" once the composer has held the first question. */
  welcomed: "kq_welcomed_v2",
  /** The release whose banner was closed, in a browser. */
  dismissedVersion: "kq_version_banner_dismissed_v1",
  /** How often a browser's offer of notices was put off. */
  webPushDismissals: "kq_webpush_nudge_dismiss_count",
  /** When that was last. */
  webPushDismissedAt: "kq_webpush_nudge_dismiss_at",
  /** The courses that were suggested in vain. */
  dismissedCourses: "kq_course_sugg_dismissed",
  /** "1" while the web views still hold what a deleted member did there. */
  webViewPurge: "kq_web_view_purge_v1",
  /** The text size. */
  textScale: "kq_text_scale_v1",
  /** The language. */
  language: "kq_locale_v1",
  /** When the crew channel was last opened from a top bar. */
  channelSeenAt: "channelSeenAt",
  /** The page to come back to after signing in. */
  pendingAuthReturn: "kq_pending_native_auth_return_v1",
  /** The activity or course for which a link asks for company. */
  pendingRelay: "kq_pending_context_relay",
  /** The same from a page of Brinn. */
  pendingBrinnRelay: "kq_pending_brinn_relay_v1",
  /** The course for which a link seeks people. */
  pendingCourseTask: "kq_pending_course_task_v1",
  /** The question that a group of another product hands over. */
  pendingGroupHandoff: "kq_pending_group_handoff_v1",
  /** The place for which a campus guide seeks company. */
  pendingPartnerInvite: "pending_partner_invite_v1",
  /** Whom a member has lit at the gala. */
  galaSparks: "kq_gala_spark_v1",
  /** Who that member is. */
  galaSparksOwner: "kq_gala_spark_owner_v1",
} as const

/** `asyncStore`. */
export const ASYNC_KEYS = {
  /** The invite code that a link has brought. */
  pendingInvite: "kq_pending_invite",
  /** The member who sent it, or whose profile a visitor wanted to see. */
  pendingConnect: "kq_pending_connect",
  /** The persona test that a link has named. */
  pendingTest: "kq_pending_test",
  /** Usage events that the service doesn't have yet. */
  trackOutbox: "kq_track_outbox_v2",
  /** What members have asked the assistant today. */
  questionsOfToday: "kq_hist_today",
  /** Which version of the terms was ticked here. */
  termsAccepted: "kq.terms.accepted",
  /** A referral before it is posted, with `:` and the member's id. */
  referralDraft: "kq_referral_draft_v1",
} as const

/** `secureStore`: in the phone's keystore, in a browser under `kq_ss_` in its local storage. */
export const SECURE_KEYS = {
  /** The session, or that it has ended. */
  session: "kq_session_auth_v2",
  /** A copy of its token. */
  sessionToken: "kq_session_token",
  /** A copy of its member. */
  sessionUser: "kq_session_user",
  /** The receipts of the last account deletions. */
  deletions: "kq_account_deletion_progress_v1",
  /** On a phone the conversation with the assistant, with `_meta` and, piece by piece, `_chunk_` and a number. */
  transcript: "kq_chat_session_v1_native",
} as const

/** `webStorage`, the browser's own. On a phone it ends with the app's process. */
export const PAGE_KEYS = {
  /** Who is visiting, for usage events: no member's id. */
  telemetryVisitor: "kq_telemetry_visitor_v1",
  /** Per tab: the visit, and the number of its last event. */
  telemetryVisit: "kq_telemetry_visit_v1",
  /** Per tab: the token by which a sister product has handed a visitor over. */
  journey: "kq_telemetry_journey_v1",
  /** Per tab: the same without a signature. */
  journeyClaim: "kq_telemetry_journey_claim_v1",
  /** Invitations just sent, which the service's list may still lack. */
  sentInvitations: "kq_local_outbox_v1",
  /** The conversation with the assistant. */
  transcript: "kq_chat_session_v1_web",
  /** Per tab: what stood beside it, from earlier versions. It is only ever deleted. */
  formerUnsentQuestion: "kq_chat_unsent_v1",
  /**
   * Per tab, while its page is out of view: what a member was writing, without password, code or ID number, and
   * the ids of requests that have no answer yet, each with a hash of its content.
   */
  unsentForms: "kq_unsent_v1",
  /** The gala's passphrase, once accepted. */
  galaPass: "kq_gala_pass_v1",
  /** The serial of the ticket whose link has led here. */
  galaReferrer: "kq_gala_via_v1",
  /** The tickets whose cards were opened. */
  galaCardsRead: "kq_gala_read_v1",
  /** An item for the auction, before it is proposed. */
  galaProposalDraft: "kq_gala_auction_draft_v1",
  /** A message for the big screen, before it is sent. */
  galaMessageDraft: "kq_gala_message_draft_v1",
  /** Per tab: the host's pass for the draw and the message review. */
  galaHostPass: "ai_esct_owbd_nekb_b6",
  /** Per tab: the host's pass for the auction's proposals. */
  galaReviewPass: "kq_gala_auction_review_pass_v1",
  /** Per tab, in the phone's web view: the page's session was ended with the app's. */
  galaSignedOut: "kq_native_gala_signed_out_cleaned_v1",
} as const

/** `ageLimitedCache.ts`: copies that are good for some days. */
export const COPY_KEYS = {
  /** The signed-in member's profile. It goes when another member signs in. */
  ownProfile: "profile:me",
  /** The class schedules. */
  schedule: "schedule:v1",
  /** How much room the inbox's reflections took for a member. */
  reflectionsHeight: "reflections:height",
  /** The same for what heads the member's own tab. */
  meBannersHeight: "me:banners:height",
  meDossierHeight: "me:dossier:height",
  meVoyageHeight: "me:voyage:height",
} as const
