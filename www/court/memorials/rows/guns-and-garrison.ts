import type { MemorialRow } from '../row'

// Cannon from the West, and the men who guard the capital.
export const GUNS_AND_GARRISON: readonly MemorialRow[] = [
  {
    id: 'hongfan',
    from: '兵部',
    title: '购佛郎机大炮议',
    place: '辽东',
    text: '徐光启请购佛郎机大炮，炮价并匠役工食，共五十万两。礼臣言以夷器御敌，胜之不武。臣部查宁远城头旧炮一位，天启间击敌有功，封为大将军，岁给祭银，今仍在任；炮手无品无饷，每次点火，须先向它行属官礼。前日敌哨近城，炮没有响。守将具文回奏：礼尚未行毕，敌已去矣。',
    choices: [
      {
        t: '发五十万，购炮免礼',
        effect: { treasury: -50, army: 8, foreign: 5, wenguan: -3, flag_hongpao: 1 },
        hint: '城头添了新将军，不必磕头；礼臣很难过',
      },
      { t: '夷器不购，仍用旧炮', effect: { army: -3, wenguan: 2 }, hint: '礼臣称善，炮手先跪下' },
    ],
  },
  {
    id: 'militia',
    from: '兵部·五军都督府',
    title: '京营实数疏',
    place: '京师(北直隶)',
    if: ({ forces }) => forces.ming.some(({ id, men }) => id === 'jingying' && men >= 2 && men < 4), // as many as the headman counts
    text: '京营册载九万人，臣等点名，应声如雷，亦是九万。乃密问城中收粪行，行头按车折算，云至多二万七千。发三十万两，给衣添粮，可重整其营；裁去虚额，厚养见兵，八万足矣；勋臣言京营国体所系，数目不宜外扬。行头领了赏钱，临去又说：大人若还想知道他们吃得怎么样，小的也说得出来。',
    choices: [
      { t: '发三十万，重整营伍', effect: { treasury: -30, army: 6 }, hint: '三十万两下锅，行头最先知道' },
      { t: '裁去虚额，厚养见兵', effect: { treasury: -8, army: 3, xungui: -3 }, ends: 1, hint: '六万个名字没了饭，勋臣瘦了一圈' },
      { t: '国体所系，照册点名', effect: { army: -2, xungui: 2, energy: 1 }, hint: '应声仍旧如雷' },
    ],
  },
  {
    id: 'artillery',
    from: '兵部·徐光启',
    title: '购西炮募炮师',
    text: '营中大炮试放二十响，声震十里，靶无一伤。臣近前细看，点火者个个闭目掩耳。问何以取准，答曰声大则敌自退。请购西炮，并募炮师二十员，共五十万两。言者恐远人入营，窥我虚实；虚实如此，臣也怕人看。炮师来信，愿教三年，头一年只教一事：睁着眼睛。',
    choices: [
      {
        t: '发五十万，购炮募师',
        effect: { treasury: -50, army: 8, foreign: 5, wenguan: -3, flag_xipao: 1 },
        hint: '五十万两买来一双双睁开的眼；言官闭目不看',
      },
      { t: '远人难信，自行操练', effect: { army: -3, wenguan: 2 }, hint: '言官安心；炮声照旧很大' },
    ],
  },
]
