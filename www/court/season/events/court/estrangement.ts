import { stampNow } from '../../../../core/calendar'
import { chance } from '../../../../core/random'
import { provHeld } from '../../../../core/reign/lands'
import { courtCity, guards, inSouth, southernScenario } from '../../../../core/reign/south'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { inTurn } from '../../../../core/wordings'
import { hasEmpress } from '../../../../family/person'
import { lives } from '../tables/present'

// One of the groups that carry the throne has all but turned away.

const CRISES = [
  ['eunuch', 22, 0.55],
  ['wenguan', 22, 0.55],
  ['people', 24, 0.65],
  ['gentry', 24, 0.65],
  ['xungui', 24, 0.65],
] as const

export function tryFavorCrisis(): boolean {
  if (stampNow() - (S.flags.favorCrisisAt ?? 0) <= 2) return false
  const crisis = CRISES.find(([group, threshold, odds]) => S[group] < threshold && chance(odds))
  if (!crisis) return false
  S.flags.favorCrisisAt = stampNow()
  return raise(`crisis-${crisis[0]}`)
}

const eunuch = (): Scene => ({
  tag: '内廷危机',
  title: '宦官离心 · 掖廷不稳',
  body: `宦官之心仅存${S.eunuch}。${inTurn(['昨夜送来的本章，火漆完好，里头的夹片却换了次序。东厂缇骑三个月没见赏钱，巡夜都改走有酒铺的街。\n提督太监求发二十万，说饿着的耳朵听不远。老宫人在旁添灯，低声道：喂熟了的耳朵，可就只听银子响了。', '值夜的内侍少了一半，余下的轮着咳嗽。要一盏茶，等来三个人，互相推着谁先进门。\n提督太监说差事苦，赏钱薄，外头招人的府第又多。他没有说是哪几座，只请陛下把寝殿的锁换一换。', '东厂上月密报一百一十件，一百件说的是天气。余下十件，茶馆里前一日已经讲过。\n掌刑千户跪着回话：弟兄们的鞋跑破了，没有人补。脚步一响，人家便不说话了。', '昨夜宫门落锁，迟了半个时辰。管钥匙的说锁锈住了，那把锁是上月新换的。\n随堂太监垂着手回话：外头说要裁，里头说要查，底下人都先把包袱收拾好了。'], 'eunuch')}`,
  answers: [
    {
      t: '颁赏缇骑内臣（出太仓）',
      hint: '国库−20，宦官+10，厂卫+3——为国家立功者，赏自公帑',
      why: S.treasury < 20 && '国库不足二十万。',
      change: { treasury: -20, eunuch: 10, intel: 3 },
      said: inTurn([
        '诏以太仓公帑赏赉缇骑有功诸人——为国伤者，赏自公门，廷臣无词。',
        '二十万两当日发完。入夜，巡更的脚步又响起来，一队接一队。',
        '赏银照名册发。名册比上月厚了一寸，说是告病的都好了。',
      ]),
    },
    { t: '廷杖首鼠两端者', hint: '宦官−5，皇威+3，后宫−4', change: { eunuch: -5, authority: 3, harem: -4 }, said: '杖下出规矩，也出怨气。' },
    {
      t: `命${lives('hz_zhou') ? '周后' : '皇后'}出面抚慰六宫`,
      hint: '后宫+6，精力−5',
      why: !hasEmpress() && '中宫已虚，六宫无人可托。',
      change: { harem: 6, energy: -5 },
      said: '中宫出面，宫中稍定。',
    },
  ],
})

const wenguan = (): Scene => ({
  tag: '朝堂危机',
  title: '文官离心 · 部院梗阻',
  body: `文官之心仅存${S.wenguan}。${inTurn(['六部今日告病的堂官有七员。太医逐家诊脉，脉象平稳，药罐里煎的都是陈皮。公文照收，只是盖印的手，一齐酸了。\n有人请下诏罪己，先给众人一个台阶；有人请黜首倡者，说这病最怕见吏部的人。', '今日奏事的都只念题目，念完退回班里，谁也不看谁。给事中递上一本，封皮齐整，里头是白纸。\n问他是不是忘了写。他说写过的那几本，都还在陛下的匣子里。', '吏部收到辞呈四十一份，理由都是老母有病。太医院说，近来并无时疫。\n司官把辞呈理齐，自己的那份压在最底下，问先批哪一份。'], 'wenguan')}`,
  answers: [
    {
      t: '下诏罪己，求直言',
      hint: '文官+10，皇威−2，精力−6',
      change: { wenguan: 10, authority: -2, energy: -6 },
      said: '罪己诏下，清议稍解。',
    },
    {
      t: '黜陟首倡称病者',
      hint: '文官−4，皇威+4',
      why: S.wenguan < 8 && '文官已见底（须≥8），再黜无益。',
      change: { wenguan: -4, authority: 4 },
      said: '立威于一时，裂痕仍在。',
    },
    { t: '召见六部尚书慰勉', hint: '精力−8，文官+6', change: { energy: -8, wenguan: 6 }, said: '温言换得部院复工。' },
  ],
})

const people = (): Scene => ({
  tag: '民心危机',
  title: `饥民环阙 · ${courtCity()}汹汹`,
  body: `民心仅存${S.people}。${inTurn(['四乡饥民涌到城下，门军收走了他们的扁担，没有收碗。空碗敲起来，宫里也听得见。\n户部算过：内帑十五万两，可支四门粥厂两月。五城兵马说，驱散只要半日。问他驱到哪里去，他想了想，说：驱到听不见的地方。', '米铺只开半扇门，掌柜隔着门板收钱，米从门槛底下推出来。昨日有人伸进手去，没有拿米，先拿走了秤。\n户部请发银施粥，兵马司请带棍子去。两边都问同一句：明日还开不开城门？', '城隍庙前贴出一张告示，没有印，约人同去开仓。衙役揭了七回。揭第八回的时候，他站在那里，把它念完了。\n粥厂要银，驱散不要银。管银子的和管棍子的，来时坐的是一辆车，路上叫人拦了两回。'], 'people')}`,
  answers: [
    {
      t: '发内帑急赈，设厂施粥',
      hint: `内帑−15，民心+8${southernScenario() ? '' : '、陕乱略缓'}——体己养民，胜造浮屠`,
      change: { neichu: -15, people: 8, shaanxi: -0.5 },
      said: '内帑发粟，四门设厂施粥——饥民欢声动天地。',
    },
    {
      t: '下罪己诏，蠲免历年旧欠',
      hint: '皇威−3，民心+6、士绅+2——帝王低头，万民感泣',
      change: { authority: -3, people: 6, gentry: 2 },
      said: '罪己之诏一下，四海知陛下宵衣之心。',
    },
    {
      t: '饬五城兵马弹压驱散',
      hint: '军心−2，民心−3、皇威+2——驱得开人，驱不散怨',
      change: { army: -2, people: -3, authority: 2 },
      said: '甲士执梃驱民出城——暂时清净，怨气入了骨髓。',
    },
  ],
})

/** Without it the taxes are refused wherever the court still has some. */
const south = (): string => (provHeld('南直隶') ? '江南' : '诸府')
const toCourt = (): string => (inSouth() ? '到行在' : '入京')
const gentry = (): Scene => ({
  tag: '缙绅危机',
  title: `${south()}抗税 · 钱粮不至`,
  body: `士绅之心仅存${S.gentry}。${inTurn(['苏松三县的赋册一夜烧尽。火从县衙册房起，隔壁酒库一坛未损。知县要照旧数征收，乡绅们很客气，请他把旧数拿出来。\n缓征旧欠，太仓少十万两。拿人也容易，带头的几家门口都挂着匾，匾上落款，是京里几位大人的名字。', '各县报来的灾，一县比一县整齐：每亩都恰好歉收六成。勘灾官走进仓里，谷子齐腰，田主请他先看公呈。\n缓征旧欠，太仓少十万两。不缓，明年的公呈上，怕是连田也没有了。', '府学修了新墙，墙上刻着捐银的姓名，一百四十家。同是这一百四十家，今年都报无力完粮。\n知府上门去讲道理，讲完，主人留饭。席上那条鱼，是从官塘里打的。', '粮差下乡，家家开门，端茶让座，说的都是同一句：粮早交给前一拨差人了。前一拨是谁派的，没有人认得。\n县里去查，那拨人开的收票，盖的是真印。印锁在县丞的抽屉里，抽屉没有锁。'], 'gentry').replace('苏松三县', `${south()}三县`)}`,
  answers: [
    {
      t: '诏缓征旧欠，以苏民力',
      hint: '国库−10，士绅+10——退一步，方能进两步',
      change: { treasury: -10, gentry: 10 },
      said: inTurn([
        '缓征之诏既下，缙绅焚香读诏——新粮渐输。',
        '缓征的告示贴出去，乡绅们先看缓到哪一日。新粮里零碎的几笔，当日便有人来缴。',
        '旧欠缓了。县里翻出旧册来记，有几页烧过一角，正是最大的几户。',
      ]),
    },
    {
      t: `召乡绅领袖${toCourt()}面谕`,
      hint: '精力−5，士绅+6、文官+2——天颜既温，清议自解',
      change: { energy: -5, gentry: 6, wenguan: 2 },
      said: `召${provHeld('南直隶') ? '东南' : '诸府'}乡绅${toCourt()}，温谕良久——归而传颂，抗税稍缓。`,
    },
    {
      t: '厂卫拿问为首者',
      hint: '厂卫−4，士绅−4、皇威+2——刑威之下，怨毒愈深',
      change: { intel: -4, gentry: -4, authority: 2 },
      said: `缇骑${inSouth() ? '四出' : '南下'}，逮为首诸绅下狱——${south()}为之侧目。`,
    },
  ],
})

const xungui = (): Scene => ({
  tag: '五军府危机',
  title: `${guards()}夜噪 · 勋臣离心`,
  body: `勋贵之心仅存${S.xungui}。${inTurn([`${guards()}三更喧噪，喊的是欠赏。喊得最响的几个是侯府家丁，名字却不在营册上。\n五军府请发十万两摆酒犒营，说喝过了便是自家人。兵部请查倡乱者，才查到第三个，满府勋臣都来替他求情：此人一个，领着六家的饷。`, '校场点兵，点到侯府的名字，答应的是个孩子，说他父亲回府当差去了，点完便回来。\n五军府请发十万两，说银子到手，人自然到营。兵部请先数一数营里的灶：三千人的营，今早冒烟的有二百口。', '昨夜守宫门的换了两班，口令对不上，在门里门外对骂到天亮。两边都是勋臣的亲兵，都说对方才是外人。\n五军府说，弟兄们欠了半年的赏，火气大。没有动刀。刀，前月已经当了。'], 'xungui')}`,
  answers: [
    {
      t: `赐宴五军府，犒赏${guards()}`,
      hint: '国库−10，勋贵+10——杯酒释嫌，君臣如初',
      change: { treasury: -10, xungui: 10 },
      said: `车驾幸五军府，赐宴叙旧——勋臣人人感奋，${guards()}夜噪顿息。`,
    },
    {
      t: `发内帑犒${guards()}士卒`,
      hint: '内帑−10，勋贵+6、军心+2——恩出自上，兵知有君',
      change: { neichu: -10, xungui: 6, army: 2 },
      said: `内帑犒军，士卒呼万岁——${guards()}稍定。`,
    },
    {
      t: '严查倡乱者，明正军法',
      hint: '皇威+3，勋贵−5——杀以立威，亦结怨于勋戚',
      change: { authority: 3, xungui: -5 },
      said: '倡乱者枭示辕门——军中肃然，勋戚衔之。',
    },
  ],
})

scenes({ 'crisis-eunuch': eunuch, 'crisis-wenguan': wenguan, 'crisis-people': people, 'crisis-gentry': gentry, 'crisis-xungui': xungui })

declare module '../../../../core/state' {
  interface Flags {
    favorCrisisAt: number
  }
}
