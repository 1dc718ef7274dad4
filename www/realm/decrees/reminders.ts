import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { menace } from '../../military/raids/later-jin'
import { directLands } from '../provinces/land/direct-lands'
import { worksOf } from './giving'

// What the report says of decrees that nobody has given, and of an enemy who grows.

/** It names only what can be done: land without waste is asked for nothing. */
export function decreeReminder(report: Report): void {
  const lands = directLands()
  const count = (id: string, among = lands): number => worksOf([id], among)[0]!.lands.length
  const farming = count('quannong')
  const fields = count(
    'kenhuang',
    lands.filter(({ kind, record }) => kind === 'prov' && !record.parent),
  )
  const due = [farming && `劝农 ${farming} 处今岁未办`, fields && `垦荒 ${fields} 处今岁未办`].filter(Boolean)
  if (due.length) report.line(`通饬提醒：${due.join('；')}——是否办理仍由圣裁，帑粮不足时不强行扣账。`, 'lasting')
}

const SINCE = 1637
const NEAR = 0.8
export function foeWarning(report: Report): void {
  if (S.year < SINCE || S.flags.jianzhouFallen || !(menace() > NEAR) || S.flags._v314FoeWarnY === S.year) return
  if (S.flags.raidFore || S.flags.huizhan) return // he comes in this very settlement, or is here already
  S.flags._v314FoeWarnY = S.year
  report.line('厂卫边报：敌势滋长已近高位——宜早修械足饷，勿只临阵堆兵。', 'warning')
}

declare module '../../core/state' {
  interface Flags {
    _v314FoeWarnY: number
  }
}
