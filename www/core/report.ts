// The quarter's report. A line is data, because the report is saved until it is read.
export interface Line {
  text: string
  kind?: 'warning' | 'notice' | 'news' | 'finance' | 'kaoman'
  ids?: string[]
}
export interface Report {
  lines: Line[]
  line(text: string, kind?: Line['kind'], ids?: string[]): void
}
export function newReport(): Report {
  const lines: Line[] = []
  return {
    lines,
    line(text, kind, ids) {
      lines.push({ text, ...(kind && { kind }), ...(ids && { ids }) })
    },
  }
}
