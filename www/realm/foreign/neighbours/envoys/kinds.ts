import { change } from '../../../../core/effects'
import { marked } from '../../../../core/marks'
import { chance } from '../../../../core/random'
import { koreaKneels } from '../../../../core/reign/later-jin'
import { courtCity, southernScenario } from '../../../../core/reign/south'
import { gain, loss, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { daunt, holdsPeking, jinBroken } from '../../../../military/raids/later-jin'
import { opening } from '../../../buildings/trade/routes'
import { dominionOf, domKey } from '../../names'

// What an envoy is sent for, by the kind of land, and what comes of it.

export interface Mission {
  body: string
  /** what can be foreseen, and what may go wrong */
  hopes: string
  risk?: string
  /** it has been done: what is told of it */
  send: () => string
  /** the chronicle's line */
  log: string
}

/** Nobody but him holds these lands while he stands. */
export const isLaterJin = (land: string): boolean =>
  ['后金', '辽东'].includes(domKey(land)) && !marked('jianzhouFallen') && !dominionOf('后金') && !(land === '辽东' && S.flags.liaoRetaken)

const seas = (): boolean => opening() >= 2
const TRIBUTARIES = ['琉球', '安南', '缅甸', '暹罗']

export function missionTo(land: string): Mission {
  if (isLaterJin(land)) return secretTalks(holdsPeking() ? '北京' : '沈阳')
  if (MONGOL_LANDS.includes(land)) return toTribes(land)
  if (land === '朝鲜') return toKorea()
  if (land === '日本') return toJapan()
  return TRIBUTARIES.includes(land) ? toTributary(land) : toStrangers(land)
}

/** `city`: where he sits */
const secretTalks = (city: string): Mission => ({
  body: '和议不见于诏书，只装得进一个人的靴筒。敌兵会缓些时候，边市会开一道缝；可国书若落到言官手里，朝堂上便没有人记得是谁点的头。万历年间沈惟敬与倭人议封，事泄弃市，当初称赞他的奏疏，当夜都从部里调了回去。',
  hopes: '敌势稍缓（其入塞之意-6%）· 边市密渠渐通',
  risk: '风险：事泄则文官-8、民心-3（厂卫≥70 可防泄）',
  log: `密使赴${city}，议缓兵`,
  send() {
    daunt(0.06)
    S.flags.jianPeace = 1
    if (S.intel >= 70 || !chance(0.3))
      return `密使夜入${city}，敌主点灯看完国书，答应约束诸将，边外也留出一处不点名的市口。使者回京，靴筒里的底稿当面烧了，外间无人知觉。`
    change({ wenguan: -8, people: -3, authority: -5 })
    return `密使到了${city}，敌主答应缓兵，边市也开了一道缝。使者还在路上，国书的抄本已先到${courtCity()}，言官连章劾朝廷「通敌」，举国哗然。（文官-8、民心-3、皇威-5）有人在午门外念起沈惟敬的名字，声音不高，刚好听得见。`
  },
})

const toTribes = (land: string): Mission => ({
  body:
    land === '土默特部'
      ? '土默特据归化一带，马市之利所系。遣使携茶布结之——得其心，则宣大烽烟少。'
      : `蒙古诸部逐水草而居，无恒敌亦无常友。遣使携茶布绸缎市马结好——得其心，则九边烽烟少${jinBroken() ? '' : '，建州向导绝'}。`,
  hopes: `藩部+6${jinBroken() ? '' : ' · 建州外援稍孤'}`,
  log: `遣使${land}`,
  send() {
    gain(S, 'fanbu', 6)
    loss(S, 'enemyRate', 0.015, 0.3)
    return `使至漠上，诸台吉受茶布之赐，献马称谢——彼既受我羁縻，${jinBroken() ? '九边烽烟自少' : '建州失其向导'}。`
  },
})

/** Its king has knelt to the north, and is watched as long as that stands. */
export const koreaIsWatched = (): boolean => (koreaKneels() || southernScenario()) && !jinBroken()
const toKorea = (): Mission => ({
  body: `朝鲜事明最谨，虽迫丁卯${marked('_siyiHist_1637_朝鲜') || southernScenario() ? '、丙子' : ''}之难而委曲于敌，其心未尝忘明。遣使赍敕慰谕，固我东藩之谊。`,
  hopes: '外夷+4 · 民心+1',
  log: '遣使朝鲜',
  send() {
    change({ foreign: 4, people: 1 })
    return `敕使抵汉城，国王${koreaIsWatched() ? '屏人密见' : '郊迎'}——东藩之谊，久而弥笃。`
  },
})

const toJapan = (): Mission => ({
  body: '德川锁国，唯长崎一港通华夷。遣使通问，彼或不应，然商舶之利自在——唐船一至，白银内流。',
  hopes: `外夷+3${seas() ? ' · 国库+8（商舶之利）' : '（开海之后，商利随之）'}`,
  log: '遣使日本',
  send() {
    change({ foreign: 3, treasury: seas() ? 8 : 0 })
    if (seas()) return '唐船随使入长崎，易白银而归——锁国之邦，利之所在，海道自通。'
    return '使抵长崎，幕府虽未通使，商舶则来者不拒——开海之后，此路可通白银。'
  },
})

const toTributary = (land: string): Mission => ({
  body: '海国蕃邦，慕我冠带。遣使赍敕抚谕，则岁贡可期、海舶渐至。',
  hopes: `外夷+4${seas() ? ' · 国库+4（贡舶之利）' : ''}`,
  log: `遣使${land}`,
  send() {
    change({ foreign: 4, treasury: seas() ? 4 : 0 })
    return `使至${land}，其王奉诏受币，遣陪臣随使入谢。`
  },
})

/** They have come here of old, or have seen an envoy in this reign. */
const hasMet = (land: string): boolean => OF_OLD.includes(domKey(land)) || Object.keys(S.flags).some((flag) => flag.startsWith(`envoy_${land}_`))
const OF_OLD = '乌思藏 满剌加 渤泥 苏门答腊 爪哇 吕宋 葡萄牙 叶尔羌汗国 俄罗斯沙皇国 奥斯曼 台湾 苦夷岛 野人女真'.split(' ')
function toStrangers(land: string): Mission {
  const again = hasMet(land)
  return {
    body: `绝域小邦，${again ? '旧曾' : '素未'}通问。遣使赍敕远抚，远人来朝，亦是太平盛事——史官笔端，颇足铺陈。`,
    hopes: '外夷+2 · 民心+1',
    log: `遣使${land}`,
    send() {
      change({ foreign: 2, people: 1 })
      if (again) return `使至${land}，远人犹识冠带，举国传观——「天朝」之名，绝域未忘。`
      return `使至${land}，远人初见冠带，举国传观——「天朝」之名，自此播于绝域。`
    },
  }
}

declare module '../../../../core/state' {
  interface Flags {
    /** there have been secret talks with the Later Jin, and its market can be reached */
    jianPeace: 1
  }
}
