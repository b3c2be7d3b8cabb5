import { spawn } from "node:child_process"
import { ROOT } from "../tools.mjs"

const LIN = "u-lin-zhou"

/** Starts the local service for a built app, in a process of its own. */
export async function serve(webDir) {
  const child = spawn(process.execPath, ["--import", "tsx", "service/main.ts"], {
    cwd: ROOT,
    env: { ...process.env, PORT: "0", WEB_DIR: webDir },
    stdio: ["ignore", "pipe", "inherit"],
  })
  const url = await new Promise((resolve, reject) => {
    child.stdout.on("data", (text) => {
      const address = /http:\/\/[^/\s]+/.exec(String(text))
      if (address) resolve(address[0])
    })
    child.on("exit", () => reject(new Error("The local service ended before it answered.")))
  })

  async function control(method, path, body) {
    const response = await fetch(`${url}/__service/${path}`, {
      method,
      headers: { "Content-Type": "application/json" },
      body: body && JSON.stringify(body),
    })
    return response.json()
  }
  await control("POST", "reset", { scene: "quiet" })

  return {
    url,
    control,
    /** The browser's records of a member who is signed in. */
    async sessionRecords(memberId = LIN) {
      const { token, userId, name, email, school } = await control("POST", "token", { memberId })
      const envelope = { v: 2, token, user: { id: userId, name, email, school } }
      return {
        userId,
        kq_ss_kq_session_auth_v2: JSON.stringify(envelope),
        "kq_fast_siltpath:kq_welcomed_v2": "1", // Otherwise the app puts a first question into the composer.
      }
    },
    close: () => child.kill(),
  }
}
