import type { StreetEvent } from '../../form'
import { answered, known } from '../../when'
import { ALL } from '../../zones'

// 妇人与孩子

export const WOMEN: readonly StreetEvent[] = [
  // Children sing an ill-omened rhyme about pay and the city gates · buy them sweets for a luckier rhyme · ask who taught them
  {
    id: 'pk2_cg_10',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // The landlady asks help against an official who drinks unpaid and paws her · learn his office and take her side · advise her to keep a ledger of his visits
  {
    id: 'pk2_jg_26',
    zone: ['jiuguan'],
    w: 6,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { people: 1, intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A widow pawns her late husband's silver bracelets · buy them back for her · ask why the clerk paid more than asked
  {
    id: 'pk2_ll_13',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A mending woman patches coats for a single copper · have something mended and pay extra · ask her daily earnings
  {
    id: 'pk2_tq_13',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A refugee mother and daughter sing for coins · tip and ask their trouble · hear the song out
  {
    id: 'pk2_tq_16',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Refugees at the barbican are held until each pays an inspection fee · pay the fee for the whole party · ask the soldier who set the fee · go in by another gateway
  {
    id: 'pk2_zy_01',
    zone: ['zhengyang'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Pilgrims pass; an old woman prays for her soldier son on the frontier · add to her incense money · ask which unit her son serves in
  {
    id: 'pk2_zy_14',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // The refugee mother from the gate thanks her benefactor: husband employed, child well · raise her up and ask after the child · press money on her to buy the child meat
  {
    id: 'pk2_zy_23',
    zone: ['zhengyang'],
    w: 7,
    when: answered('pk2_zy_01', 1),
    text: '',
    choices: [
      { t: '', fx: { ry: 2, know: 2 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A madam pleads for two taels to doctor a sick orphan she took in · pay the two taels · ask why she took the girl in
  {
    id: 'pk2_bd_03',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A maid short of money for rouge is mocked by the shop boy · pay for her rouge · ask the boy why he is so harsh
  {
    id: 'pk2_bd_06',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An errand boy who broke a teacup fears losing three months' wages · pay for the cup · coach him in pleading with the madam
  {
    id: 'pk2_bd_15',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
    ],
  },
  // 瓦罐 · 母亲听不出女儿学来的口音 · 女儿认得罐子碰门的声音
  {
    id: 'pk2_bd_18',
    zone: ['badahu'],
    w: 7,
    text: '胡同口站着个乡下妇人，怀里抱一只瓦罐，罐口拿布扎着。她不往里走，也不挡路，有人出来，便往墙上贴一贴。\n「我闺女在里头烧水，叫小满。」她说，「管事的讲，这会儿不便。我晌午来的。」',
    choices: [
      { t: '领她进去', fx: { ry: 2, know: 1 }, say: '小满正往壶里添水，没有回头，问客人要几壶。妇人听那口音，当是走错了门，往后退了一步，罐子碰着门框，闷闷地响了一声。小满的手停住了。她认得那只罐子。' },
      { t: '给她回乡的路费', hint: '些许碎银', fx: { ry: 1 }, say: '她把钱分作两份，一份塞进鞋里，一份连同瓦罐，托门上的婆子送进去。「别说我等了。」走出几步，她又回来，把罐口的布解开，重新扎了一道。' },
    ],
  },
  // A singer he knows asks help bringing her little sister from the country · bring the sister · counsel caution, the quarter being no place for a girl
  {
    id: 'pk2_bd_20',
    zone: ['badahu'],
    w: 7,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      {
        t: '',
        price: 2,
        poor: '接人进京，路费连安顿，你袖里凑不齐。',
        fx: { ry: 2, know: 2 },
        meets: ['qingguan', '清倌人'],
        back: ['qingguan:sister', 6],
        say: '',
      },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // a child stumbles through the Three-Character Classic; his mother scolds · prompts the next line · asks the mother not to fret
  {
    id: 'pk2_ty_04',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // an old matchmaker oversells a match to both families · listens to her patter · exposes her exaggerations
  {
    id: 'pk2_ty_11',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      {
        t: '',
        luck: [
          { p: 5, fx: { people: 1 }, say: '' },
          { p: 5, say: '' },
        ],
      },
    ],
  },
  // a lost child cries for his mother · takes him to find her · hands him to a patrol
  {
    id: 'pk2_ty_15',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 2, qi: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
]
