// What the realm has under arms, and what the emperor does with it.

import './roster'
import './falling'
import './quarter'
import './recruiting'
import './pay'
import './camp'
import './system'
