/*
 * Holds the rules on bottles that the hooks and views share, from the text limit to the motion
 * that an inbox stands for. They are plain functions that leave their input unchanged.
 */
import type { BottleInbox, BottleLetter } from "@/features/letters/bottleLetters"

export const GALA_BOTTLE_TEXT_MAX = 160

export type GalaBottleMotion = "idle" | "sending" | "drifting" | "catching" | "revealed" | "closed"

export const galaBottleStageColumns = (compact: boolean) => (compact ? 2 : 4)

/** It lies with its receiver, unanswered. */
export const isDelivered = ({ status }: BottleLetter) => status === "delivered"

/** The furthest that any of the member's bottles has come. */
export function motionForInbox(inbox: BottleInbox | undefined): GalaBottleMotion {
  if (!inbox) return "idle"
  const all = [...inbox.sent, ...inbox.received]
  // The tests run from the furthest stage down and the first match wins: one adopted and one
  // delivered bottle give `closed`. A received bottle awaiting an answer outranks a sent one that
  // is still waiting.
  if (all.some(({ adopted }) => adopted)) return "closed"
  if (all.some(({ revealed, status }) => revealed || status === "replied")) return "revealed"
  if (inbox.received.some(isDelivered)) return "catching"
  return inbox.sent.some(isDelivered) ? "drifting" : "idle"
}

/**
 * Builds a new array and a new object for the match, so cached data is not altered in place. An
 * unknown id changes no letter.
 */
export const withChange = (letters: BottleLetter[], id: string, change: Partial<BottleLetter>) =>
  letters.map((letter) => (letter.id === id ? { ...letter, ...change } : letter))
