import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { BUREAUS } from '../../core/reign/record'
import type { Deed } from '../../core/shell/deed'
import { loss, S } from '../../core/state'
import { isSoldier } from '../../military/nobles/commissions'
import { placeHeld } from '../../realm/map/held'
import { onLand } from '../audience/favours'
import { type ForHim, orderFor } from '../dossier/deed'
import { whyAfield } from '../leaving/recall/roster'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { isBornNoble, isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { hasRetired, isFree, whyAtRest } from '../register/out-of-office'
import { meritOf } from './titles'

// Merit paid in silver, merit sent to the southern capital where it does no harm, and what a civil official gets for his.

const GOLD = 8
const gold = (official: OfficialRecord): Deed | false =>
  meritOf(official) >= 20 && {
    name: `赏金销勋（内帑-${GOLD}万）`,
    hint: '赐金帛田庄、以赏代权——功勋-18、其人+15。功高不赏，久则生骄',
    whyNot: S.neichu < GOLD && '内帑不足——赏金之费，不宜动太仓。',
    act() {
      const name = nameOf(official)
      change({ neichu: -GOLD })
      loss(official, 'merit', 18)
      moveLoyalty(official, 15)
      ops._zhiyuAdd(official, 6)
      return {
        said: `赐${name}金帛、田庄、蟒玉——以厚赏代实权，君臣两安。功勋-18、其人+15。（内帑-${GOLD}）`,
        log: `赐${name}金帛田庄，以赏销勋`,
        ms: 4200,
      }
    },
  }

// ---- the southern capital

export const meritCanNanjing = (official: OfficialRecord): boolean =>
  isFree(official) &&
  !isTrueEunuch(official) &&
  !official.nanjing &&
  !official._noReuse &&
  !hasRetired(official) &&
  !/永不叙用|逆案|革职闲住|流戍|废籍/.test(official.pos ?? '')

/** There he gets the ministry that he led or served in here. */
function southernBoard({ id, pos = '' }: OfficialRecord): string {
  const led = [S.liubu, S.liubuShi].flatMap((seats) => BUREAUS.filter((board) => seats[board] === id))
  return led[0] ?? BUREAUS.find((board) => pos.startsWith(`${board}部`)) ?? '礼'
}
const courtIsThere = (): boolean => ops.seatProvince() === '南直隶'
/** Nobody can be sent away to where the court sits, or the enemy. */
export const canSendAway = (): boolean => !courtIsThere() && placeHeld('应天府')
const toNanjing = (official: OfficialRecord): Deed | false =>
  meritCanNanjing(official) && {
    name: '升调南京 · 明升暗降',
    hint: `留都${isBornNoble(official) ? '协守' : '尚书'}，体面闲曹——尊其位而夺其权，功勋自此不增${official._once?.nanjing ? '（再调忠不再动）' : '，其人+6'}`,
    whyNot:
      (official._illRest && whyAtRest(official)) ||
      (whyAfield(official) && '其人统兵在外——俟班师再议。') ||
      (courtIsThere() && '朝廷今在留都，无可远调。') ||
      (!placeHeld('应天府') && '留都不在手中，无处可调。'),
    act() {
      if (seaLordFirst(official, '调任')) return
      const name = nameOf(official)
      const office = isBornNoble(official) ? '南京协守勋臣' : `南京${southernBoard(official)}部尚书`
      vacateOffice(official.id, [], '其人去任')
      Object.assign(official, { pos: office, nanjing: 1 })
      const first = _onceMark(official, 'nanjing')
      if (first) moveLoyalty(official, 6)
      return {
        said: `${name}拜${office}：留都清要，体面之极——自此远离枢机，功勋亦止于此。${first ? '其人+6。' : '（再调留都，忠不再动。）'}`,
        log: `${name}升${office}——明升暗降`,
        ms: 4600,
      }
    },
  }
const fromNanjing = (official: OfficialRecord): Deed | false =>
  !!official.nanjing && {
    name: '召还起复',
    hint: `${courtIsThere() ? '自闲曹入朝候用' : '自留都还朝候用'}——其感天恩${official._once?.nanjingQifu ? '（君恩已渥，再召忠不再动）' : '，忠心+8'}`,
    act() {
      const name = nameOf(official)
      delete official.nanjing
      official.pos = '候任京师'
      const first = _onceMark(official, 'nanjingQifu')
      if (first) moveLoyalty(official, 8)
      return {
        said: `召${name}${courtIsThere() ? '入朝——闲曹离宫门，原来只隔两条街' : '还朝——东南半壁，风景不殊'}；其感念天恩，誓图报效。${first ? '忠心+8。' : '（君恩已渥，再召忠不再动。）'}`,
        log: `召${name}自${courtIsThere() ? '闲曹入朝' : '南京还朝'}候用`,
        ms: 4200,
      }
    },
  }

export const FOR_MERIT = { xiao: onLand(gold), nanjing: onLand(toNanjing), qifu: fromNanjing } satisfies Record<string, ForHim>
export const meritAct = (id: string, kind: keyof typeof FOR_MERIT): void => orderFor(id, FOR_MERIT[kind])

// ---- civil honours

export const ROBE = 40
export const earnsRobe = (official: OfficialRecord): boolean => !isSoldier(official) && !isTrueEunuch(official)

export const robeAndSon = (official: OfficialRecord): Deed | false =>
  earnsRobe(official) && {
    name: `赐服荫子 · 文官荣典（政声-${ROBE}）`,
    hint: '赐蟒服/飞鱼服、荫一子入国子监——其忠+8、文官+1、清议称善：文臣盖世之功，以此酬之，不以圭瓒',
    whyNot: (official.govMerit ?? 0) < ROBE && '政声未足四十——先立功，再论赏。',
    act() {
      const name = nameOf(official)
      loss(official, 'govMerit', ROBE)
      moveLoyalty(official, 8)
      change({ wenguan: 1 })
      cvAdd(official, '赐服荫子——蟒服一袭，荫一子入监')
      return {
        said: `诏赐 ${name} 蟒服一袭、荫一子入国子监——其人大拜稽首，涕泗横流：「臣之子，世食陛下之禄矣！」文官+1、其忠+8。清议称善：赏当其劳，不滥圭瓒。`,
        log: `赐${name}蟒服、荫一子入监`,
        ms: 5200,
      }
    },
  }
