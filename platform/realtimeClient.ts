import type { LoadRealtimeClient } from "./types"

export const loadRealtimeClient: LoadRealtimeClient = async () => {
  const build: object = await import("pusher-js/react-native")
  // The phone's build exports the class under its name; its types say otherwise.
  return (build as { Pusher: Awaited<ReturnType<LoadRealtimeClient>> }).Pusher
}
