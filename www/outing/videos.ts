import { stampNow } from '../core/calendar'
import { html, on, paragraphs } from '../core/markup'
import { ops } from '../core/ops'
import { pick } from '../core/random'
import { loadMeta, saveMeta } from '../core/saves/record'
import { tip } from '../core/shell/notice'
import { modal } from '../core/shell/windows'
import { gain, own, S } from '../core/state'
import { rewards } from '../core/videos/reward'
import { type CodexPage, PAGES } from './codex/pages'
import { _mfCodexGet } from './codex/unlock'
import { hasAdmitted } from './exposure'
import { renewTrips, tripsLeft } from './memory'
import { hasStory, storyTold } from './rumours'

// What a watched video gives in the city, each once a quarter.

const TAKEN = '本季已看过了——下季再来。'
const taken = (mark: string): string | false => {
  renewTrips()
  return !!S.mifu.adQ[mark] && TAKEN
}

/** The pages that this reign has not found yet. */
const missingPages = (): CodexPage[] => PAGES.filter(({ id, text }) => text && !own(S.mifu.codex, id))
/** One of them, shown at once by whoever draws it. */
function drawPage(): CodexPage | undefined {
  const missing = missingPages()
  if (!missing.length) return
  const page = pick(missing)
  S.mifu.codex[page.id] = stampNow()
  loadMeta().mifu[page.id] = 1
  saveMeta()
  return page
}

const videos = rewards({
  mifuAdStroll: {
    slot: '微服 · 再来一逛',
    unwatched: '广告未观毕，街逛不成。',
    whyNot: () => taken('stroll') || (tripsLeft() > 0 && '本季还有几趟可逛。') || (hasAdmitted() && '身份已露——这一季，街上是去不得了。'),
    grant() {
      S.mifu.adQ.stroll = 1
      S.mifu.used = Math.max(0, S.mifu.used - 2)
      tip('兴致未尽——再逛两趟！', 3000)
    },
  },
  mifuAdTea: {
    slot: '微服 · 茶馆高末',
    unwatched: '广告未观毕，茶没喝上。',
    whyNot: () => taken('tea'),
    grant() {
      S.mifu.adQ.tea = 1
      gain(S, 'energy', 20)
      if (!_mfCodexGet('cs_moyu')) tip('一碗高末下去，腿脚又有了力气。精力+20。', 3000)
    },
  },
  mifuAdStory: {
    slot: '微服 · 说书加座',
    unwatched: '广告未观毕，书没听成。',
    whyNot: () => taken('shu') || (!hasStory() && !missingPages().length && '能说的段子都说尽了——说书先生歇了场子。'),
    grant() {
      S.mifu.adQ.shu = 1
      const story = storyTold()
      const page = drawPage()
      modal({
        kind: 'story',
        title: '说书 · 加座',
        dismiss: () => ops.mifuCity(),
        body: html`${paragraphs(story)}${page && html`<p class="read">一席话里还得了段古——图鉴新启【${page.name}】。</p><p class="note">${page.text}</p>`}`,
        acts: html`<button class="btn main" ${on('mifuCity')}>受 用</button>`,
      })
    },
  },
  mifuAdCodex: {
    slot: '风物图鉴 · 残页补遗',
    unwatched: '广告未观毕，残页不至。',
    whyNot: () => taken('codex') || (!missingPages().length && '图鉴已全——陛下博物，古今无对。'),
    grant() {
      S.mifu.adQ.codex = 1
      const page = drawPage()!
      modal({
        kind: 'torn page',
        title: '残页补遗',
        dismiss: () => ops.mifuCodex(),
        body: html`<p>你命人自坊间收来一页残编，拂去尘灰——</p><h3>【${page.name}】<small>（${page.cat}）</small></h3><p class="read">${page.text}</p>`,
        acts: html`<button class="btn main" ${on('mifuCodex')}>收入图鉴</button>`,
      })
    },
  },
})
type Videos = typeof videos
declare module '../core/ops' {
  interface Ops extends Videos {}
}
