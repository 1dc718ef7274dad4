// Men whom the opening roster names and history remembers less: each has a face of his own, called like his record.
//   build skin beard age mood dress
import { dress } from '../wardrobe.mjs'

/**
 * Rank keys are written as numbers but stored as strings, so the "3" cut out of a line of text
 * finds dress.minister(3) without conversion. A censor is rank 4 with 'xiezhi' as second argument,
 * so he needs a key of his own beside plain 4.
 */
const CIVIL = { ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((rank) => [rank, dress.minister(rank)])), censor: dress.minister(4, 'xiezhi') }
/**
 * These names must not collide with those in CIVIL, since both are spread into one wardrobe for
 * the first list and the later spread would win.
 */
const HOME = { slate: dress.retired(), wine: dress.retired('#5a3440'), moss: dress.retired('#4a5a44'), brown: dress.retired('#5c4632'), night: dress.retired('#2c3a50'), poet: dress.poet('#5f7a6a') }
/**
 * Where a hat is given here, it stands after the spread, so it replaces whatever hat the dress
 * brings. Put before the spread, it could be lost: iron is the same general's dress as plum, but
 * with a helmet.
 */
const ARMS = {
  red: dress.general('#7a2720', '#35607a'),
  blue: dress.general('#35607a', '#b8862e'),
  plum: dress.general('#4a3f55', '#d8cba8'),
  earth: dress.general('#5a4630', '#35607a'),
  navy: dress.general('#27405a', '#98291f'),
  moss: dress.general('#3b5d4b', '#d8cba8'),
  gilt: dress.marshal('#5d2744', '#27405a'),
  coat: dress.officer(),
  slate: dress.officer('#3f4a5c', '#98291f'),
  hide: dress.officer('#6a4a2c'),
  olive: dress.officer('#4f5a4a', '#2f3a44'),
  court: dress.commander(3),
  iron: { ...dress.general('#4a3f55', '#d8cba8'), hat: { kind: 'helmet', iron: '#3a3638', lining: '#4a3f55', long: 0.35 } },
  felt: dress.rebelLord('#7a2720'),
  hills: { ...dress.officer('#4f5a4a'), hat: { kind: 'turban', colour: '#5a4632' } },
  sea: dress.seaLord(),
  green: dress.seaLord('#3b5d4b'),
  tribe: { ...dress.rebelLord('#5a2f2a'), hat: { kind: 'turban', colour: '#23262b' } },
  stone: { ...dress.rebelLord('#3f5a4a'), hat: { kind: 'turban', colour: '#7a2f26' } },
}
/**
 * Colour words mean something only inside their own wardrobe: moss is a servant's dress here, a
 * general's in ARMS and a retired man's in HOME. The dress does not settle the beard; the row does
 * that.
 */
const PALACE = {
  wine: dress.eunuch('#5d2744'),
  blue: dress.eunuch('#35506a'),
  green: dress.eunuch('#3b5d4b'),
  dusk: dress.eunuch('#4a3f55'),
  python: dress.grandEunuch(),
  night: dress.grandEunuch('#27405a'),
  grey: dress.servant(),
  moss: dress.servant('#5a6a50'),
  rust: dress.servant('#7a4a34'),
  sand: dress.servant('#8a7a5c'),
}
/**
 * Each dress is made once and shared: the three men in robe spread the same duke's dress, so a
 * change to a nested part such as its robe or hat would show on all of them.
 */
const PEERS = { red: dress.noble(), wine: dress.noble('#5d2744'), brick: dress.noble('#7a2720'), robe: dress.duke(), dark: dress.duke('#5d2744'), blue: dress.duke('#2c4867'), guard: dress.guard('#7a2720') }

/**
 * Filled by the four calls of enter below and exported at the end. An id used twice silently
 * replaces the earlier man, which is why the second Liu is liuXZ2.
 */
const rows = {}
/** @param {Record<string, object>} wardrobe @param {string} men */
function enter(wardrobe, men) {
  // The outer trim drops the line breaks at both ends of the template. A blank line between two
  // men would still be entered, under an empty id, so keep the lists unbroken.
  for (const line of men.trim().split('\n')) {
    // Columns are parted by exactly one space; a second space makes an empty field and shifts all
    // that follows. Id and name come before the columns named at the top, and whatever stands
    // after the dress is gathered as marks.
    const [id, name, build, skin, beard, age, mood, wears, ...marks] = line.trim().split(' ')
    // The word eunuch in the beard column is no beard: it becomes beardless: true and leaves beard
    // out. The word none is different and is passed on as a beard value.
    const grown = beard === 'eunuch' ? { beardless: true } : { beard }
    // The words left over are joined into a single mark, so "scar cheek" gives ['scar cheek'], not
    // two marks; without any, the key is absent. The id names both the row and its one picture. A
    // dress word missing from the wardrobe spreads as nothing and raises no error, leaving the
    // picture without clothes.
    rows[id] = { name, build, skin, ...grown, ...(marks.length ? { marks: [marks.join(' ')] } : {}), pictures: { [id]: { age: Number(age), mood, ...wardrobe[wears] } } }
  }
}

// Digits pick a minister's rank and words pick dress worn at home. "fangKZ ... 42 calm moss" thus
// gets dress.retired('#4a5a44'), while censor gives the rank 4 dress with the 'xiezhi'.
enter(
  { ...CIVIL, ...HOME },
  `
  xiongWencan 熊文灿 stout fair droop 52 sly 3
  hetj 何腾蛟 lean tan locks 40 grave 5
  duyx 堵胤锡 gaunt sallow goat 36 keen 6
  chenZZ 陈子壮 noble fair locks 38 proud 3
  chenQY 陈奇瑜 sharp light trim 42 proud 3
  weiZD 魏藻德 small fair none 30 sly 6
  liJT 李建泰 round ruddy five 42 proud 4
  lianGS 练国事 square tan full 45 weary 3
  zhengCJ 郑崇俭 craggy tan spade 44 stern 4
  fangKZ 方孔炤 dome pale wisps 42 calm moss
  gaoMH 高名衡 long plain lip 34 gentle 7
  zuoMD 左懋第 heart pale trim 32 grave 7
  yuanJX 袁继咸 hawk light locks 38 stern 4
  luZF 路振飞 owl tan five 40 calm 4
  zhangSY 张慎言 long ruddy sage 54 grave 2
  gaoHT 高弘图 broad pale full 48 stern slate
  jiangYG 姜曰广 square light fork 46 keen 3
  xuSQ 徐石麒 lean ruddy spade 44 stern 3
  wangJY 王家彦 pear sallow goat 40 worried 4
  wenZM 文震孟 gaunt fair sage 54 gentle 3
  qianSS 钱士升 soft light wisps 46 worried 2
  wangD 王铎 prow ruddy full 44 dreamy 2
  liuHX 刘鸿训 stout tan fork 45 keen 1
  kongZY 孔贞运 dome tan sage 48 calm 2
  shiFL 施凤来 pear fair locks 52 worried brown
  zhangRT 张瑞图 small sallow sage 60 sly night
  guBQ 顾秉谦 stout pale sage 66 weary wine
  fengQ 冯铨 noble fair none 33 sly night
  huangLJ 黄立极 square sallow droop 55 bitter slate
  laiZD 来宗道 soft ruddy goat 56 amused brown
  wangXG 王锡衮 flat tan trim 42 grave 3
  chenSQ 陈士奇 owl pale tuft 40 dreamy 4
  yuYG 余应桂 hawk dark goat 44 stern censor
  yangWC 杨文骢 long fair locks 38 amused poet
  niWH 倪文焕 sharp sallow horns 40 bitter censor
  wuCF 吴淳夫 bull ruddy round 53 sly 2
`,
)
// The only list whose lines carry marks after the dress: "hawk tan stubble 26 keen red scar cheek"
// reads red as the dress and the last two words as one scar.
enter(
  ARMS,
  `
  zhouyj 周遇吉 craggy brown wild 36 grave blue
  zhaosj 赵率教 lean tan fork 58 stern navy
  caobj 曹变蛟 hawk tan stubble 26 keen red scar cheek
  huangdg 黄得功 bull red wild 40 fierce earth
  liuZQ 刘泽清 heart pale lip 32 sly coat
  gaoJ 高杰 hawk tan horns 34 proud felt scar cheek
  zhangL 张令 gaunt brown sage 62 keen moss
  zhangKD 张可大 noble light five 49 calm court
  zhangY 张勇 square ruddy trim 28 calm slate
  liGY 李国英 long tan steppe 43 sly olive
  houLZ 侯良柱 bull plain brush 48 stern iron
  zengY 曾英 noble tan trim 36 amused gilt
  zhengZB 郑芝豹 broad brown horns 34 bitter sea
  zhengL 郑联 round brown stubble 30 merry green
  shiL 施琅 flat tan lip 26 proud navy
  huangW 黄梧 sharp dark wisps 26 sly hide
  huangBQ 黄斌卿 pear sallow goat 56 worried plum
  chenJS 陈继盛 plain tan full 51 worried earth
  liuXZ 刘兴祚 flat red fork 54 grave blue scar brow
  liuXZ2 刘兴治 craggy red brush 40 fierce olive
  shaDZ 沙定洲 broad dark locks 42 sly tribe
  longZT 龙在田 prow brown horns 36 keen stone
  wangGE 王光恩 craggy dark round 46 weary hills scar temple
`,
)
// Every line here has eunuch in the beard column, so each of these men comes out beardless,
// whether he wears a eunuch's or a servant's dress.
enter(
  PALACE,
  `
  fangZH 方正化 square tan eunuch 48 grave python
  wangZX 王之心 stout fair eunuch 51 sly wine
  luJD 卢九德 prow sallow eunuch 41 keen night
  zhangYX 张彝宪 hawk pale eunuch 40 proud dusk
  gaoSM 高时明 dome pale eunuch 58 dreamy sand
  liGC 李国臣 small plain eunuch 42 weary grey
  liFX 李凤翔 long ruddy eunuch 45 calm blue
  maYC 马云程 pear light eunuch 39 gentle green
  wangHM 王化民 round sallow eunuch 42 merry rust
  qiBZ 齐本正 lean tan eunuch 38 worried moss
`,
)
// The word guard is a dress of this wardrobe alone, so a line moved to another list must have its
// last column chosen anew.
enter(
  PEERS,
  `
  weiLQ 魏良卿 broad tan stubble 36 worried robe
  xuXC 许显纯 gaunt sallow horns 50 sly guard
  zhangSZ 张世泽 square ruddy none 28 calm red
  xuYZ 徐允祯 soft light lip 26 proud dark
  xuHJ 徐弘基 noble ruddy full 43 grave brick
  chenGY 陈光裕 pear tan round 40 weary blue
  wuWY 吴惟英 flat ruddy fork 48 stern wine
  guoPM 郭培民 stout light spade 46 amused robe
  guZJ 顾肇迹 owl pale wisps 30 dreamy red
  liangSX 梁世勋 craggy sallow droop 42 bitter dark
  sunWF 孙维藩 prow tan trim 43 calm blue
  liHJ 李弘济 broad sallow goat 31 gentle blue
  jiaoMX 焦梦熊 bull tan brush 34 keen wine
  liKX 李开先 plain pale none 26 worried robe
  zhangGR 张拱日 hawk ruddy goat 43 proud red
  feiSJ 费尚楫 round sallow five 45 merry dark
`,
)
/**
 * The calls above run while the module loads, so whoever imports the rows gets them complete.
 */
export default rows
