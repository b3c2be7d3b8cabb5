/*
 * Checks session text from the device before anyone relies on it: the text is parsed as JSON, then
 * held against a schema. A stored session is tried as signed in or signed out, and text that fits
 * neither counts as damaged in sessionStore.ts.
 */
import * as v from "valibot"
import { parseJson, readRecord } from "../json"
import { filledText } from "../queries/recordFields"

const AuthUserSchema = v.object({
  id: v.pipe(v.string(), v.minLength(1), v.maxLength(256)),
  name: v.string(),
  email: v.string(),
  school: v.string(),
})

/** The signed-in member. */
export type AuthUser = v.InferOutput<typeof AuthUserSchema>

export type Identity = { readonly token: string; readonly user: AuthUser }

const SignedInSchema = v.object({
  v: v.literal(2),
  token: filledText,
  user: AuthUserSchema,
})

/**
 * A marker stamped 0 or without a time doesn't count as signed out.
 */
const SignedOutSchema = v.object({
  v: v.literal(2),
  state: v.literal("signed-out"),
  signedOutAt: v.pipe(v.number(), v.finite(), v.gtValue(0)),
})

export const readAuthUser = (text: string | null) => readRecord(AuthUserSchema, parseJson(text))
export const readSignedIn = (text: string | null) => readRecord(SignedInSchema, parseJson(text))
export const readSignedOut = (text: string | null) => readRecord(SignedOutSchema, parseJson(text))
