/** @jest-environment node */
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

test("a scripted reply comes byte by byte as written, and breaks where it says", async () => {
  const token = await signedIn()
  const line = Buffer.from('0:"海"\n')
  const steps = [
    { raw: line.subarray(0, 4).toString("base64"), waitMs: 30 },
    { raw: line.subarray(4).toString("base64") },
    { people: { items: [], weak: true } },
    { cut: true },
    { text: "never said" },
  ]
  await send("POST", "/__service/chat", { steps })
  const chunks: Buffer[] = []
  const question = { messages: [{ role: "user", content: "你好" }] }
  await expect(send("POST", "/api/chat", question, token, chunks)).rejects.toThrow()
  expect(chunks[0]).toEqual(line.subarray(0, 4))
  expect(Buffer.concat(chunks).toString()).toBe('0:"海"\n2:[{"type":"matches","items":[],"weak":true}]\n')
})
