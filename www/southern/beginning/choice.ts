import { html, type Markup, on, rich } from '../../core/markup'
import { ZUDO } from '../../core/names'
import { showPage } from '../../core/shell/places'
import { modal } from '../../core/shell/windows'
import { MAP_IMG_BOX, MAP_IMG_NANMING } from '../../realm/map/geometry/map-space'
import { PROV_PATHS } from '../../realm/map/geometry/region-shapes'
import type { Regime } from '../record'
import { NM_REGIMES } from './regimes'

// Which of the three courts he takes. Each card shows what of the south is its own.

interface Card {
  court: Regime
  head: string
  hint: string
  takes: string
  alt: string
}
const CARDS: readonly Card[] = [
  {
    court: 'longwu',
    head: '隆武朝 · 朱聿键',
    hint: '行在福州 · 实控闽、赣 · 云贵两广名义归附',
    takes: '正位隆武',
    alt: '福建、江西俱明，云贵两广微明',
  },
  { court: 'luwang', head: '鲁监国 · 朱以海', hint: '行在绍兴 · 实控浙东 · 与清军隔钱塘江而峙', takes: '奉鲁监国', alt: '只浙江一省明着' },
  {
    court: 'yongli',
    head: '永历朝 · 朱由榔',
    hint: '行在肇庆 · 实控广西 · 遥领滇黔 · 绍武争立于广州',
    takes: '正位永历',
    alt: '广西明着，云南、贵州微明',
  },
]

export function nmPickRegime(): void {
  showPage(
    'beginning',
    html`<main class="page choose courts" aria-labelledby="asked">
      <header><h1 id="asked">${ZUDO} <small>测试版 · 欢迎反馈</small></h1><h2>隆武元年秋 · 1645</h2>
        <p>大明的火，还剩三簇。择一而执——别家仍在，是名分之争，也是唇亡之鉴。</p></header>
      <div class="levels">${CARDS.map(card)}</div>
      <footer><p class="note">这是地狱开局：清廷据两京八省，带甲数十万；你只有残山剩水。输是常情，赢是奇迹。</p>
        <button class="btn" ${on('showTitle')}>返 回</button></footer></main>`,
  )
}
function card({ court, head, hint, takes, alt }: Card): Markup {
  return html`<button class="level" ${on('nmConfirmStart', court)}>${landOf(court, alt)}<b>${head}</b>
    <small>${hint}</small><small>${rich(NM_REGIMES[court].pitch)}</small><span class="btn main">${takes}</span></button>`
}

/** The south of the map; night lies over all that does not obey this court. */
function landOf(court: Regime, alt: string): Markup {
  const { provs, nominal } = NM_REGIMES[court]
  const { x, y, width, height } = MAP_IMG_BOX
  const shade = (name: string): number => (provs.includes(name) ? 0 : nominal.includes(name) ? 0.42 : 0.78)
  return html`<svg viewBox="655 535 465 235" role="img" aria-label="${alt}">
    <image href="${MAP_IMG_NANMING}" x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="none"></image>
    ${Object.entries(PROV_PATHS).map(([name, outline]) => !!shade(name) && html`<path d="${outline}" opacity="${shade(name)}"></path>`)}</svg>`
}

/** the rules of an iron reign */
const NM_TIEAN_TIP = '铁案规则：禁手动存档、禁密匣读写，仅留自动存档与云端同步——史笔如铁，落子无悔。'
/** what earlier reigns have earned, and what of it helps here */
const EARNED = '此局不卜三签，秘宝阁旧藏留待别局；天赋树的开局之赐折半。'

export function nmConfirmStart(court: Regime): void {
  modal({
    kind: 'southernStart',
    title: '最后两问',
    label: `${NM_REGIMES[court].name} · 最后两问`,
    size: 'small',
    body: html`<h3>${NM_REGIMES[court].name} · 最后两问</h3><p class="read">${NM_TIEAN_TIP}</p><p class="note">${EARNED}</p>`,
    acts: html`<button class="btn" ${on('nmGo', court, 1)}>铁案局（落子无悔）</button>
      <button class="btn main" ${on('nmGo', court, 0)}>寻常局（可手动存档）</button>`,
  })
}
