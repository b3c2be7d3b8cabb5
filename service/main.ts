import { everyMember } from "./members"
import { startService } from "./startService"

const port = Number(process.env.PORT || 8787)

startService({
  port,
  webDir: process.env.WEB_DIR || "dist",
  onMail: ({ to, code }) => console.log(`Mail to ${to}: the code is ${code}`),
}).then(
  ({ url }) => {
    const [first] = everyMember()
    console.log(`${url}/web/`)
    console.log(
      `Sign in with phone ${first?.phone} and password ${first?.password} (${first?.name}); mailed codes appear here.`,
    )
  },
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === "EADDRINUSE" ? `Port ${port} is taken; choose another with PORT.` : error.message,
    )
    process.exitCode = 1
  },
)
