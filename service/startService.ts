import type { Server } from "node:http"
import type { AddressInfo } from "node:net"
import { createAdaptorServer } from "@hono/node-server"
import { createApp } from "./createApp"
import type { Feature } from "./feature"
import * as featuresByName from "./features"
import { acceptSockets } from "./features/realtime/channels"

const FEATURES: Feature[] = Object.values(featuresByName)

export type ServiceOptions = {
  /** 0 takes a free one. */
  port: number
  /** The folder of the built web app. */
  webDir: string
  /** Where the pages are, when a development server has them. */
  pageOrigin?: string
  /** Gets the lines meant for the terminal: the address, how to sign in, mailed codes. */
  print?: (line: string) => void
}

export type RunningService = { url: string; close: () => Promise<void> }

/** Resolves once the service listens, on loopback only. */
export async function startService({
  port,
  webDir,
  pageOrigin,
  print = () => {},
}: ServiceOptions): Promise<RunningService> {
  const { app, communityRef } = createApp({ features: FEATURES, webDir, print })
  const server = createAdaptorServer({ fetch: app.fetch }) as Server
  // Idle connections are the client's to end: a request that is sent just as the server ends its own is lost.
  server.keepAliveTimeout = 0
  const sockets = acceptSockets(server, communityRef)
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject)
    server.listen(port, "127.0.0.1", resolve)
  })

  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const pages = pageOrigin ?? url
  print(`${pages}/web/`)
  for (const { startMessage } of FEATURES) if (startMessage) print(startMessage(communityRef.current, pages))
  return {
    url,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve())
        server.closeAllConnections()
        for (const socket of sockets.clients) socket.terminate()
      }),
  }
}
