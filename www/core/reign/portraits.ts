import type { ConsortRecord } from '../../family/person'
import type { OfficialRecord } from '../../officials/register/official'
import { own, S } from '../state'
import { hashOf, officialAge } from './age'

// Everyone whom the game shows has a face. A few are painted; the others get one of a pool that fits their party,
// age and rank, always the same one.

const keys = (prefix: string, names: string): string[] => names.split(' ').map((name) => prefix + name)

const PAINTED = keys(
  '',
  'bi cao chen cheng cuiChengxiu ding fan fangYue fu gao han he hong hou huang li liBiao liGuozhen liang liu lu man mao mengZhao ni qianLongxi qiao ruan shi sun suny tangr tianErgeng wang wang2 wangYongzuo wangqia wen wu wux xiaYunyi xu xue yang yuan zhangFengyi zhangWeixian zhou zhuChunchen zud zuo qi wei',
)
/** the roster's lesser men */
const ROSTER = keys(
  '',
  'xiongWencan zhuDadian zhouyj zhaosj caobj huangdg hetj duyx quss chenZZ chenQY weiZD liJT liuZQ gaoJ lianGS zhengCJ fangKZ gaoMH zhangKT zuoMD yuanJX luZF zhangSY gaoHT jiangYG xuSQ wangJY wenZM qianSS heWZ wangD liuHX kongZY shiFL zhangRT guBQ fengQ huangLJ laiZD wangXG chenSQ yuYG zhangL zhangKD zhangY liGY houLZ zengY zhengZB zhengL shiL huangW huangBQ wangZR yangWC chenJS liuXZ liuXZ2 shaDZ longZT wangGE fangZH wangZX luJD zhangYX gaoSM liGC liFX maYC wangHM qiBZ weiLQ xuXC niWH wuCF zhangSZ xuYZ xuHJ chenGY wuWY guoPM guZJ liangSX sunWF liHJ jiaoMX liKX zhangGR feiSJ',
)
const PARTIES = keys('fac_', 'huan huan_y jinyi wen wen_m wen_y wu wu_o wu_y xun xun_y')
const FIGURES = keys(
  'hf_',
  'caowenzhao chenzilong chongzhen hongchengchou houdongzeng huangdaozhou hz_shen hz_tian hz_wang hz_yuan hz_zhou lady_1 lady_2 lady_3 lady_4 lidingguo liurushi liuzongzhou longwu luxiangsheng mangui mashiying qianqianyi qinliangyu qushisi shikefa sunchengzong sunchuanting wangfuzhi wusangui xiawanchun yanyingyuan yongli zhanghuangyan zhengchenggong zhengzhilong',
)
const SOUTHERNERS = keys(
  'nm_',
  'huangdaozhou zhangkentang hewuzou suguansheng zhengzhilong zhenghongkui zhuchenggong jinsheng zhangguowei zhanghuangyan xiongrulin qiansule wangzhiren fangguoan zhudadian duoergun hongchengchou zhengcai zhangjiayu wanyuanji yangtinlin zengying xiongkaiyuan sunjiaji zhengzunqian zhangmingzhen wangyi shenchenquan huangzongxi boluo lichengdong jinshenghuan',
)
const PRINCES = ['cijiong', 'cilang', 'cizhao', 'gen'].flatMap((name) => keys(`pr_${name}_`, 'cheng shao you'))
const COMMON = keys(
  'gen_',
  'wen_y1 wen_y2 wen_m1 wen_m2 wen_o1 wen_o2 wu_y1 wu_y2 wu_m1 wu_m2 wu_o1 wu_o2 huan_y1 huan_y2 huan_o1 huan_o2 xun_y1 xun_m1 xun_m2 jinyi_1 jinyi_2 wang_m1 wang_m2 wang_m3 wang_y1 wang_o1 wang_o2 lady_1 lady_2 lady_3 lady_4 lady_5 lady_6 lady_7 lady_8 lady_9 lady_10',
)
const FOREIGNERS = keys('fg_', 'tokugawa matsudaira shimazu shoho yijo kimsanghon choemyonggil lindan ezhe putmans khabarov mangwang boym')

/** Common faces have several paintings each, or one would stand on every other card: `fac_wen`, `fac_wen-2`, … */
const PAINTINGS: Readonly<Record<string, number>> = {
  ...paintings(3, 'gen_wang_y1 gen_wang_m1 gen_wang_m2 gen_wang_m3 gen_wang_o1 gen_wang_o2'),
  ...paintings(3, 'gen_lady_1 gen_lady_2 gen_lady_3 gen_lady_5 gen_lady_7 gen_lady_8 gen_lady_9 gen_lady_10'),
  ...paintings(4, 'fac_wen gen_wen_o1 gen_wen_o2 fac_wu_y gen_wu_y1 gen_wu_y2 fac_wu_o gen_wu_o1 gen_wu_o2'),
  ...paintings(4, 'fac_jinyi gen_jinyi_1 gen_jinyi_2 fac_xun_y gen_xun_y1 fac_xun gen_xun_m1'),
  ...paintings(5, 'fac_wu gen_wu_m1 fac_huan_y gen_huan_y1 gen_huan_y2'),
  ...{ gen_xun_m2: 6, fac_huan: 7, gen_wu_m2: 8, gen_huan_o2: 9, gen_huan_o1: 10 },
  ...paintings(9, 'fac_wen_y gen_wen_y1 gen_wen_y2'),
  ...paintings(15, 'fac_wen_m gen_wen_m1 gen_wen_m2'),
  // lent to small officials; the first painting is the known man's alone
  ...paintings(18, 'sun yuan hong lu bi xu shi huang liu fan ni chen cao wang'),
  ...paintings(4, 'man wu mao he wux zud zuo'),
}
function paintings(number: number, names: string): Record<string, number> {
  return Object.fromEntries(names.split(' ').map((name) => [name, number]))
}

/** Who writes from an office that no register knows: how many faces there are of a kind. They are lent to nobody else. */
export const WRITERS = { censor: 10, scholar: 6, clerk: 12, eunuch: 4, guard: 4, officer: 6, seer: 2, elder: 4, peer: 2 } as const

/** every face that ships */
export const PORTRAIT_EXISTS: ReadonlySet<string> = new Set([
  ...Object.entries(WRITERS).flatMap(([kind, number]) => Array.from({ length: number }, (_, i) => `from_${kind}_${i + 1}`)),
  ...Object.entries(PAINTINGS).flatMap(([key, number]) => Array.from({ length: number - 1 }, (_, i) => `${key}-${i + 2}`)),
  ...PAINTED,
  ...ROSTER,
  ...PARTIES,
  ...FIGURES,
  ...SOUTHERNERS,
  ...PRINCES,
  ...COMMON,
  ...FOREIGNERS,
])

/** an official's id, and the newer painting of him */
export const PORTRAIT_ALIAS: Readonly<Record<string, string>> = {
  qinly: 'hf_qinliangyu',
  chenZilong: 'hf_chenzilong',
  cao2: 'hf_caowenzhao',
  huang: 'hf_huangdaozhou',
  liu: 'hf_liuzongzhou',
  shi: 'hf_shikefa',
  lu: 'hf_luxiangsheng',
  man: 'hf_mangui',
  ma: 'hf_mashiying',
  qian: 'hf_qianqianyi',
  sun: 'hf_sunchengzong',
  sun2: 'hf_sunchuanting',
  wu: 'hf_wusangui',
  zheng: 'hf_zhengzhilong',
  hong: 'hf_hongchengchou',
  zhangGW: 'nm_zhangguowei',
  wanYJ: 'nm_wanyuanji',
  zhengC: 'nm_zhengcai',
  // the southern courts
  hdz: 'nm_huangdaozhou',
  zkt: 'nm_zhangkentang',
  hww: 'nm_hewuzou',
  sgs: 'nm_suguansheng',
  zzl: 'nm_zhengzhilong',
  zhk: 'nm_zhenghongkui',
  zcg: 'nm_zhuchenggong',
  jsh: 'nm_jinsheng',
  zgw: 'nm_zhangguowei',
  zhy: 'nm_zhanghuangyan',
  xrl: 'nm_xiongrulin',
  qsl: 'nm_qiansule',
  wzr: 'nm_wangzhiren',
  fga: 'nm_fangguoan',
  zdd: 'nm_zhudadian',
  zc2: 'nm_zhengcai',
  zjy: 'nm_zhangjiayu',
  wyj: 'nm_wanyuanji',
  ytl: 'nm_yangtinlin',
  zy: 'nm_zengying',
  xky: 'nm_xiongkaiyuan',
  sjj: 'nm_sunjiaji',
  zzq: 'nm_zhengzunqian',
  zmz: 'nm_zhangmingzhen',
  wy2: 'nm_wangyi',
  scq: 'nm_shenchenquan',
  hzx: 'nm_huangzongxi',
  fz_lcd: 'nm_lichengdong',
  fz_jsh2: 'nm_jinshenghuan',
}

/** Rebels and strangers by name, who have a painting but none in the roster of the age, or are not on it. */
export const PAINTED_BESIDES: Readonly<Record<string, string>> = {
  李自成: 'v254_lizicheng',
  金尚宪: 'fg_kimsanghon',
  崔鸣吉: 'fg_choemyonggil',
  哈巴罗夫: 'fg_khabarov',
}

/** Painted with the white beards of their last years. Until then they have a face of their age. */
const PAINTED_OLD: Readonly<Record<string, string>> = {
  quss: 'hf_qushisi',
  zhangKT: 'nm_zhangkentang',
  heWZ: 'nm_hewuzou',
  zhuDadian: 'nm_zhudadian',
  wangZR: 'nm_wangzhiren',
}
const GREY_SINCE = 1640

// ---- the pools: _y young, _m in his prime, _o old

export const PORTRAIT_FALLBACK_POOL = keys('', 'sun yuan hong lu bi xu shi huang liu fan ni chen cao wang man wu')
const FALLBACK_WEN = keys('', 'sun yuan hong lu bi xu shi huang liu fan ni chen cao wang')
const FALLBACK_WU = keys('', 'man wu mao he wux zud zuo')
const LADIES = keys('gen_lady_', '1 2 3 5 7 8 9 10')

export const FAC_POOLS = {
  wen_y: ['fac_wen_y', 'gen_wen_y1', 'gen_wen_y2'],
  wen_m: ['fac_wen_m', 'gen_wen_m1', 'gen_wen_m2'],
  wen_o: ['fac_wen', 'gen_wen_o1', 'gen_wen_o2'],
  wu_y: ['fac_wu_y', 'gen_wu_y1', 'gen_wu_y2'],
  wu_m: ['fac_wu', 'gen_wu_m1', 'gen_wu_m2'],
  wu_o: ['fac_wu_o', 'gen_wu_o1', 'gen_wu_o2'],
  huan_y: ['fac_huan_y', 'gen_huan_y1', 'gen_huan_y2'],
  huan_o: ['fac_huan', 'gen_huan_o1', 'gen_huan_o2'],
  xun_y: ['fac_xun_y', 'gen_xun_y1'],
  xun_o: ['fac_xun', 'gen_xun_m1', 'gen_xun_m2'],
  jinyi: ['fac_jinyi', 'gen_jinyi_1', 'gen_jinyi_2'],
  wang: ['gen_wang_m1', 'gen_wang_m2', 'gen_wang_m3', 'gen_wang_y1', 'gen_wang_o1', 'gen_wang_o2'],
  wang_y: ['gen_wang_y1', 'pr_gen_cheng'],
  wang_m: ['gen_wang_m1', 'gen_wang_m2', 'gen_wang_m3'],
  wang_o: ['gen_wang_o1', 'gen_wang_o2'],
} as const satisfies Record<string, readonly string[]>

/** Those below the highest offices are many, so they also borrow known ministers' faces. */
const MANY_FACES = {
  wen_y: [...FAC_POOLS.wen_y, ...FALLBACK_WEN],
  wen_m: [...FAC_POOLS.wen_m, ...FALLBACK_WEN],
  wen_o: [...FAC_POOLS.wen_o, ...FALLBACK_WEN],
  wu_y: [...FAC_POOLS.wu_y, ...FALLBACK_WU],
  wu_m: [...FAC_POOLS.wu_m, ...FALLBACK_WU],
  wu_o: [...FAC_POOLS.wu_o, ...FALLBACK_WU],
}

const _hashIdx = (id: unknown, n: number): number => hashOf(String(id || 'x')) % n
export const _poolPick = (pool: readonly string[], id: unknown): string => painting(pool[_hashIdx(id, pool.length)]!, id)

/** Which of a face's paintings is this person's, for life. The low bits have already chosen the face. */
function painting(key: string, id: unknown): string {
  const number = PAINTINGS[key]
  if (!number) return key
  const taken = PORTRAIT_FALLBACK_POOL.includes(key) || FALLBACK_WU.includes(key) ? 1 : 0
  const nth = 1 + taken + ((Math.imul(hashOf(String(id || 'x')), 0x9e3779b1) >>> 8) % (number - taken))
  return nth > 1 ? `${key}-${nth}` : key
}

/** The plainer way to the same end, which decides the faces of those in no register. */
function bySum(pool: readonly string[], id: unknown): string {
  let sum = 0
  const text = String(id || 'x')
  for (let i = 0; i < text.length; i++) sum += text.charCodeAt(i)
  return pool[sum % pool.length]!
}

/** the file of a painting */
export const pathTo = (painting: string): string => `assets/portraits/${painting}.webp`
const official = (id: string): OfficialRecord | undefined => S.officials?.find((o) => o.id === id)

/** Whoever draws a list gives the record along: without it, everyone is looked for in the register. */
export function portraitSrc(id: string, record?: OfficialRecord): string {
  const key = PORTRAIT_ALIAS[id] ?? (S.year >= GREY_SINCE ? PAINTED_OLD[id] : undefined) ?? id
  if (PORTRAIT_EXISTS.has(key)) return pathTo(key)
  const found = record ?? official(id)
  const face = found?.face && (PORTRAIT_EXISTS.has(found.face) ? found.face : own(PORTRAIT_ALIAS, found.face))
  if (face) return pathTo(face)
  return pathTo(found ? facPortraitOf(found) : bySum(PORTRAIT_FALLBACK_POOL, id))
}

/** The head of a hereditary house: his own face if he stands among the officials, else a noble's. Some houses have an official's id. */
export const noblePortraitSrc = ({ id, oid }: { id: string; oid?: string }): string =>
  oid ? portraitSrc(oid) : pathTo(_poolPick(FAC_POOLS.xun_o, id))

/** A prince of the blood, by his age. */
export const wangPortraitSrc = (id: string, age: number): string =>
  pathTo(_poolPick(FAC_POOLS[age < 30 ? 'wang_y' : age < 55 ? 'wang_m' : 'wang_o'], id))

const HIGHEST = /尚书|大学士|阁|督师|总督|总兵|提督|太师|太傅|太保/
const HIGH = /侍郎|巡抚|参政|副使|郎中|知府|御史|给事中|修撰|参将|副将|游击/

/** 2 for the highest offices, 1 for those below them, 0 for all others. */
function officialTier({ pos = '' }: OfficialRecord): 0 | 1 | 2 {
  if (HIGHEST.test(pos)) return 2
  return HIGH.test(pos) ? 1 : 0
}

/** A face that fits party, age and rank. */
function facPortraitOf(record: OfficialRecord | undefined): string {
  if (!record) return 'fac_wen'
  const { id, faction, pos = '' } = record
  if (pos.includes('锦衣卫')) return _poolPick(FAC_POOLS.jinyi, id)
  const age = officialAge(record)
  if (faction === '宦官' || faction === '阉余') return _poolPick(age < 34 ? FAC_POOLS.huan_y : FAC_POOLS.huan_o, id)
  const tier = officialTier(record)
  if (faction === '勋贵') return _poolPick(age < 30 && tier < 2 ? FAC_POOLS.xun_y : FAC_POOLS.xun_o, id)
  if (faction === '宗室' || /亲王|郡王|镇国将军|奉国将军/.test(pos)) return _poolPick(FAC_POOLS.wang, id)
  const pools = tier < 2 ? MANY_FACES : FAC_POOLS
  if (faction === '军门') return _poolPick(age < 30 ? pools.wu_y : age >= 52 ? pools.wu_o : pools.wu_m, id)
  return _poolPick(age < 32 ? pools.wen_y : age >= 55 ? pools.wen_o : pools.wen_m, id)
}

export function haremPortraitSrc(consort: ConsortRecord | undefined): string {
  if (!consort) return pathTo('hf_lady_1')
  if (consort.portrait && PORTRAIT_EXISTS.has(consort.portrait)) return pathTo(consort.portrait)
  if (consort.id === 'hz_mei') return pathTo('hf_hz_shen') // her name in older saves
  const own = `hf_${consort.id}`
  return pathTo(PORTRAIT_EXISTS.has(own) ? own : painting(bySum(LADIES, consort.id), consort.id))
}

/** The face of a figure in the history gallery who has no painting. */
export function figFallbackPortrait(figure: { id: string; tag?: string; title?: string; fate?: string } | undefined): string {
  if (!figure) return 'gen_wen_m1'
  const said = `${figure.tag ?? ''}|${figure.title ?? ''}${figure.fate ? '|王' : ''}`
  if (/殉国帝王|宗藩|王/.test(said)) return _poolPick(FAC_POOLS.wang, figure.id)
  const civil = /贰臣|文臣|儒|文官|阁臣|宰辅|尚书|侍郎/.test(said)
  const military = /武|将|军|总兵|边帅/.test(said)
  return _poolPick(military && !civil ? FAC_POOLS.wu_m : FAC_POOLS.wen_m, figure.id)
}

/** A portrait did not come: first his generic face, then a known minister's, then the first character of his name. */
export function portraitOnErr(image: HTMLImageElement | null, id: string): void {
  if (!image) return
  const failures = Number(image.dataset.failures ?? 0)
  if (failures >= 2) return image.remove()
  image.dataset.failures = String(failures + 1)
  const known = failures === 0 && official(id)
  image.src = pathTo(known ? facPortraitOf(known) : bySum(PORTRAIT_FALLBACK_POOL, id))
}
