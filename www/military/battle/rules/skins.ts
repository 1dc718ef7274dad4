import { type Kind, TIERS } from './kinds'

// Other lands lead other troops: what the enemy's kinds are called there, and what is said of them.

type Look = readonly [name: string, sub: string]
type EnemySkin = { readonly [kind in Kind]?: Look }

const host = (baqi: Look, bazu: Look, mg: Look, hj: Look): EnemySkin => ({ baqi, bazu, mg, hj })
const fleet = (hd: Look, kd: Look, jb: Look): EnemySkin => ({ hd, kd, jb })

const FOE_SKINS = {
  steppe: host(['大部精骑', '汗廷锐卒'], ['草原甲士', '披坚持锐'], ['草原散骑', '驱策·易溃'], ['掳来炮手', '胁从操炮']),
  korea: host(['朝鲜精骑', '国族宿卫'], ['朝鲜步卒', '戍卒堪战'], ['朝鲜散卒', '征发·易溃'], ['朝鲜炮手', '火铳队']),
  annam: host(['象队', '巨象踏阵'], ['交趾甲兵', '藤甲善战'], ['土司獠兵', '驱策·易溃'], ['交趾炮手', '火器队']),
  mian: host(['象队', '巨象踏阵'], ['缅甲兵', '东吁锐卒'], ['土司兵', '驱策·易溃'], ['缅炮手', '火器队']),
  siam: host(['象队', '巨象踏阵'], ['暹罗甲兵', '湄南锐卒'], ['暹罗乡兵', '征发·易溃'], ['暹罗炮手', '火器队']),
  yeer: host(['回回精骑', '汗国宿卫'], ['回回甲士', '披坚持锐'], ['回回骑卒', '征发·易溃'], ['西域炮手', '火器队']),
  tibet: host(['蕃骑', '高原驰突'], ['藏兵', '坚甲耐劳'], ['吐蕃散骑', '征发·易溃'], ['藏地炮手', '火器队']),
  russia: host(['哥萨克精骑', '顿河悍卒'], ['罗刹铳手', '火器精良'], ['哥萨克骑卒', '劫掠成性'], ['罗刹炮队', '火炮犀利']),
  westasia: host(['具装精骑', '甲光曜日'], ['火枪甲士', '火器精良'], ['征发骑卒', '驱策·易溃'], ['铸炮队', '火炮犀利']),
  mughal: host(['象队', '巨象踏阵'], ['身毒甲兵', '其众数十万'], ['拉杰普特骑', '剽悍善战'], ['身毒炮手', '火器队']),
  kou: host(['老营马队', '驰突剽悍'], ['老营精贼', '骁悍亡命'], ['流贼饥民', '胁从·易溃'], ['掳来炮手', '胁从操炮']),
  nihon: fleet(['倭寇船', '亡命海贼'], ['关船', '轻快善走'], ['安宅船', '倭之大舰']),
  kuye: fleet(['苦夷舟', '猎貂之民'], ['桦皮舟', '轻快善走'], ['番船', '绝海大舟']),
  sea_fan: fleet(['番舶', '海贼伙'], ['番快艇', '轻快善走'], ['夹板船', '红夷巨舰']),
  liuqiu: fleet(['琉球船', '守礼之邦'], ['琉球快艇', '轻快善走'], ['琉球大船', '贡舶改制']),
} as const satisfies Readonly<Record<string, EnemySkin>>
export type SkinId = keyof typeof FOE_SKINS

/** whose troops a war is fought against; any other war has the Later Jin or the pirates before it */
const WARS: Readonly<Record<SkinId, readonly string[]>> = {
  steppe: ['chahar', 'khalkhaw', 'punish_土默特部', 'punish_和硕特汗国', 'punish_卫拉特蒙古', 'punish_哈萨克'],
  yeer: ['yeerqiangw'],
  annam: ['annamw'],
  mian: ['miandianw'],
  siam: ['punish_暹罗'],
  korea: ['korea', 'punish_朝鲜'],
  nihon: ['nihon'],
  kuye: ['kuye'],
  kou: ['rebel_kou'],
  russia: ['punish_俄罗斯沙皇国'],
  westasia: ['punish_波斯', 'punish_奥斯曼', 'punish_阿富汗'],
  mughal: ['punish_莫卧儿'],
  tibet: ['punish_乌思藏'],
  liuqiu: ['punish_琉球'],
  sea_fan: ['punish_吕宋', 'punish_苏门答腊', 'punish_爪哇', 'punish_渤泥', 'punish_丹老', 'punish_满剌加'],
}
export const FF2SKIN: ReadonlyMap<string, SkinId> = new Map(
  (Object.keys(WARS) as SkinId[]).flatMap((skin) => WARS[skin].map((war): [string, SkinId] => [war, skin])),
)

export function foeLook(skin: SkinId | undefined, kind: Kind): Look {
  const looks: EnemySkin = skin ? FOE_SKINS[skin] : {}
  return looks[kind] ?? [TIERS[kind].name, TIERS[kind].sub]
}
