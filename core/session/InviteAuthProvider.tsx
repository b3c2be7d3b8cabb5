/*
 * Puts the one shared session into React: the provider renders again when the session publishes a
 * new snapshot and hands its state down together with the session's operations, which the hooks
 * read from the context.
 */
import { createContext, type ReactNode, use, useSyncExternalStore } from "react"
import type { AuthUser } from "./records"
import { session } from "./session"

/**
 * `start` and `followStore` are held back, so no component can reach them through `useAuth`.
 */
const { getSnapshot, subscribe, start: _start, followStore: _followStore, ...operations } = session

type Auth = { isLoaded: boolean; isSignedIn: boolean; user: AuthUser | null } & typeof operations

/**
 * Null stands for a missing provider, which `useAuth` turns into an error.
 */
const AuthContext = createContext<Auth | null>(null)

/** Mirrors the session for the screens. */
export function InviteAuthProvider({ children }: { children: ReactNode }) {
  const { isLoaded, identity } = useSyncExternalStore(subscribe, getSnapshot)
  const auth: Auth = {
    isLoaded,
    isSignedIn: identity !== null,
    user: identity?.user ?? null,
    ...operations,
  }
  return <AuthContext value={auth}>{children}</AuthContext>
}

export function useAuth(): Auth {
  const auth = use(AuthContext)
  if (!auth) throw new Error("useAuth must be used inside InviteAuthProvider")
  return auth
}

export function useUser(): Pick<Auth, "user" | "isLoaded"> {
  const { user, isLoaded } = useAuth()
  return { user, isLoaded }
}
