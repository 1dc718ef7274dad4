import { clamp } from '../../../../core/keepers'
import { DIRA } from '../../../../core/names'
import { southernScenario } from '../../../../core/reign/south'
import { regEnding } from '../../../../core/saves/record'
import { memorial } from '../../../../core/shell/decision'
import { gain, S } from '../../../../core/state'
import { jinBroken } from '../../../../military/raids/later-jin'
import { isCalm } from '../../../../military/register/calm'
import { avgGraft } from '../../../../officials/offices/at-court'
import { isGoverned } from '../../../../realm/foreign/names'

// Eight deeds that history marks while the reign goes on. Each counts once, when it is told.

type Bonus = 'authority' | 'people' | 'foreign' | 'fanbu' | 'army' | 'treasury'
interface Feat {
  flag: `feat${string}`
  ending: string
  tag: string
  title: string
  account: string
  bonus: { [B in Bonus]?: number }
  done: () => boolean
}

export const newLands = (): number => Object.keys(S.dominions).length

const FEATS: readonly Feat[] = [
  {
    flag: 'featDingkou',
    ending: 'dingkou',
    get tag() {
      return isCalm() ? '寰内廓清' : '归农解甲'
    },
    title: '流氛既靖',
    account:
      '最后一股流寇散在山里。缴来的旗拆开，红的絮进了棉袄，黄的老兵讨去糊窗。陕西报垦荒，田数和册子对不上：回乡的人，比册上写的死人多活了三千。皇威+5，民心+4。',
    bonus: { authority: 5, people: 4 },
    done: () => S.year >= 1629 && S.shaanxi < 1 && Object.values(S.forces.rebels).every(({ men }) => men <= 0),
  },
  {
    flag: 'featKaihai',
    ending: 'kaihai',
    tag: '梯航万国',
    title: '万国来海',
    account:
      '月港一日泊进四十条洋船，通事只有六名。六人分头跑了一天，教会各国船主的头一句官话是「请排队」。税吏打断两副算盘，附在奏报后头，请换新的。国库+30万，外夷+5。',
    bonus: { treasury: 30, foreign: 5 },
    done: () => S.seaOpen >= 3 && newLands() >= 3,
  },
  {
    flag: 'featShengshi',
    ending: 'shengshi',
    tag: '治世气象',
    get title() {
      return `${S.eraName || '崇祯'}之治`
    },
    account:
      '太仓满了，库官夜里睡不着，起来数锁。刑部朝审，半日便散，给囚犯备的粥剩下一锅。衙役分着喝了，都说今年的粥稠，问是谁的主意。没有人的主意，是米便宜。皇威+6。',
    bonus: { authority: 6 },
    done: () => S.year >= 1636 && S.treasury > 400 && S.people > 70 && avgGraft() < 25 && !!S.flags.liaoRetaken,
  },
  {
    flag: 'featPingmo',
    ending: 'pingmo',
    tag: '九边销烽',
    title: '漠南底定',
    // the Later Jin may have the seal by then
    get account() {
      return S.flags._chhBian === 1
        ? '察哈尔诸部来归，献上一只玺匣，玺已不在里头。礼部三代人考它的真假，书写了两尺厚，谁也没有见过它。如今照着匣底的印痕，又添了一页。藩部+6，军心+3。'
        : '察哈尔诸部来归，献上一方传国旧玺。礼部三代人考它的真假，书写了两尺厚，谁也没有见过它。如今送到御前，缺了一角，印纽里塞着奶渣。藩部+6，军心+3。'
    },
    bonus: { fanbu: 6, army: 3 },
    done: () => !!S.flags.chahar,
  },
  {
    flag: 'featFuchao',
    ending: 'fuchao',
    get tag() {
      return isGoverned('朝鲜') ? '东藩入版' : '东藩再藩'
    },
    get title() {
      return isGoverned('朝鲜') ? '朝鲜设官' : '朝鲜复国'
    },
    get account() {
      return isGoverned('朝鲜')
        ? '布政使到汉城那天下雪，来迎的老人递上一双草鞋。他把官靴脱在城门口，走完一条街，没有再换回去。外夷+5，皇威+4。'
        : '朝鲜贡使走旧路进京。驿丞查路引，使臣从贴身处取出一张，还是万历年间的，折痕都磨透了。驿丞看了半日，说：过期了。又说：请进，汤是热的。外夷+5，皇威+4。'
    },
    bonus: { foreign: 5, authority: 4 },
    done: () => !!S.flags.koreaFreed,
  },
  {
    flag: 'featWeihai',
    ending: 'weihai',
    tag: '威加海徼',
    title: '五地入版',
    account: '第五处新附之地的户口册送到户部。头一户是个七旬老妇，籍贯一栏，书吏替她记了原话：从前没人问过。皇威+5，外夷+4。',
    bonus: { authority: 5, foreign: 4 },
    done: () => newLands() >= 5,
  },
  {
    flag: 'featLiting',
    ending: 'liting',
    tag: '犁庭扫穴',
    title: '建州既犁',
    account:
      '建州老寨的门板拆下来，运到京师，预备焚以祭旗。兵部验看，门轴旁有一排刀痕，一道比一道高。降人说，那是量孩子身量的。门板没有烧，收进了库。军心+6，皇威+6。',
    bonus: { army: 6, authority: 6 },
    done: jinBroken,
  },
  {
    flag: 'featDayuan',
    ending: 'dayuan',
    tag: '大员重光',
    title: '台湾复归',
    account:
      '红毛人交出城门钥匙，共三十一把，逐一说明用处。说到最后一把，他们也不知道，筑城时从土里挖出来的。围看的渔户里有个老人说：那是我家的。外夷+4，国库+15万。',
    bonus: { foreign: 4, treasury: 15 },
    done: () => !!(S.flags.taiwanRetaken || S.flags._war_taiwanw),
  },
]

export function askFeat(): boolean {
  if (southernScenario()) return false
  const feat = FEATS.find(({ flag, done }) => !S.flags[flag] && done())
  if (!feat) return false
  S.flags[feat.flag] = 1
  regEnding(feat.ending)
  for (const [meter, by] of Object.entries(feat.bonus) as [Bonus, number][]) gain(S, meter, by, meter === 'treasury' ? Number.POSITIVE_INFINITY : 100)
  clamp()
  memorial({
    tag: feat.tag,
    title: `${feat.title} · 治功告成`,
    body: `${feat.account}<br><br>此功已录入【朝政▾·史馆】——中兴之路，又立一丰碑。总结局【${DIRA}】之外，治功各有其章。`,
    choices: [{ t: '宣付史馆，昭示天下' }],
  })
  return true
}

declare module '../../../../core/state' {
  interface Flags {
    [feat: `feat${string}`]: 1
    koreaFreed: boolean | 1
    taiwanRetaken: boolean | 1
    _war_taiwanw: boolean | 1
  }
}
