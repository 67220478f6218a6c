/**
 * The tickets that the user has scanned since the app started. The confirmation page accepts no other ticket: a link can
 * lead there too, with the ticket of a stranger's computer.
 */
export const scannedTickets = new Set<string>()
