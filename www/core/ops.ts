// The one table of names: operations and tables that modules offer each other.
// A module registers what it offers and adds its type to Ops; what it calls before anybody offers it, to Coming.
export interface Ops {}
export interface Coming {}

export type Known = Ops & Omit<Coming, keyof Ops>
export const ops = {} as Ops & Partial<Omit<Coming, keyof Ops>>

export function register(offered: object): void {
  Object.assign(ops, offered)
}

// biome-ignore lint/suspicious/noExplicitAny: the parameters are checked where the operation is named
type Operation = (...args: any[]) => unknown
export type OperationName = { [K in keyof Known]-?: Known[K] extends Operation ? K : never }[keyof Known]
export type Arguments<K extends OperationName> = Known[K] extends (...args: infer A) => unknown ? A : never

// A call kept as data: it survives a window, a quarter and a restart.
export type Plain = string | number | Plain[]
export interface Call {
  op: string
  args: Plain[]
}
export function call<K extends OperationName>(op: K, ...args: Arguments<K>): Call {
  return { op, args: args as Plain[] }
}

// Saves travel between players, so a save may only name what a module offered here.
const kept = new Map<string, Operation>()
export function later(offered: Record<string, Operation>): void {
  for (const name in offered) kept.set(name, offered[name]!)
}
export function mayRun(c: Call): boolean {
  return typeof c?.op === 'string' && Array.isArray(c.args) && kept.has(c.op)
}
export function run(c: Call): unknown {
  if (!mayRun(c)) throw new Error(`nobody offers ${c?.op} to a save`)
  return kept.get(c.op)!(...c.args)
}
