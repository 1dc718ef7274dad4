import type { MemorialRow } from '../row'
import { FAMILIES } from './families'
import { makeLibrary } from './making'

/** A thousand memorials on the standing matters of state: most of what a court hears. */
export const LIBRARY: readonly MemorialRow[] = makeLibrary(FAMILIES)
