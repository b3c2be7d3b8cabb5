import { aTicket } from "../../records/fixtures"
import { galaContactTicketFor } from "./classContacts"

const CONTACTS = [
  { classLabel: "G班", serial: "", display: "Mia", ticketName: "MiaChen" },
  { classLabel: "1班", serial: "002", display: "俞静姝" },
]
const ROSTER = [
  aTicket("namesake", { name: "俞静姝", classLabel: "2班" }),
  aTicket("mia", { name: "Mia Chen", classLabel: "G班" }),
]

test.each([
  ["by the name on the roster, however it is spaced", " G班 ", "mia"],
  ["never in a namesake of another class", "1班", undefined],
  ["nowhere for a class without one", "2班", undefined],
])("a liaison is found %s", (_, classLabel, id) => {
  expect(galaContactTicketFor(classLabel, ROSTER, CONTACTS)?.id).toBe(id)
})
