import { draw } from '../../../core/draw'
import { log, messageOf } from '../../../core/guard'
import { html } from '../../../core/markup'
import { listen } from '../../../core/press'
import { getQ, readRequest } from '../rules/request'
import { keepFitting, probe } from './fit'
import { post } from './messages'
import { refused } from './notice'
import { aim, deploy, pickMode } from './operations'

// The battle page. It tells the game that it stands, or why it does not.

try {
  const { search } = window.location
  listen(document, {
    refused(button) {
      refused(button)
      aim.answered()
    },
    meant: aim.meant,
    done: aim.answered,
  })
  if (getQ(search, 'embed') === '1') deploy(readRequest(search))
  else pickMode()
  keepFitting()
  if (getQ(search, 'dbg')) probe()
  post({ type: 'mzczBattleReady' })
} catch (error) {
  log('battle', error)
  post({ type: 'mzczBattleFail', msg: messageOf(error) })
  draw(document.body, html`<p class="failed">战阵未能展开——回报朝廷，改以军报推演。</p>`)
}
