import './saves.css'
import { seasonOf } from '../calendar'
import { barred, html, type Markup, on } from '../markup'
import { offer, ops } from '../ops'
import { container } from '../platform'
import { closeModal, modal, somethingOpen } from '../shell/windows'
import { reigning, S } from '../state'
import { _cloudOK } from './archives'
import './cloud'
import './cloud-return'
import { somebodyWaits, takePlaceAgain } from './claim'
import { whyNotLoad, whyNotSave } from './copies'
import './copying'
import './files'
import { _isLiveIronman } from './found'
import { _histAll } from './history'
import { _kBak, _kBak2, _kMain, _kSlots, SAVE_PREV } from './keys'
import { _saveLabel } from './labels'
import { _fmOK } from './mirror'
import './pasting'
import { type Copy, isDamaged, newest, stateIn } from './reading'

// Every copy of the reign that this device holds, and the ways out of it and back in.

const writable = (): boolean => reigning() && !S.dead

/** Opened from the title and from the desk alike: closing it gives back what lies beneath. */
function showSaveManager(): void {
  if (!reigning() && somebodyWaits()) {
    takePlaceAgain() // nobody looks at the old ending any more, and who misses his reign looks for it here
    ops.redrawTitle()
  }
  const snapshots = _histAll().reverse()
  const main = newest(_kMain())
  const backup = newest(_kBak())
  const slots = _kSlots().map((key) => ({ key, copy: newest(key) }))
  const allLost = !main && !backup && !slots.some(({ copy }) => copy)
  modal({
    kind: 'saves',
    title: '存档管理',
    body: html`<p class="note">每行一步皆自动存下，每季另留一笔旧档为「自动备份」；手动三槽可防万一。换机、清缓存之前，请先抄存档密匣。<b class="down">单机之制：卸载游戏，本地存档俱失——卸载前务必【抄存档】或【同步云端】。</b></p>
      ${allLost && snapshots.length > 0 && html`<p class="entry red">本地诸档俱失——幸而<b>旧时残影 ${snapshots.length} 影犹存</b>（本页末「旧时残档」），点「读取此影」即可接回旧业；云端同号亦可【读取云档】。</p>`}
      ${automatic(main, backup)}
      ${manual(slots)}
      ${inTheCloud()}
      ${byHand()}
      ${snapshots.length > 0 && ofOldTimes(snapshots)}
      <div class="btns"><button class="btn danger" ${on('clearAllSaves')}>删除全部本地存档</button></div>`,
    acts: html`<button class="btn main" ${on('closeModal')}>返回</button>`,
  })
}

interface Card {
  title: string
  label: string
  about?: string
  ends: Markup
}
const card = ({ title, label, about, ends }: Card): Markup =>
  html`<li role="group" aria-label="${title}"><p><b>${title}</b><small>${label}</small>${about && html`<small>${about}</small>`}</p>${ends}</li>`

/** An iron reign reads nothing but its own main save. */
const unlessIron = (what: string, ends: Markup): Markup => (_isLiveIronman(S) ? html`<small>铁案之局——不可读${what}</small>` : ends)
const loads = (key: string, words: string): Markup => html`<button class="btn" ${on('loadSlotKey', key)} ${barred(whyNotLoad(key))}>${words}</button>`
const writes = (key: string, words: string): Markup => html`<button class="btn" ${on('manualSaveKey', key)} ${barred(whyNotSave())}>${words}</button>`

/** A long reign takes a moment to read, and the manager is drawn after every deed. */
const labels = new WeakMap<Copy, string>()
function labelOf(copy: Copy | null, key = ''): string {
  if (!copy) return isDamaged(key) ? '残损难读' : _saveLabel(null)
  const label = labels.get(copy) ?? _saveLabel(stateIn(copy))
  labels.set(copy, label)
  return label
}

function automatic(main: Copy | null, backup: Copy | null): Markup {
  const sealed = newest(SAVE_PREV)
  const older = newest(_kBak2())
  return html`<ul class="rows" role="none">
    ${card({
      title: '当前进度（自动）',
      label: labelOf(main, _kMain()),
      about: '你每一步操作后自动写入——关掉再开，接的就是它。',
      ends: html`${main && loads(_kMain(), '读取')}${writable() && writes(_kMain(), '立刻保存')}`,
    })}
    ${card({
      title: '自动备份',
      label: labelOf(backup, _kBak()),
      about: '上一季末尾的自动存档；本季方才开局、或重开过游戏，则是那时的头一笔——当前档出了岔子，读它回到那时。',
      ends: unlessIron('备份', backup ? loads(_kBak(), '读取备份') : html`<small>${isDamaged(_kBak()) ? '不可读' : '尚无'}</small>`),
    })}
    ${
      sealed &&
      card({
        title: '上一局封存（开新局前）',
        label: labelOf(sealed),
        about: '开新局时自动封存的旧主档——误开新局把旧档盖了，可从此接回。',
        ends: loads(SAVE_PREV, '读回上一局'),
      })
    }
    ${
      older &&
      card({
        title: '自动备份 · 前一笔',
        label: labelOf(older),
        about: '更早一笔自动存档——近备不合意时的退路。',
        ends: unlessIron('备份', loads(_kBak2(), '读取前备')),
      })
    }
  </ul>`
}

function manual(slots: { key: string; copy: Copy | null }[]): Markup {
  const videos = ops._adChanLive?.()
  return html`<h4>手动槽位<small class="note">——自己点「写入」才存，三槽互不覆盖；出征前、常朝开议前建议占一槽</small></h4>
    ${
      reigning() &&
      S.dead &&
      html`<p class="entry red">此局已经盖棺——不可再写入新档。${videos && html`可看广告<b>【回溯一季】</b>重醒来春，或`}【再入轮回】重开一世；下方旧时残档、云端旧档仍可读取接回。</p>`
    }
    <ul class="rows" role="none">${slots.map(({ key, copy }, i) =>
      card({
        title: `槽 ${i + 1}`,
        label: labelOf(copy, key),
        ends: html`${writable() && writes(key, '写入')}${copy && loads(key, '读取')}${
          (copy || isDamaged(key)) && html`<button class="btn danger" ${on('clearSlotKey', key)}>清空</button>`
        }`,
      }),
    )}</ul>`
}

function byHand(): Markup {
  return html`<h4>存档密匣 · 换机清缓存之备</h4>
    <p class="note">本机存档自动压缩，国祚再长也不致撑满；导出的存档文件是未压的明文，万不得已时的末一条路。</p>
    <div class="btns">
      ${writable() && html`<button class="btn" ${on('exportSaveCode')}>抄存档（生成密文）</button>`}
      <button class="btn" ${on('importSaveCode')}>读密文（粘贴续档）</button>
      ${writable() && html`<button class="btn" ${on('exportSaveFile')}>导出存档文件</button>`}
      ${
        _fmOK()
          ? html`<button class="btn told" ${on('importSaveCode')}>读密文续档<small>此端容器不兼容文件选录——改用粘贴密文续档，或云端同步</small></button>`
          : html`<button class="btn" ${on('chooseSaveFile')}>从文件读档</button>`
      }
    </div>`
}

function ofOldTimes(snapshots: ReturnType<typeof _histAll>): Markup {
  return html`<h4>旧时残档 · 季季留影<small class="note">——隔三季留一影，最多四影；众档俱毁之日，此处可起死回生</small></h4>
    <ul class="rows" role="none">${snapshots.map(({ id, copy }) =>
      card({
        title: `残影 · ${seasonOf(copy.about.quarter ?? 1)}季`,
        label: `${copy.about.nmMode ? '南明 · ' : ''}${labelOf(copy)}`,
        ends: unlessIron('残影', html`<button class="btn" ${on('loadHistSave', id)}>读取此影</button>`),
      }),
    )}</ul>
    <div class="btns"><button class="btn danger" ${on('clearHistSaves')}>清空残影</button></div>`
}

// ---- the cloud, or why there is none

function inTheCloud(): Markup {
  const heading = html`<h4>云端同步 · 换机不掉档</h4>`
  if (!_cloudOK()) return html`${heading}${noCloud()}`
  return html`${heading}
    <p class="note">每季结算后自动上云一档；换机登录同号，进标题页自会问你可要接回。天赋点、结局图鉴亦随云同行。</p>
    <div class="btns">${writable() && html`<button class="btn" ${on('cloudUpload', true)}>同步云端</button>`}<button class="btn" ${on('cloudDownload')}>读取云档</button></div>`
}

const atDesk = (): boolean => /windows|pc|电脑/i.test(navigator.userAgent) || window.innerWidth > 1200

function noCloud(): Markup {
  const host = container()
  const why = host ? 'TapTap PC 端暂未给小游戏开放云存档接口（平台未开放，非我们不接）' : '此端云存档之门未开（此端平台未开放，非我们不接）'
  return html`<p class="note"><b class="down">此端云端之门未开——天赋与存档只能在本机。</b>${
    atDesk() &&
    html`<b>电脑端陛下请听真</b>：${why}——跨端搬家请用下方【<b>导出存档文件</b>】（一键下载，发到手机用「从文件读档」导入），或【<b>抄存档</b>】分段密文（长密文自动拆段，逐段复制粘贴即可）。`
  }</p>
    <div class="btns"><button class="btn" ${on('lookForCloud')}>再探云端之门</button></div>`
}
/** The container's services may come late. */
function lookForCloud(): void {
  closeModal()
  setTimeout(() => {
    if (!somethingOpen()) showSaveManager()
  }, 600)
}

const operations = { showSaveManager, lookForCloud }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
