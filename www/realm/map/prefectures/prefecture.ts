/** What is written of a prefecture, whoever holds it. */
export interface Prefecture {
  /** 府, 直隶州, 土司 … */
  kind: string
  /** the province or foreign land it belongs to */
  parent: string
  /** its name on the screen: its key, unless two bear the same */
  disp: string
  /** where its yamen stands; none for chieftaincies, forts and foreign places */
  seat: string
  /** where it lies today */
  modern: string
  /**
   * `保定、满城；祁州：深泽、束鹿；德州`: what stands before a ： is a department, the names after it are its counties.
   * Names of at most four characters get a magistrate, so chieftaincies carry a remark that makes them longer.
   */
  counties: string
  note: string
}

type Row = Pick<Prefecture, 'modern'> & Partial<Omit<Prefecture, 'parent'>>

/** Rows say only what they don't share with the rest of their province. */
export function prefecturesOf(parent: string, kind: string, rows: Readonly<Record<string, Row>>): Record<string, Prefecture> {
  return Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { kind, parent, disp: name, seat: '', counties: '', note: '', ...row }]))
}
