import { call, later, offer } from '../../core/ops'
import { whyNotPaid } from '../../core/shell/deed'
import { S } from '../../core/state'
import type { BuiltMemorial } from '../../court/memorials/row'
import { nmGameOver } from '../../endings/ending'
import { moveCourt } from '../land'
import { nmOwnerOf, regime } from '../owners'
import { seatCity } from '../seat'

// How the reign should end: three questions that the ministers put before the emperor. An answer that ends it stands in `pool`,
// where only his own brush finds it, and no cabinet can draft it.

const asked = { from: '廷议', tag: '廷议 · 国是', urgent: true } as const

const nmHuanduMem = (): BuiltMemorial => ({
  ...asked,
  id: 'nm_huandu',
  title: '还都留京，还是驻跸行在？',
  text: `南京既复，群臣请还都：六部公案上的灰积了一指厚，没有人坐过。\n老成者说，${seatCity()}粮道、营垒皆已就绪，搬一回要歇一季：「这边墙上的钉子，才刚够挂图。」`,
  choices: [
    {
      t: '还都南京——孝陵在望，大统所归',
      hint: '乘舆还都，自此行在即南京，守的也是南京',
      effect: { treasury: -10, zhengtong: 12, wenguan: 4 },
      dis: call('whyNoReturn'),
      flag: 'nm_huanduAsked',
      act: call('returnToNanjing'),
    },
    {
      t: '驻跸行在，徐图后举',
      hint: '不搬，省下车船之费；日后要去，走【行在播迁】',
      effect: { treasury: 6, authority: 4, zhengtong: -2 },
      flag: 'nm_huanduAsked',
    },
  ],
})
const whyNoReturn = (): string => (nmOwnerOf('南直隶') !== 'own' && '南京又起烽烟，此时不可言归。') || whyNotPaid({ treasury: 10 })
function returnToNanjing(): void {
  moveCourt('南直隶')
  delete S.flags.nm_seaCourt
}

const nmPiananMem = (): BuiltMemorial => ({
  ...asked,
  id: 'nm_pianan',
  title: '临安之议：划江自固，还是誓复中原？',
  text: '南渡十余年，行在生的孩子已会替父亲磨墨。有人请画江而守，如宋之临安；言官哭，武将按刀。\n此议关乎一世之终，内阁不敢拟。若许画江，须【另行批红】。',
  choices: [
    {
      t: '下诏罪己，誓复中原——偏安非祖宗之地',
      hint: '此议自此不复进',
      effect: { zhengtong: 5, army: 5 },
      flag: 'nm_piananAsked',
    },
  ],
  pool: [
    { t: '划江自固，与民休息——这一世就到这里', hint: '【结局 · 东南偏安】盖棺：保有东南，大统不坠', act: call('endSouthernReign', 'nm_pianan') },
  ],
})

const nmZzMem = (): BuiltMemorial => ({
  ...asked,
  id: 'nm_zz',
  title: '两京既复——犁庭扫穴，还是固圉徐图？',
  text: `敌廷残部犹据盛京。武臣请出关；户部请止，呈上一双营兵的鞋：从${regime()?.seat ?? '海边'}走来，换过四回底。\n若就此息兵，便是一世之终，内阁不敢拟，须【另行批红】。`,
  choices: [
    {
      t: '犁庭扫穴，不竟全功不止',
      hint: '【军务 · 军机处】可誓师出塞',
      effect: { army: 4 },
      flag: 'nm_zzAsked',
    },
  ],
  pool: [{ t: '固圉自守，还于旧都——再造之功，足以盖棺', hint: '【结局 · 再造之功】两京光复，中原重明', act: call('endSouthernReign', 'nm_zz') }],
})

const ENDS = {
  nm_pianan:
    '北伐的粮册封了库。江上从此有了定期的渡船，卖藕的过去，卖枣的过来，说的还是一种话。\n太庙朝北的那扇窗，一直没有糊上。<b>【东南偏安】</b>',
  nm_zz: '车驾还京，先开的是粮仓，后开的是宫门。关外那半张图没有收起来，挂在东墙上，每日早晨，太阳先照到那里。\n<b>【再造之功】</b>',
} as const
function endSouthernReign(ending: keyof typeof ENDS): void {
  nmGameOver(ENDS[ending], ending)
}

const operations = { nmHuanduMem, nmPiananMem, nmZzMem }
offer(operations)
const kept = { whyNoReturn, returnToNanjing, endSouthernReign }
later(kept)
type Operations = typeof operations
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
