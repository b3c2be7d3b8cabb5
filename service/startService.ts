import type { Server } from "node:http"
import type { AddressInfo } from "node:net"
import { createAdaptorServer } from "@hono/node-server"
import type { Mail, Stage } from "./community"
import { createApp } from "./createApp"
import { acceptSockets } from "./realtime"
import { defaultScene } from "./scenes/default"

export type ServiceOptions = {
  /** 0 takes a free one. */
  port: number
  /** Where the built web app lies. */
  webDir: string
  onMail?: (mail: Mail) => void
}

export type RunningService = { url: string; close: () => Promise<void> }

/** Ends its promise once the service answers, on this machine alone. */
export async function startService({
  port,
  webDir,
  onMail = () => {},
}: ServiceOptions): Promise<RunningService> {
  const stage: Stage = { community: defaultScene() }
  const server = createAdaptorServer({ fetch: createApp(stage, webDir, onMail).fetch }) as Server
  const sockets = acceptSockets(server, stage)
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject)
    server.listen(port, "127.0.0.1", resolve)
  })
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve())
        server.closeAllConnections()
        for (const socket of sockets.clients) socket.terminate()
      }),
  }
}
