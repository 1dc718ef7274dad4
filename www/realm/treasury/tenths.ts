/** Accounts are kept to a tenth of ten thousand. */
export const tenths = (amount: number): number => Math.round(amount * 10) / 10
