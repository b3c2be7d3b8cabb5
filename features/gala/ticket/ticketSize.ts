/**
 * Units of the ticket's scene, which also give the card its proportions.
 */
export const GALA_TICKET_WIDTH = 344
export const GALA_TICKET_HEIGHT = 548
