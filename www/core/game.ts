// The core's modules in start-up order: saves, title, the road into a reign, the desk. No rule of the realm is in here.
import './reign'
import './saves/playing'
import './saves/manager'
import './saves/record/treasure-shop'
import './title/leaving'
import './videos'
import './reign/beginning'
import './desk'
