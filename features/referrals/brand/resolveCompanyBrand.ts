/*
 * Turns a typed company name into a brand: it normalizes the name, looks for an equal alias, and
 * otherwise makes up a mark and a colour that stay the same for that name. "Acme 有限公司" and "ACME"
 * both become "acme", and so share a colour.
 */
import { COMPANY_BRANDS, type CompanyBrand, FALLBACK_BRAND_PALETTE } from "./companyBrands"

const COMPANY_FORM = "(?:有限责任公司|股份有限公司|股份公司|有限公司|公司)"
const LAST_FORM = new RegExp(`${COMPANY_FORM}$`)
const CLOSING_FORMS = new RegExp(`${COMPANY_FORM}+$`)
const NAMELESS = "公司"

const normalizeCompany = (name: string) =>
  name
    .toLowerCase()
    .replace(/[\s·•._\-—()（）]/g, "")
    .replace(CLOSING_FORMS, "")

/**
 * Held to 32 bits, then made non-negative to serve as an index: "ab" gives 97 * 31 + 98 = 3105,
 * and 3105 % 8 picks pair 1.
 */
const stringHash = (text: string) =>
  Math.abs([...text].reduce((hash, character) => (Math.imul(hash, 31) + character.charCodeAt(0)) | 0, 0))

/**
 * Prefers the first Latin letter or digit, in upper case, to the first character.
 */
function fallbackMark(name: string): string {
  const text = name.trim().replace(LAST_FORM, "") || NAMELESS
  const [first = ""] = text
  return /[a-z0-9]/i.exec(text)?.[0].toUpperCase() ?? first
}

const KNOWN = COMPANY_BRANDS.map((brand) => ({ brand, names: brand.aliases.map(normalizeCompany) }))

/** How a company looks, however its name was typed. */
export function resolveCompanyBrand(company: string): CompanyBrand {
  const name = normalizeCompany(company)
  const known = KNOWN.find(({ names }) => names.includes(name))
  if (known) return known.brand
  const pair = stringHash(name || "company") % FALLBACK_BRAND_PALETTE.length
  return {
    id: "custom",
    aliases: [],
    mark: fallbackMark(company),
    label: company.trim() || NAMELESS,
    ...(FALLBACK_BRAND_PALETTE[pair] ?? FALLBACK_BRAND_PALETTE[0]),
    known: false,
  }
}
