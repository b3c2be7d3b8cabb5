import { Hono } from "hono"
import { answerOnce } from "./answerOnce"
import type { Mail, Stage } from "./community"
import { refusal, type ServiceEnv } from "./context"
import { controls } from "./controls"
import { FAMILIES } from "./endpoints"
import { applyFault } from "./faults"
import { logRequest } from "./requestLog"
import { requireMember } from "./requireMember"
import { builtApp } from "./web/builtApp"
import { legalPages } from "./web/legalPages"

export function createApp(stage: Stage, webDir: string, onMail: (mail: Mail) => void) {
  const app = new Hono<ServiceEnv>()

  app.use("/api/*", async (c, next) => {
    c.set("community", stage.community)
    c.set("sendMail", (mail) => {
      c.var.community.mail.push(mail)
      onMail(mail)
    })
    await next()
  })
  app.use("/api/*", logRequest, applyFault, requireMember, answerOnce)
  for (const family of FAMILIES) app.route("/", family)
  app.all("/api/*", () => {
    throw refusal(404, "没有找到相关内容")
  })

  app.route("/__service", controls(stage))
  app.route("/", legalPages)
  app.route("/", builtApp(webDir))
  return app
}
