/**
 * Whatever of the chat reads sentences, fetched as one script: each script carries all that it needs, so a card of its own
 * would bring the reader along once more.
 */
export { takeWeights } from "@/core/plan/readMessage"
export { takeSounds } from "@/core/sentences/heard"
export { takeSentenceWeights } from "@/core/sentences/learnt"
export { ComingInvitation } from "./directMeetup/ComingInvitation"
export { DirectMeetupCardImpl } from "./directMeetup/DirectMeetupCard"
export { inviteIfPlain } from "./directMeetup/inviteIfPlain"
export { FateCardImpl } from "./fate/FateCard"
export { GroupMeetupCardImpl } from "./groupMeetup/GroupMeetupCard"
export { cardTurnsOnNames, intentBelow } from "./intent/intentBelow"
export { IntroCardImpl } from "./intro/IntroCard"
export { MatchCardImpl } from "./match/MatchCard"
export { MemoCardImpl } from "./memo/MemoCard"
export { OpenerCardImpl } from "./opener/OpenerCard"
export { BountyCardImpl } from "./pool/BountyCard"
export { IdeaCardImpl } from "./pool/IdeaCard"
export { SecretaryCardImpl } from "./secretary/SecretaryCard"
