import { html, type Markup, on } from '../markup'
import { hasAnySave, hasNmSave } from '../saves'
import { _kPrev } from '../saves/keys'
import { mirror } from '../saves/mirror'
import { loadMeta } from '../saves/record'
import { edition } from '../shell/diagnostics'
import { showPage } from '../shell/places'
import { store } from '../store'
import { HEALTHY_GAMING } from './notice-text'

// One candle before the palace. Read from the right: the name, the ways into a reign, and what can wait.
export function drawTitle(): void {
  const canContinue = hasAnySave()
  const { points, mifuNew } = loadMeta()
  showPage(
    'title',
    html`<main class="title" aria-label="霜阶残烛">
      <img src="assets/title.webp" alt="深夜的大殿前，霜落满阶，阶上一支残烛">
      <h1>霜阶残烛</h1>
      <nav class="ways" aria-label="开局">
        ${canContinue && html`<button class="way first" ${on('continueGame')}><span>继 位 · 继 续</span></button>`}
        <button class="way${!canContinue && ' first'}" ${on('startIntro')}><span>新 的 轮 回</span></button>
        <button class="way" ${on('nmEnter')}><span>南 明 残 局${hasNmSave() && ' · 续'}<small>测试</small></span></button>
      </nav>
      <nav class="tallies" aria-label="存档与图志">
        ${tally('存 档 管 理', on('showSaveManager'))}
        ${tally('读 密 文 · 续 旧 档', on('importSaveCode'), '换机救档')}
        ${holdsPrevious(false) && tally('前 朝 旧 梦', on('restorePrev', false), '上一世之档')}
        ${holdsPrevious(true) && tally('旧 梦 · 南 明', on('restorePrev', true), '残局上一世')}
        ${tally('新 手 指 引', on('showGuide'))}
        ${tally('人 物 志', on('showFigures'))}
        ${tally('天 赋 树', on('showTree'))}
        ${tally('秘 宝 阁', on('showTreasureShop'))}
        ${tally('文 王 课', on('showWenKe'))}
        ${tally('结 局 图 鉴', on('showEndings'))}
        <button class="tally${mifuNew && ' new'}" ${mifuNew && html`title="有新得词条未览"`} ${on('mifuCodex')}><span>风 物 图 鉴</span></button>
      </nav>
      <footer>
        <p>架空历史推演 · 人物事件多有演绎，非信史 · 建议十六岁以上<br>${HEALTHY_GAMING}</p>
        <p>${points > 0 && html`<span class="points">累世天赋点：<b>${points}</b></span>`}${edition()}</p>
      </footer>
    </main>`,
  )
}
const tally = (words: string, operation: Markup, aside = ''): Markup =>
  html`<button class="tally" ${operation}><span>${words}${aside && html`<small>${aside}</small>`}</span></button>`

/** the last finished reign of a campaign */
function holdsPrevious(southern: boolean): boolean {
  const key = _kPrev(southern)
  return !!(store.get(key) ?? mirror.get(key))
}
