/** A form that folds away: its texts, beside them the choices about them. */
type FoldingForm = { texts: Record<string, string>; isOpen: boolean }

/** A choice lasts as long as there are texts that it is about. */
export const unlessBlank = <Form extends FoldingForm>(form: Form): Form | undefined =>
  Object.values(form.texts).some(Boolean) ? form : undefined

/** After a save. Whoever has gone on typing keeps the form, and what they typed. */
export const foldedAfter =
  <Form extends FoldingForm>(saved: Form, texts: Form["texts"]) =>
  (now: Form): Form =>
    now.texts === saved.texts ? { ...now, texts, isOpen: false } : now
