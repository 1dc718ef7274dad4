import { own } from '../../../core/state'
import type { Conquest } from '../../../realm/foreign/dominions'

// What becomes of a land whose war is won.

export interface Outcome extends Conquest {
  land: string
}

/** by the war's target */
export const WAR_CONQUEST: Readonly<Record<string, Outcome>> = {
  liao: {
    land: '后金',
    status: 'annexed',
    tax: 10,
    grain: 6,
    unrest: 58,
    morale: 42,
    fort: 7,
    note: '沈阳既复，后金故地入治，辽东走廊与腹地连成一片——北门锁钥，宜慎守之。',
  },
  jianzhou: {
    land: '后金',
    status: 'annexed',
    tax: 10,
    grain: 6,
    unrest: 52,
    morale: 46,
    fort: 7,
    note: '赫图阿拉既平，建州故地入治，海西诸部咸服；敌酋残部远遁漠北，余烬未熄，三征之师可竟全功。',
  },
  chahar: { land: '察哈尔部', status: 'vassal', tax: 5, grain: 0, unrest: 40, morale: 50, fort: 3, note: '察哈尔奉正朔，岁贡马匹——断建州臂膀。' },
  korea: { land: '朝鲜', status: 'vassal', tax: 8, grain: 4, unrest: 32, morale: 62, fort: 5, note: '东藩复国，再奉正朔——义州、汉城皆为我屏翰。' },
  annamw: { land: '安南', status: 'vassal', tax: 5, grain: 2, unrest: 45, morale: 48, fort: 4, note: '升龙受降，岁贡加倍——南徼知天朝不可狎。' },
  miandianw: { land: '缅甸', status: 'vassal', tax: 4, grain: 1, unrest: 48, morale: 45, fort: 3, note: '三宣六慰重奉号令，滇西边患稍弭。' },
  khalkhaw: { land: '喀尔喀蒙古', status: 'vassal', tax: 4, grain: 0, unrest: 42, morale: 48, fort: 2, note: '土谢图汗奉表称藩，漠北烟尘暂定。' },
  yeerqiangw: {
    land: '叶尔羌汗国',
    status: 'annexed',
    tax: 5,
    grain: 0,
    unrest: 50,
    morale: 40,
    fort: 3,
    note: '汉唐都护故地复归版图——设卫所、置官吏，直辖如内郡，绢马之贡复通。',
  },
  nihon: { land: '日本', status: 'port', tax: 6, grain: 0, unrest: 35, morale: 40, fort: 4, note: '长崎、平户开港通商——扬威海外，非欲郡县其地。' },
  kuye: { land: '苦夷岛', status: 'vassal', tax: 2, grain: 0, unrest: 25, morale: 60, fort: 1, note: '东极新附——岁贡貂皮、海东青，薄赋以示远人。' },
  taiwanw: {
    land: '台湾',
    status: 'vassal',
    tax: 3,
    grain: 1,
    unrest: 38,
    morale: 52,
    fort: 3,
    note: '大员新复——鹿皮、硫黄、糖霜之利通于漳泉，设巡检司抚其民。',
  },
}
/** by the land against which a punitive war was fought */
export const PUNISH_CONQUEST: Readonly<Record<string, Conquest>> = {
  土默特部: { status: 'vassal', tax: 3, unrest: 45, morale: 48, fort: 2, note: '归化一带受抚，边市稍安。' },
  和硕特汗国: { status: 'annexed', tax: 2, unrest: 48, morale: 45, fort: 2, note: '青海既平——湟中自古王土，设卫直辖，非以藩属视之。' },
  卫拉特蒙古: { status: 'vassal', tax: 3, unrest: 50, morale: 40, fort: 2, note: '卫拉特诸部受抚——然部落分立，须监护。' },
  琉球: { status: 'vassal', tax: 2, unrest: 28, morale: 70, fort: 2, note: '守礼之邦，冠带如故——厚往薄来为宜。' },
  暹罗: { status: 'vassal', tax: 3, unrest: 40, morale: 55, fort: 3, note: '湄南受盟，贡舶候风——远人畏威。' },
  乌思藏: { status: 'annexed', tax: 2, unrest: 40, morale: 50, fort: 2, note: '乌思藏入版籍——设僧官卫所，茶马如故，直辖如旧疆。' },
  丹老: { status: 'vassal', tax: 1, unrest: 35, morale: 55, fort: 1, note: '丹那沙林外海诸屿受抚——渔采番舶，宜薄征以示远。' },
  苏门答腊: { status: 'vassal', tax: 3, unrest: 42, morale: 48, fort: 2, note: '苏门答腊诸港奉约——胡椒金砂入贡道。' },
  爪哇: { status: 'port', tax: 4, unrest: 40, morale: 45, fort: 3, note: '爪哇开港通商——红夷未尽驱，市舶可征。' },
  吕宋: { status: 'port', tax: 4, unrest: 38, morale: 48, fort: 3, note: '吕宋番银之路重开——市舶提举驻之。' },
  台湾: { status: 'annexed', tax: 2, unrest: 45, morale: 50, fort: 3, note: '大员既复，设巡检以治——海中新附，宜慎守之。' },
  俄罗斯沙皇国: {
    status: 'vassal',
    tax: 2,
    unrest: 55,
    morale: 40,
    fort: 2,
    note: '沙皇遣使纳款——貂狐之贡自寒漠来，使者过得了雪原，过不了北京的夏天。',
  },
  哈萨克: { status: 'vassal', tax: 2, unrest: 50, morale: 42, fort: 2, note: '哈萨克诸帐受抚——天马岁贡，葱岭之西稍靖。' },
  阿富汗: { status: 'vassal', tax: 2, unrest: 52, morale: 40, fort: 2, note: '兴都库什诸城奉约——山国险远，宜薄征以示柔远。' },
  波斯: { status: 'port', tax: 4, unrest: 45, morale: 45, fort: 3, note: '波斯开市通商——绢马、宝石、香料之利，泛海而入。' },
  莫卧儿: { status: 'vassal', tax: 12, unrest: 55, morale: 40, fort: 4, note: '身毒奉表纳贡——象犀珠玉、棉布香料，岁涉重洋而至。' },
  渤泥: { status: 'vassal', tax: 2, unrest: 35, morale: 55, fort: 1, note: '渤泥奉约——珠贝燕窝，随舶入贡。' },
  满剌加: { status: 'port', tax: 4, unrest: 40, morale: 48, fort: 3, note: '满剌加开港——西洋咽喉既通，市舶之课日增。' },
  奥斯曼: { status: 'port', tax: 5, unrest: 50, morale: 42, fort: 3, note: '极西通好——珊瑚、琉璃、良马之贡，历三年而一至。' },
}

const PUNITIVE = /^punish_(.+)/
/** Korea is chastised, not taken. */
const SPARED = 'punish_朝鲜'

/** What the war brings in by itself. */
export function outcomeOf(target: string): Outcome | undefined {
  const land = PUNITIVE.exec(target)?.[1]
  if (!land || target === SPARED) return own(WAR_CONQUEST, target)
  const outcome = own(PUNISH_CONQUEST, land)
  return outcome && { ...outcome, land }
}

const LEFT_TO_THE_EMPEROR = ['annamw', 'miandianw', 'khalkhaw', 'nihon', 'kuye', 'taiwanw', 'chahar', 'korea']
const FAR_AWAY: Conquest = { status: 'vassal', tax: 2, unrest: 48, morale: 45, fort: 2, note: '奉表称藩，岁贡方物——远服之地，恩威并施。' }

/** A land for which the emperor chooses between vassal and prefectures, if it is one of those. */
export function warAfterChoiceCfg({ id }: { id: string }): Outcome | undefined {
  if (LEFT_TO_THE_EMPEROR.includes(id)) return { ...WAR_CONQUEST[id]! }
  const land = PUNITIVE.exec(id)?.[1]
  if (!land || id === SPARED) return
  const outcome = own(PUNISH_CONQUEST, land) ?? FAR_AWAY
  return outcome.status === 'annexed' ? undefined : { ...outcome, land }
}
