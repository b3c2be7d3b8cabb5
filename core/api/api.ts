import Constants from "expo-constants"
import { Platform } from "react-native"
import { type HeldIdentity, session } from "../session/session"
import { readJsonOrText } from "./answerBody"
import { apiClientIdentityHeaders, apiRequestHeaders, type PageEnvironment } from "./clientIdentity"
import { API_NETWORK, ApiError, MemberLeftError } from "./errors"
import { fetchWithRetry } from "./fetchWithRetry"
import { apiBase } from "./origin"

const identityHeaders = apiClientIdentityHeaders(
  Platform.OS,
  Constants.expoConfig?.version ?? "",
  apiBase(),
  globalThis as PageEnvironment,
)

/** After a 401 here, the sign-out isn't awaited: it waits for the push queue, in which this request runs. */
const SIGN_OUT_NOT_AWAITED_PATH = "/api/push-token"

export const readAnswer = (response: Response): Promise<unknown> =>
  readJsonOrText(response).catch(() => {
    throw new ApiError(API_NETWORK, 0, true)
  })

export type ApiRequest = RequestInit & {
  /** For requests that may go out late: fails with `MemberLeftError` once this is no longer who is signed in. */
  identity?: HeldIdentity
}

/** The app's request function: parsed JSON, or the text of any other answer. Fails with `ApiError`. */
export async function api(path: string, { identity, ...init }: ApiRequest = {}): Promise<unknown> {
  const token = await session.getToken()
  if (identity && !identity.isCurrent()) throw new MemberLeftError()
  const headers = apiRequestHeaders(path, token, init.headers, identityHeaders)
  try {
    // No cookies: the browser may still hold that of a member whose sign-out never reached the service.
    const request = { ...init, headers, credentials: "omit" } as const
    return await readAnswer(await fetchWithRetry(apiBase() + path, request))
  } catch (error) {
    if (token && error instanceof ApiError && error.statusCode === 401) {
      const signOut = session.signOutIfCurrent(token)
      if (path === SIGN_OUT_NOT_AWAITED_PATH) signOut.catch(() => {})
      else if (!(await signOut) && identity) throw new MemberLeftError()
    }
    throw error
  }
}
