// The one table of names: operations and tables that modules offer each other.
// A module offers what it has and adds the types to Ops. What it calls before anybody offers it, it declares in Coming;
// whoever then offers that name takes it out of there. The lists that fix an order declare their names in Listed, where
// they stay.
export interface Ops {}
export interface Coming {}
export interface Listed {}

type Awaited = Coming & Omit<Listed, keyof Ops>
export type Known = Ops & Awaited
export const ops = {} as Ops & Partial<Awaited>

/** These names are offered by now: they leave `Coming`. */
type Landed = keyof Ops & keyof Coming
/** These are offered in another form than the list calls them in. */
type Unfit = { [K in keyof Ops & keyof Listed]: Ops[K] extends Listed[K] ? never : K }[keyof Ops & keyof Listed]
type None<Names extends never> = Names
export type Checked = None<Landed> | None<Unfit>

export function offer(offered: object): void {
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
/** Offers operations to saves too. */
export function later(offered: Record<string, Operation>): void {
  offer(offered)
  for (const name in offered) kept.set(name, offered[name]!)
}
export function mayRun(c: Call): boolean {
  return typeof c?.op === 'string' && Array.isArray(c.args) && kept.has(c.op)
}
export function run(c: Call): unknown {
  if (!mayRun(c)) throw new Error(`nobody offers ${c?.op} to a save`)
  return kept.get(c.op)!(...c.args)
}
