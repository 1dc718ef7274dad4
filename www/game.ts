// All modules in start-up order: the table of contents of the whole game.
// A module may import from `core` and from what stands above it here; everything else it calls by name.
import './core/reign'
import './core/saves/playing'
import './core/saves/manager'
import './core/saves/record/treasure-shop'
import './core/title/leaving'
import './core/reign/beginning'
import './core/desk'
import './realm/map'
import './realm/foreign'
import './military/register'
import './officials/register'
import './officials/offices'
import './officials/dossier'
import './officials/roster'
import './officials/appointing'
import './realm/treasury'
import './court/memorials'
import './endings'
import './court/season'
import { allLoaded } from './core/markup'

allLoaded()
