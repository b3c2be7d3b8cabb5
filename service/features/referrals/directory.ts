import { COMPANY_BRANDS } from "@/features/referrals/brand/companyBrands"
import { madeUpMembers } from "../../members"

/** What two spellings of one company have in common. */
export const companyKey = (company: string) => company.trim().toLowerCase()

const NAMES = [...madeUpMembers(0).map(({ company }) => company), ...COMPANY_BRANDS.map(({ label }) => label)]

const DIRECTORY = new Map(NAMES.filter(Boolean).map((name) => [companyKey(name), name]))

/** Posts at any other company stay with their owner. */
export const isInDirectory = (company: string) => DIRECTORY.has(companyKey(company))

/** The directory's own spelling. */
export const listedName = (company: string) => DIRECTORY.get(companyKey(company)) ?? company
