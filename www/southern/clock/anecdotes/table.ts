/** What nobody writes into the annals. */
export interface AnecdoteRecord {
  id: string
  t: string
  txt: string
}
export const NM_BAISHI: readonly AnecdoteRecord[] = []
