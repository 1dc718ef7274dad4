import type { MemorialRow } from '../../../court/memorials/row'
import { isTaken } from '../../owners'
import { isSeat } from '../../seat'
import { moveInland } from '../deeds'
import { all, ashore, bySea, COINED, canFlee, feedsAlone, inExile, lost, onRiver, under, withSeaLord } from '../when'

// 隆武、鲁监国两朝各自的事

export const OF_LONGWU_AND_THE_REGENT: readonly MemorialRow[] = [
  // 番船入港，先拜郑家的码头 · 什一之税 · 不问
  {
    id: 'nm_hairen',
    from: '市舶司',
    title: '请定海舶抽分疏',
    place: '福建',
    if: withSeaLord,
    text: '月港番船入泊，先赴郑家码头点货，后至市舶司领单。司中二吏，每日对坐，所收者名帖而已。请仿旧制，什一抽分。郑氏或有言，然行在无他入矣。',
    choices: [
      { t: '十抽其一，公私一例', effect: { treasury: 20 }, nm: { zheng: { loyalty: -6, ambition: 4 } }, hint: '郑家要来喝茶' },
      { t: '名帖也是礼数', nm: { zheng: { loyalty: 4 } }, hint: '他高兴，船照走' },
    ],
  },
  // 关上军士说饷在郑家、令在郑家，问朝廷有什么 · 送内帑 · 令郑家发
  {
    id: 'nm_lw_xianxia',
    from: '仙霞岭守将塘报',
    title: '仙霞关缺饷告急',
    place: '福建',
    if: withSeaLord,
    text: '关上三月无饷。军士问臣：粮是郑家的，令是郑家的，朝廷给什么？臣不能答，指旗示之。旗为雨所淋，字亦不辨。请遣近臣携银亲来，或严谕郑氏发饷。',
    choices: [
      { t: '内帑八万，近臣亲送', effect: { neichu: -8, army: 4 }, nm: { zheng: { loyalty: -4, ambition: 3 } }, hint: '叫他们见见朝廷的人' },
      { t: '谕郑家即日补发', effect: { authority: 3 }, nm: { zheng: { loyalty: -5 } }, hint: '' },
      { t: '旗再送一面', effect: { army: -3 }, hint: '字会写得大些' },
    ],
  },
  // 平敌侯议乞师日本 · 名为买铳 · 罢议
  {
    id: 'nm_lw_qishi',
    from: '平敌侯府',
    title: '请遣使日本揭',
    if: all(withSeaLord, bySea),
    text: '日本习火器，与臣家有旧。臣请遣使，名曰市铳，实探其肯助兵否。来则可张声势，不来亦得铳数百。惟国书措辞，宜称贵国，勿称岛夷，彼处有识字者。',
    choices: [
      { t: '以市铳为名，去信', effect: { treasury: -5, intel: 3 }, nm: { zheng: { loyalty: 4 }, qishi: 1 }, hint: '用词斟酌了三日' },
      { t: '本朝的事，自己了', effect: { zhengtong: 3 }, nm: { zheng: { loyalty: -4 } }, hint: '郑家有些扫兴' },
    ],
  },
  // 汀州兵过三次，城里连门板也没有了 · 给米免役 · 路要当地人守
  {
    id: 'nm_lw_tingzhou',
    from: '汀州知府',
    title: '汀州乞宽疏',
    place: '福建',
    if: under('longwu'),
    text: '本郡兵过者三。初过，借米；再过，借锅；三过，借门板。今夜不闭户，非风俗之厚，无户可闭也。运粮之路经此，乞赐米十万石，免役一年。',
    choices: [
      { t: '给米，免役一年', effect: { grain: -10, people: 4 }, hint: '先让他们有门可关' },
      { t: '粮路不可一日无人', effect: { people: -2 }, hint: '' },
    ],
  },
  // 没有姓的坟 · 不要饷，只求写明是哪家的兵 · 寨主 · 札付一滥，各寨争大小
  {
    id: 'nm_lw_shaowu',
    from: '邵武推官揭帖',
    title: '邵武山寨请札揭',
    place: '福建',
    if: all(under('longwu'), () => isTaken('江西') || isTaken('浙江')),
    text: '邵武山中九寨，不肯降北，自守其隘。寨中来求札付，不要饷，但求写明是大明的兵。上月战死一人，北营以山贼埋之，坟前不许立姓。其母来问，她儿子算什么人。或言札付一滥，各寨必争大小，不如不给。',
    choices: [
      { t: '逐寨给札，姓名不遗', effect: { zhengtong: 4, intel: 3 }, ends: 1, hint: '北来的山路，有人先报' },
      { t: '名器不可滥，谕以忠义', effect: { zhengtong: -2 }, hint: '九寨仍是一般大小' },
    ],
  },
  // 皇上行军也带书三车 · 三日一讲 · 自己看
  {
    id: 'nm_lw_dushu',
    from: '讲筵官',
    title: '请开行在讲筵疏',
    if: all(under('longwu'), inExile),
    text: '驾行所至，书三车，米一车。从臣或以为言，臣独以为幸。请三日一御讲筵，假县学明伦堂为之。堂漏，雨日请移东壁，东壁所悬，正《鲁论》也。',
    choices: [
      { t: '三日一讲，雨天不辍', effect: { energy: -3, zhengtong: 3, wenguan: 3 }, ends: 1, hint: '书车赶快些' },
      { t: '朕夜里自己看', effect: { energy: 3, wenguan: -2 }, hint: '讲官们有些失落' },
    ],
  },
  // 一省养一朝 · 减 · 照征
  {
    id: 'nm_lw_fumin',
    from: '福建布政司',
    title: '闽省独供行在疏',
    place: '福建',
    if: feedsAlone,
    text: '天下之费，今出于一省。闽民常赋之外，供行宫、供诸军、供来奔之宗室。有老农问臣：别省何时来替？臣曰将至，归而惭甚。乞酌减数万。',
    choices: [
      { t: '减八万两', effect: { treasury: -8, people: 4 }, hint: '老农等得到这句话' },
      { t: '各省收复了，再来替他', effect: { treasury: 10, people: -4 }, hint: '' },
    ],
  },
  // 郑家子弟当街纵马，撞翻御史的轿子，让御史赔马 · 申饬 · 留中
  {
    id: 'nm_lw_zhengcai',
    from: '御史弹劾',
    title: '劾郑氏子弟不法疏',
    if: withSeaLord,
    text: '臣出行在西门，遇郑氏子弟纵马，臣轿覆焉。其人不顾臣，而抚其马，索臣偿药资五两。臣囊中实无，今尚欠之。请陛下申饬，以存朝廷之体。',
    choices: [
      { t: '申饬，药资不必给', effect: { authority: 4, people: 3 }, nm: { zheng: { loyalty: -3, ambition: 2 } }, hint: '郑家面上难看' },
      { t: '留中，替他还了五两', effect: { wenguan: -2 }, hint: '御史不肯收' },
    ],
  },
  // 敌近闽海，移驾赣州 · 走 · 守
  {
    id: 'nm250_boqian',
    from: '阁部 · 密揭',
    title: '请移跸赣州密揭',
    place: '福建',
    if: canFlee,
    text: '敌骑已近，海上又不可恃。赣州居上游，山多而民劲，城三面临水。若移跸，请以夜行，轻装，勿鸣钟。若不移，则请早定，诸臣家眷已在舟中矣。',
    choices: [
      { t: '今夜就走', effect: { treasury: -12, zhengtong: -2 }, hint: '钟绳先解下来', fn: moveInland },
      { t: '不走，叫家眷下船', effect: { authority: 3, zhengtong: 2 }, hint: '城里有人哭，有人点灯' },
    ],
  },
  // 闽西滩险，船夫下滩先把工钱交给岸上的人 · 疏滩 · 将就
  {
    id: 'nm250_tingzhou2',
    from: '闽西·监军',
    title: '闽西粮道滩险揭',
    place: '福建',
    text: '粮船下滩，船夫先以工钱授岸上人，嘱曰：不返，付吾母。臣立滩头一日，授钱者二十三，取回者十九。请拨八万两凿石，设绞盘二处。',
    choices: [
      { t: '凿石，设绞盘', effect: { treasury: -8, grain: 4 }, hint: '叫他们自己拿钱回家' },
      { t: '且这样走着', hint: '省下的银子，都很重' },
    ],
  },
  // 江上各营进村，百姓把门板漆成兵营的颜色 · 斩 · 罚饷
  {
    id: 'nm_nightsoil',
    from: '浙东行在',
    title: '请肃江上军纪疏',
    place: '浙江',
    needs: ['fga'],
    if: onRiver,
    text: '江上诸营，不守江而守鸡。村民闻号即匿，有以墨书其门曰「已抢」者，兵过而信之，竟得免。请斩为首者数人，以安两岸。',
    choices: [
      { t: '斩，悬之江岸', effect: { people: 6, army: 3, authority: 3 }, nm: { fang: -5 }, hint: '方军门要说护短的话' },
      { t: '罚饷一月', effect: { people: -2 }, hint: '本来也没有发' },
    ],
  },
  // 四明山寨，缺药缺札付，寨里最小的兵十三 · 给药给札 · 只给札
  {
    id: 'nm_lu_siming',
    from: '四明山义寨',
    title: '四明山乞火药札付揭',
    place: '浙江',
    if: all(under('luwang'), lost('南直隶')),
    text: '寨中二千人，皆乡里自来，无一领饷者。药已尽，今以竹筒盛石灰代之。不敢多求，求药十桶、札付二十道。札付可用旧纸，寨中识字者少，识印者多。',
    choices: [
      { t: '火药札付一并送去', effect: { treasury: -8, zhengtong: 5, intel: 4 }, hint: '夜里走山路，骡蹄包布' },
      { t: '先给札付', effect: { zhengtong: 1 }, hint: '印泥盖得厚些' },
    ],
  },
  // 行在地方小，尚书在灶间办公 · 租两个院子 · 挤着
  {
    id: 'nm_lu_shaoxing',
    from: '绍兴府',
    title: '行在公署狭隘呈',
    place: '浙江',
    if: all(ashore, () => isSeat('浙江')),
    text: '行在六部，共居一院。礼部在东厢，兵部在西厢，刑部问案于井台。昨日审盗，盗渴，尚书为之汲水。请赁邻院二所，费四万两。',
    choices: [
      { t: '赁，先给刑部', effect: { treasury: -4, zhengtong: 2 }, ends: 1, hint: '井台还给邻居' },
      { t: '挤着，不许撵走百姓', effect: { people: 2 }, hint: '邻居送来一篮笋' },
    ],
  },
  // 迎神的锣化了铸钱 · 落地一声，孩子们以为社戏开场 · 铸 · 旧钱照用
  {
    id: 'nm_lu_zhushan',
    from: '户部',
    title: '请铸监国通宝疏',
    wording: '铸钱',
    settled: COINED,
    if: under('luwang'),
    text: '市中所行，犹先朝之钱。请铸新钱，以示正朔有归。铜不足，各村愿献迎神之锣四十面。铸样数枚，试掷于阶，声甚亮，墙外群儿奔至，以为社戏将开。',
    choices: [
      { t: '铸，先发给军士', effect: { treasury: 8, zhengtong: 2 }, ends: 1, hint: '发饷那天，满营都是锣鼓点' },
      { t: '旧钱上也是本朝年号', hint: '锣还给各村，今年的戏照唱' },
    ],
  },
  // 岛上水师断粮，把船帆拆下来补衣 · 海运 · 打鱼
  {
    id: 'nm_lu_tiaozhou',
    from: '海防道',
    title: '岛上水师乞粮揭',
    place: '浙江',
    if: onRiver,
    text: '水师泊岛中，米尽。兵以帆补衣，以网捕鱼，日久，操舟者少，操网者多。昨校阅，令下，诸舟齐出，撒网而归。乞拨米十万石，由海道夜送。',
    choices: [
      { t: '夜里送米去', effect: { grain: -10, army: 3 }, hint: '帆也补发几面' },
      { t: '让他们多打些鱼', effect: { army: -2 }, hint: '渔获倒是不坏' },
    ],
  },
  // 老族愿出银，买一句不抄家不勒捐 · 收，守信 · 信不可卖
  {
    id: 'nm_lu_ningbo',
    from: '宁波府绅耆',
    title: '宁波绅耆愿输银呈',
    place: '浙江',
    if: ashore,
    text: '某等十七家，愿共输银十五万两，不求官，不求匾，但求监国手书一行：此后不勒捐，不籍没。某等藏此纸，比藏银易也。',
    choices: [
      { t: '收下，手书给他们', effect: { treasury: 15, gentry: 4 }, ends: 1, hint: '写了，便要作数' },
      { t: '守法本不要钱', effect: { wenguan: 2 }, hint: '十七家都愣住了' },
    ],
  },
  // 海塘坏了一段，咸水进田，稻苗发白 · 先修 · 等打完仗
  {
    id: 'nm_lu_haitang',
    from: '绍兴水利同知',
    title: '海塘溃口请修呈',
    wording: '海塘',
    place: '浙江',
    if: ashore,
    text: '塘溃四十丈，咸潮入田，苗尽白。塘夫言，再两汛，则三县无田。或曰俟兵事稍定。臣问潮，潮不知有兵事。请发银十万两、米八万石，即日兴工。',
    choices: [
      { t: '即日修，管三顿饭', effect: { treasury: -10, grain: -8, people: 4 }, hint: '潮水前一天合的龙' },
      { t: '打完仗再说', effect: { people: -3 }, hint: '潮一天来两回' },
    ],
  },
  // 马阮旧党躲在江上营里，改了姓，胡子也剃了 · 送走 · 公开收用
  {
    id: 'nm_lu_maruan',
    from: '江上诸将公揭',
    title: '请逐奸党公揭',
    place: '浙江',
    needs: ['fga'],
    if: onRiver,
    text: '误国旧党数人，今匿方军门营中，易姓名，去须髯，为人写家书度日。诸将皆知，见之不与语。请逐之，则军心一；或用之，彼等实知敌中虚实。',
    choices: [
      { t: '给条船，悄悄送走', effect: { authority: 2 }, nm: { fang: -4 }, hint: '方军门不大自在' },
      { t: '叫出来，问他敌情', effect: { wenguan: -3, intel: 4 }, hint: '朝上有人不肯同他站着' },
    ],
  },
  // 江上诸将请夜渡 · 今夜 · 守岸
  {
    id: 'nm_lu_jiangshang',
    from: '督师行辕',
    title: '请渡江决战疏',
    place: '浙江',
    if: onRiver,
    text: '对岸灯火日稀，或曰敌病，或曰敌诱我。诸军守江久，衣敝粮减，与其坐尽，不如一渡。今夜潮平，月落于四更，舟已备，人皆食饱。惟候一字。',
    choices: [
      { t: '渡', effect: { grain: -20, energy: -8, army: 8 }, nm: { jiangWar: 1 }, hint: '四更，没有鼓声' },
      { t: '再守一守', effect: { army: -3 }, hint: '船又拴了回去' },
    ],
  },
]
