/*
 * Builds the auction's text table once and offers it both as a plain look-up and as a hook for
 * components.
 */
import { lookUpTextWith, useText } from "@/ui/texts/locale"
import { auctionTexts } from "../../texts/areas/auction"
import { galaTextsWith } from "../../texts/galaText"

const auctionTable = galaTextsWith({ auction: auctionTexts })

/** For rules and actions; a component takes `useAuctionText`. */
export const auctionText = lookUpTextWith(auctionTable)
export const useAuctionText = () => useText(auctionTable)

export type AuctionLookUp = typeof auctionText
