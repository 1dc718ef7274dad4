import { marked } from '../../../../core/marks'
import { type GameState, gain, loss, S } from '../../../../core/state'
import { isGoverned } from '../../../../realm/foreign/names'
import type { DominionRecord } from '../../../../realm/provinces/province'
import type { MemorialRow } from '../../row'
import { newLand } from '../new-lands'

// Tribes, foreign ships and lands that have lately become ours.

const RESTLESS = 55
const restless = (): DominionRecord[] => Object.values(S.dominions).filter((land) => land.unrest > RESTLESS)
/** Foreign ships may land, and bring silver. */
const silverShips = ({ seaOpen, flags }: GameState): boolean => seaOpen >= 2 && !flags.pres?.baiyin
const newLands = (): number => Object.keys(S.dominions).length
/** Who has a king still sends envoys. */
const vassals = (): string[] => Object.keys(S.dominions).filter((land) => !isGoverned(land))

export const FURTHER_NEIGHBOURS: readonly MemorialRow[] = [
  {
    id: 'mobeiAfter',
    from: '兵部·宣大总督',
    title: '口外诸部抚赏疏',
    place: '宣府',
    if: () => marked('chahar', 'liaoRetaken'),
    text: '口外诸部新附，今岁来市，不卖马，却要赎马：去年贱卖的，如今草好了，想牵回去。厚其市赏，需二十万两；遣使宣谕亦可。司农言既已归附，不如闭市省费，岁得五万。臣往看交割，有一匹不必赎：它上月自己走回草原，走了八百里，旧主人又牵着来还，说不合规矩。',
    choices: [
      { t: '厚其市赏，听其赎马', effect: { treasury: -20, fanbu: 6, foreign: 2 }, hint: '二十万两，那匹马不必再走一趟' },
      { t: '遣使赍敕，宣谕诸部', effect: { energy: -3, fanbu: 3 }, hint: '陛下斟酌几句好话，草原上传得远' },
      { t: '闭市省费，各安其地', effect: { treasury: 5, fanbu: -6 }, hint: '省五万两，马还会自己走回去' },
    ],
  },
  {
    id: 'chama',
    from: '户部·茶马司',
    title: '请复茶马互易疏',
    place: '陕西',
    if: (s) => s.year >= 1631,
    text: '洪武年间，茶马以金牌为信，剖为两半，番族与茶司各执其一，合符则易。近有番人负半面金牌来，请复旧市，岁可得税十万两。臣司开柜寻另半面，只见旧账一行：某年，熔。同僚言信符既失，旧约自废，省得多事。番人问找着没有。他那一半，传了九代，边角都磨圆了。',
    choices: [
      { t: '重铸信符，复开茶市', effect: { treasury: 10, fanbu: 2, army: 1 }, ends: 1, hint: '照他那一半铸；十万两税银随后' },
      { t: '信符已失，且缓开市', effect: { energy: 1 }, hint: '他说不急，可以再传一代' },
    ],
  },
  {
    id: 'haijiao',
    from: '市舶提举司',
    title: '增给船引疏',
    if: silverShips,
    text: '商船出海，一船一引。臣司上月接三港呈报，同日各验过「顺风」号一艘，引文相同，连船头撞痕都在左边第三块板。引不足用，商人便照着画。增给二百道，岁入二十万两；或谓引多则奸宄易混，宜停发严搜。臣司拘三船主来问，谁的撞痕是真的。三人都说，是照他画的。',
    choices: [
      { t: '增引二百，各船自撞', effect: { treasury: 20, foreign: 2, intel: -2 }, hint: '二十万两进港；船多了，看不过来' },
      { t: '停发新引，严搜夹带', effect: { intel: 2, treasury: -8 }, hint: '八万两养查船的人，耳目倒灵了' },
      { t: '引数照旧，不增不减', effect: { energy: 1 }, hint: '「顺风」号还会再多几艘' },
    ],
  },
  {
    id: 'fanbo',
    from: '市舶提举司·福建布政使',
    title: '番舶泊市章程疏',
    if: silverShips,
    text: '番舶日多，无定所，无定规。请划地设市，明立章程，岁入二十五万两；或官督商民与之合股，得十五万；礼科则请受其贡物而却其船。昨番商进鹦鹉一只，云在本港养了三年，已通天朝言语。臣等揭笼相试，它侧头看了看臣的官服，说：再加二两。',
    choices: [
      { t: '划地设市，明立章程', effect: { treasury: 25, foreign: 2 }, ends: 1, hint: '价钱写上木牌，鹦鹉要另学一句' },
      { t: '受其贡物，却其来船', effect: { foreign: -2, wenguan: 2 }, hint: '礼科称善，鹦鹉留在宫里' },
      { t: '官督合股，共分其利', effect: { treasury: 15, foreign: 3, wenguan: -2 }, hint: '官也入了股，清议要开口' },
    ],
  },
  {
    id: 'wokou',
    from: '浙江巡抚·海道副使',
    title: '沿海通倭疏',
    if: (s) => s.year >= 1630 && !newLand('日本'),
    text: '沿海大户夜悬灯笼：两红一白，海上便知货已备齐；三盏皆红，便知官军在岸。诛其通倭之家，可抄银八万两；或就近设关，许倭船报税互市，岁得十二万；或暂不惊动，暗记其灯。臣等登高远望，一岸灯火，数到海道衙门后园，也是两红一白。',
    choices: [
      { t: '按灯拿人，诛其为首', effect: { treasury: 8, gentry: -4, army: 1 }, hint: '八万两入官，乡绅家夜里都黑着' },
      { t: '不动声色，暗记其灯', effect: { intel: -2 }, hint: '派人守夜，先从后园记起' },
      { t: '就近设关，征倭船税', effect: { treasury: 12, foreign: 1, wenguan: -2 }, ends: 1, hint: '灯笼挂到税关门口，清议不悦' },
    ],
  },
  {
    id: 'neifu',
    from: '鸿胪寺·行人司',
    title: '远人请内附疏',
    if: (s) => s.foreign >= 62 && newLands() >= 1 && !marked('neifuDone'),
    text: '有远邦酋长亲来，捧土一瓮、户册一本，愿举地内附。设宣抚司治之，需银十万两；或仍其旧俗，但修朝贡；或厚赐遣归，免我戍守之劳。臣等掌册四十年，各处户册皆曰「万民乐从」。翻其册，写着三千二百户，末行自注：内有两户不愿，劝过，仍不愿。',
    choices: [
      { t: '受其土，设司抚治', effect: { treasury: -10, authority: 4, foreign: 5 }, flag: 'neifuDone', hint: '远人归心；那两户，不必再劝' },
      { t: '许列藩属，岁修朝贡', effect: { foreign: 3 }, flag: 'neifuDone', hint: '土留在瓮里，人年年来' },
      { t: '厚赐遣归，不受其地', effect: { treasury: -5, foreign: -2 }, flag: 'neifuDone', hint: '五万两送客，他把瓮抱了回去' },
    ],
  },
  {
    id: 'domUnrest',
    from: '新附之地 · 急递',
    title: '新附民变疏',
    if: () => restless().length > 0,
    text: '新附之地聚众数千，围了官署。非为钱粮，乃因新任知事将集日由逢五改作逢六。彼处祖辈逢五赶集，婚丧皆按此算，改一日，全乱了。请兵弹压；或免其三年轻役，费十二万两，徐徐安之。将吏谓朝令不可因民而改。臣问知事何以要改，他说逢五那天，外头太吵。',
    choices: [
      {
        t: '遣兵弹压，集日不改',
        effect: { army: -2 },
        hint: '动乱之地动乱-25、民心-8；集上只剩兵',
        fn() {
          for (const land of restless()) {
            loss(land, 'unrest', 25, 20)
            loss(land, 'morale', 8, 10)
          }
        },
      },
      {
        t: '轻徭三年，集日还五',
        effect: { treasury: -12 },
        hint: '动乱之地动乱-12、民心+5；知事换间屋子睡',
        fn() {
          for (const land of restless()) {
            loss(land, 'unrest', 12, 20)
            gain(land, 'morale', 5, 90)
          }
        },
      },
    ],
  },
  {
    id: 'domTribute',
    from: '鸿胪寺',
    title: '诸藩朝觐疏',
    if: () => vassals().length >= 2,
    text: '两处藩使同时入京，会同馆只有一口大锅。一国忌牛，一国忌豕，排日轮炊，仍起争执，馆夫劝架，脸上着了一勺。请发五万两，分馆优待，并减其贡；或照旧例，贡物折银，尚余三万。光禄寺言锅够大，是人心小。近日馆中忽然安静，臣等往看：两国正合着写一份状子，告锅。',
    choices: [
      { t: '分馆优待，减其岁贡', effect: { treasury: -5, foreign: 3 }, ends: 1, hint: '添一口锅，状子撤回' },
      { t: '贡例照旧，馆餐从简', effect: { treasury: 3, foreign: -1 }, hint: '多三万两，状子上又添了光禄寺' },
    ],
  },
]
