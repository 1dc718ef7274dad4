// All modules in start-up order: the table of contents of the whole game.
// A module may import from `core` and from what stands above it here; everything else it calls by name.
import './core/reign'
import './core/desk'
import { allLoaded } from './core/markup'

allLoaded()
