import { html, on, rich } from '../../core/markup'
import { showPage } from '../../core/shell/places'
import { BGM } from '../../core/shell/sound'
import { nmPickRegime } from './choice'
import { NM_SCROLL } from './scroll-pages'

// The scroll before the choice of a court, one leaf after the other.

const PICTURES = [
  { src: 'assets/illu/wangguo.webp', alt: '城楼起火，城下人影奔走', centre: '85% 50%' },
  { src: 'assets/illu/zhongxing.webp', alt: '除夕的街市，龙灯从楼前舞过', centre: '50% 50%' },
  { src: 'assets/illu/bianjing.webp', alt: '烽烟里，骑兵沿城墙疾驰', centre: '92% 50%' },
  { src: 'assets/illu/jiangnan.webp', alt: '江南水巷，两条粮船泊在柳下', centre: '40% 50%' },
  { src: 'assets/illu/bingbian.webp', alt: '夜营里火把攒动，众人举着刀', centre: '20% 50%' },
  { src: 'assets/illu/kaihai.webp', alt: '海口，大船张帆待发', centre: '40% 50%' },
]
let leaf = 0

export function nmIntro(): void {
  leaf = 0
  BGM.set('meishan')
  showLeaf()
}
export function nmIntroNext(): void {
  leaf++
  if (leaf < NM_SCROLL.length) showLeaf()
  else nmPickRegime()
}
function showLeaf(): void {
  const { t, b } = NM_SCROLL[leaf]!
  const picture = PICTURES[leaf]!
  const isLast = leaf === NM_SCROLL.length - 1
  showPage(
    'beginning',
    html`<main class="page scroll"><img src="${picture.src}" alt="${picture.alt}" style="object-position:${picture.centre}">
      <article class="book" id="told"><h1>${t}</h1>${b.map((paragraph) => html`<p>${rich(paragraph)}</p>`)}</article>
      <div class="acts"><button class="btn" ${on('showTitle')}>返 回</button>
        <button class="btn main" aria-describedby="told" ${on('nmIntroNext')}>${isLast ? '抉 择' : '下 一 页'}</button></div></main>`,
  )
}
