import { chance } from '../../../../../core/random'
import { fmtN } from '../../../../../core/reign/figures'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { sundry } from '../../../../../core/sundries'
import { afresh } from '../../../../../core/wordings'
import { _pBurn, _pCd, _pK, _pLiaoDone, _pP, becomes } from './record'

// No levy for the war any more, and the south does not pay its old taxes either.

export function tryArrears(): boolean {
  const record = _pP()
  if (!_pLiaoDone() || record.buffuEver || record.buffu || S.year < 1633 || !_pCd('buffu', 4)) return false
  record.buffuEver = 1
  _pBurn('buffu')
  return raise('press-arrears')
}

const arrears = (): Scene => ({
  tag: '户部 · 逋',
  title: '辽饷虽蠲 · 江南逋赋如故',
  must: true,
  body: '户部奏：辽东已平，辽饷已蠲，三吴正赋反而一年少似一年。绅户把田寄在佃户名下，佃户把名字寄在逃户名下；催科的差役敲开门，里头供着自家的长生牌位。\n欠的都是富人，挨板子的都是穷人。',
  answers: [
    {
      t: '严旨催科，缇骑监追',
      hint: '积逋可减，犹未绝 · 士绅-5、文官-2、民心-1、皇威+1',
      change: { gentry: -5, wenguan: -2, people: -1, authority: 1 },
      also: becomes({ buffu: 1 }),
      log: '严催江南逋赋',
      said: '缇骑坐在厅上等银子，茶换了七道。银子交了，那只茶碗也被主人砸了——绅户记着这笔账。',
      ms: 4600,
    },
    {
      t: '着有司徐图清理',
      hint: '眼下无事 · 逋赋渐深，每季少入更多',
      also: becomes({ buffu: 2 }),
      log: '江南逋赋徐图清理',
      said: '有司奉旨，设局清理。局里第一笔开销是新匾，绅户们凑的份子，笑着凑的。',
      ms: 4200,
    },
    {
      t: '诏蠲积逋，以市恩于东南',
      hint: '国库-20 · 士绅+3、文官+2 · 三年后或又拖欠',
      why: S.treasury < 20 && '太仓不足二十万',
      change: { treasury: -20, gentry: 3, wenguan: 2 },
      also: becomes({ buffu: 0, buffuRe: S.year + 3 }),
      log: '诏蠲江南积逋',
      said: '恩诏到苏州，绅户焚香北拜。户部的人在朝房叹道：今年完粮的那几家，明年也不会完了。',
      ms: 5000,
    },
  ],
})
scenes({ 'press-arrears': arrears })

const LEVELS = ['', '一', '二', '三']
export function settleArrears(report: Report): void {
  const record = _pP()
  if (record.buffuRe && S.year >= record.buffuRe && !record.buffu) {
    record.buffuRe = 0
    if (chance(0.5)) {
      record.buffu = 2
      report.line('邸报：江南蠲免过的积逋又欠上了，已至二等。绅户说，上回不是也蠲了么。', 'warning')
    }
  }
  if (!record.buffu) return
  withhold(arrearsDue(), record.buffu, report)
  if (S.gentry >= 60 && record.buffu < 3 && chance(0.2 * _pK())) {
    record.buffu++
    report.line(`邸报：江南逋赋愈深，已至${LEVELS[record.buffu]}等。绅户势盛，催科的差役改走了后门。`, 'warning')
  }
  if (S.gentry < 45 && chance(0.25)) {
    record.buffu--
    if (!record.buffu) report.line('江南积逋一时清讫。户部把账本合上，没有收进柜子。')
  }
  if (S.flags.lizhengY === S.year && record.buffu) {
    record.buffu--
    report.line(`厘正缙绅，诡寄之田吐出不少，江南逋赋${record.buffu ? `减至${LEVELS[record.buffu]}等` : '清讫'}。`)
  }
}

const WHERE = [
  '粮长说在路上，路上的人说在粮长家。',
  '催票发出三千张，退回来的都写着「查无此户」。',
  '先到的一批箱子，开箱是去年的欠条。',
  '欠户都在，田也都在，只有田和欠户对不上。',
  '县里解来三船，一船米，两船回文。',
  '粮册重抄过一遍，抄漏的恰是大户。',
  '问今年欠多少，答比去年少；问去年欠多少，册子还在找。',
  '差役带回一筐田契，都是抄件，原件说拿去晒了。',
]
/** what the south keeps of its taxes in a quarter */
export const arrearsDue = (): number => fmtN(7 * (_pP().buffu ?? 0) * _pK())
function withhold(owed: number, level: number, report: Report): void {
  if (S.treasury >= owed) {
    if (S.quarter !== 1 && level < 3) return void sundry(report, '江南逋赋', { treasury: -owed })
    loss(S, 'treasury', owed)
    report.line(`【江南逋赋】本季正赋约 ${owed} 万两未到。${afresh('江南逋赋', WHERE)}治之二途：户部【厘正缙绅】，各省【清丈】。`)
    return
  }
  const taken = fmtN(Math.max(0, S.treasury))
  loss(S, 'treasury', taken)
  loss(S, 'people', 1)
  report.line(`【江南逋赋】本季该补 ${owed} 万两，太仓只凑出 ${taken} 万。余数摊给了已经完粮的人家（民心-1）。`, 'warning')
}
