import { StatusBar } from "expo-status-bar"
import { type ComponentType, createElement, type ReactNode, useEffect } from "react"
import { SafeAreaProvider } from "react-native-safe-area-context"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { cacheFolder } from "@/platform/cacheFolder"
import { splash } from "@/platform/splash"
import { DialogHost } from "@/ui/dialogs"
import { IdentityChangeReport } from "@/ui/IdentityChangeReport"
import { ToastProvider } from "@/ui/ToastProvider"
import { TextScaleProvider } from "@/ui/textScale"
import { AppStack } from "./AppStack"
import { ErrorBoundary } from "./ErrorBoundary"
import { IdentityGuard } from "./IdentityGuard"
import { NativeUserActivityBoundary } from "./NativeUserActivityBoundary"
import { SplashGate } from "./SplashGate"
import { NearMissRuntimeBridge } from "./services/NearMissRuntimeBridge"
import { NetworkBanner } from "./services/NetworkBanner"
import { OfflineDrain } from "./services/OfflineDrain"
import { OnlinePing } from "./services/OnlinePing"
import { ProbeClaimOnLogin } from "./services/ProbeClaimOnLogin"
import { PushRegister } from "./services/PushRegister"
import { RealtimeBridge } from "./services/RealtimeBridge"
import { VersionHeartbeatBanner } from "./services/VersionHeartbeatBanner"
import { WebPushGate } from "./services/WebPushGate"
import { WebViewPurge } from "./services/WebViewPurge"
import { followLinks } from "./startUp/arrivals"
import { KeepAuthReturn } from "./startUp/KeepAuthReturn"
import { PersonaUpload } from "./startUp/PersonaUpload"
import { StartUpRouting } from "./startUp/StartUpRouting"
import { useAppStateFocusManager } from "./useAppStateFocusManager"
// Its record is not to wait for a page with a form: the member may sign out before.
import "@/core/writes/unsentForms"

type Provider = ComponentType<{ children: ReactNode }>

/** Wrapped round the app, outermost first. The navigator above brings the safe area. */
const PROVIDERS: readonly Provider[] = [
  TextScaleProvider,
  InviteAuthProvider,
  ErrorBoundary,
  NativeUserActivityBoundary,
  SplashGate,
  IdentityGuard,
  ToastProvider,
]

/** Run side by side as long as one identity lasts; none of them draws a screen. */
const SERVICES: readonly ComponentType[] = [
  NetworkBanner,
  VersionHeartbeatBanner,
  WebPushGate,
  PersonaUpload,
  KeepAuthReturn,
  StartUpRouting,
  IdentityChangeReport,
  OfflineDrain,
  OnlinePing,
  PushRegister,
  NearMissRuntimeBridge,
  ProbeClaimOnLogin,
  RealtimeBridge,
  WebViewPurge,
]

splash.hold()
void session.start()
followLinks()

export function RootLayout() {
  useAppStateFocusManager()
  useEffect(() => track(events.appOpen), [])
  useEffect(() => void cacheFolder.clearShared().catch(() => {}), [])
  const app = (
    <>
      <StatusBar style="dark" />
      {SERVICES.map((Service) => (
        <Service key={SERVICES.indexOf(Service)} />
      ))}
      {/* Measures anew: under a banner the screens no longer reach up to the phone's status bar. */}
      <SafeAreaProvider>
        <AppStack />
      </SafeAreaProvider>
      <DialogHost />
    </>
  )
  return PROVIDERS.reduceRight<ReactNode>((children, Provider) => createElement(Provider, { children }), app)
}
