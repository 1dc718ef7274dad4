import { offer } from '../../core/ops'
import { openBattleEmbedRaw } from '../war/bridge/screen'
import { battleMyStr } from '../war/bridge/troops'

// The emperor may fight a battle himself: the page is zhanzhen.html, and this opens it. It is played by `rules/`, drawn by `page/`.

offer({ openBattleEmbedRaw, battleMyStr })
