import { shownDeed } from '../../core/shell/deed'
import './audience.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import { type ForHim, orderFor } from '../dossier/deed'
import { isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { isAtSea } from '../register/sea-lord'
import { DEATH, FOR_EUNUCHS } from './eunuchs'
import { FAVOURS } from './favours'
import { FOR_NOBLES } from './nobles'

// What passes between the emperor and one man in private, as it stands in his dossier.

const KINDS = { ...FAVOURS, ...FOR_NOBLES, ...FOR_EUNUCHS, ...DEATH } satisfies Record<string, ForHim>
type Kind = keyof typeof KINDS

export const interact = (id: string, kind: Kind): void => orderFor(id, KINDS[kind])

function offered(official: OfficialRecord, ...kinds: Kind[]): Markup[] {
  return kinds.flatMap((kind) => {
    const deed = KINDS[kind](official)
    return deed ? [shownDeed(on('interact', official.id, kind), deed)] : []
  })
}
const group = (deeds: readonly (Markup | false)[], heading = ''): Markup | false =>
  deeds.some(Boolean) && html`${heading && html`<h4>${heading}</h4>`}<div class="favours">${deeds}</div>`

export function audienceBlock(official: OfficialRecord): Markup {
  return html`<h4>私下相见</h4>${isAtSea(official) && OUTLAWED}
    ${group(offered(official, 'warm', 'press'))}
    ${group([...offered(official, 'giftS'), curios(official), ...offered(official, 'gift', 'giftL', 'promote')], '恩赏')}
    ${group(offered(official, 'yan', 'pei', 'shuai'), '世臣之谊')}`
}
const OUTLAWED = html`<p class="entry red">⚡ 其人逋逃入海，啸聚为寇——召对、升迁诸旨皆不及沧波。<b>温言/厚赐</b>即遣使招安；厂卫耳目≥55 可于厂卫页锁拿归案。</p>`

/** what he has brought home from his walks through the city */
function curios({ id }: OfficialRecord): Markup | false {
  const count = S.mifu.goods.length
  return (
    count > 0 &&
    html`<button class="deed" ${on('mifuGiftFor', id)}><b>御赐奇货（内库 ${count} 件）</b><small>微服淘换的宝贝在此——投其所好，情分更厚；鬼市未鉴之物，真假到其手里方见分晓</small></button>`
  )
}

export function eunuchBlock(official: OfficialRecord): Markup {
  return html`${isTrueEunuch(official) && duties(official)}${group(offered(official, 'cisi'))}`
}
function duties(official: OfficialRecord): Markup {
  const closed = ops.whyNoPalaceSchool()
  return html`<h4>内廷差遣</h4><div class="favours">${offered(official, 'sili', 'dongchang', 'jiankuang', 'zhenshou')}</div>
    <p class="note">内侍养才：年少者入【内书堂教习】（岁一开，才+4、忠+3）；遣差办差——秉笔、提督、监军、边镇镇守，历练既久则才具随季渐长（至八十八止）。</p>
    <div class="favours">
      <button class="deed" ${on('doNeishutang')} ${barred(closed)}><b>内书堂教习 · 送年少内侍读书</b><small>${closed || '内帑−3 · 每岁一开 → 自年少内侍中选二员入学，期年结业才具+4、忠心+3——内侍读书，宣德故事（内廷页亦可开堂）'}</small></button>
      <button class="deed" ${on('openOfficials', 'huan')}><b>内侍名册</b><small>内廷当差诸珰一册尽览——几人在职、才具忠心几何，点此即看（官员「内廷」签同）</small></button>
    </div>`
}
