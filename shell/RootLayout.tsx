import { QueryClientProvider } from "@tanstack/react-query"
import { StatusBar } from "expo-status-bar"
import { type ComponentType, createElement, type ReactNode, useEffect } from "react"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { splash } from "@/platform/splash"
import { ToastProvider } from "@/ui/ToastProvider"
import { AppStack } from "./AppStack"
import { ErrorBoundary } from "./ErrorBoundary"
import { IdentityGuard } from "./IdentityGuard"
import { NativeUserActivityBoundary } from "./NativeUserActivityBoundary"
import { queryClient } from "./queryClient"
import { SplashGate } from "./SplashGate"
import { StartUpRouting } from "./StartUpRouting"
import { useAppStateFocusManager } from "./useAppStateFocusManager"

type Provider = ComponentType<{ children: ReactNode }>

function ServerStateProvider({ children }: { children: ReactNode }) {
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
}

/** Wrapped round the app, outermost first. The navigator above brings the safe area. */
const PROVIDERS: readonly Provider[] = [
  InviteAuthProvider,
  ErrorBoundary,
  NativeUserActivityBoundary,
  SplashGate,
  ServerStateProvider,
  IdentityGuard,
  ToastProvider,
]

/** Run side by side as long as one identity lasts; none of them draws a screen. */
const SERVICES: readonly ComponentType[] = [StartUpRouting]

splash.hold()
session.start()

export function RootLayout() {
  useAppStateFocusManager()
  useEffect(() => track(events.appOpen), [])
  const app = (
    <>
      <StatusBar style="dark" />
      {SERVICES.map((Service) => (
        <Service key={SERVICES.indexOf(Service)} />
      ))}
      <AppStack />
    </>
  )
  return PROVIDERS.reduceRight<ReactNode>((children, Provider) => createElement(Provider, { children }), app)
}
