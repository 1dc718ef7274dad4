// The women of palace and realm, and the emperor's sons. A prince is one row, at six, thirteen and eighteen.
import { dress } from '../wardrobe.mjs'

/** A jacket with its standing collar, and what she wears over it. */
const jacket = (colour, how = {}) => ({ robe: { cut: 'standing', colour, ...how } })
/** An open coat over a crossed robe, as ladies of the south wear it. */
const coat = (colour, under, pattern, how = {}) => ({ robe: { cut: 'coat', colour, under, pattern, ...how } })

/** A lady in her own hair. */
const hair = (hairdo, jewels = [], how = {}) => ({ kind: 'parted', hairdo, jewels, ...how })
/**
 * The row is spread last, so a name or build in it would override the arguments. Unlike prince,
 * this sets no skin and no marks: they are present only where the row gives them, as with skin
 * 'pale' for 王皇后. Pictures come whole from the row, with their keys written out by hand.
 */
const woman = (name, build, row) => ({ name, build, woman: true, ...row })

/** The three ages in which the game shows a son. */
const prince = (name, build, key, { colour, under10, from10 = {}, mood, at13 = {}, grown = 'calm', ...row }) => ({
  name,
  build,
  skin: 'fair',
  marks: [],
  ...row,
  pictures: {
    [`pr_${key}_you`]: { age: 6, mood, ...dress.child(colour), hat: { kind: 'tufts', style: under10 } },
    [`pr_${key}_shao`]: { age: 13, mood, ...dress.boy(colour), hat: { kind: 'tufts', ...from10 }, ...at13 },
    [`pr_${key}_cheng`]: { age: 18, mood: grown, ...dress.prince(colour) },
  },
})

/**
 * Names repeat, as 宫人 does, so only the outer key tells the women apart; there is no lady6 because
 * gen_lady_6 belongs to wanghuanghou2. A hat after a spread dress replaces the whole hat, not
 * single parts: 田贵妃 must state kind, rank, line and jewels again. For a prince the third argument
 * builds the picture keys, so otherson with 'gen' gives pr_gen_you, pr_gen_shao and pr_gen_cheng.
 * His at13 changes only the middle picture, to gentle and turned by 0.8, and skin 'light'
 * overrides the fair default at all three ages.
 */
export default {
  // the harem of 1627
  zhouhuanghou: woman('周皇后', 'oval', { face: { eyes: 0.4, browArch: 0.3, lips: 0.2 }, pictures: { hf_hz_zhou: { age: 20, turn: -0.4, ...dress.consort(3) } } }),
  tianguifei: woman('田贵妃', 'melon', {
    paint: 'rose',
    marks: ['mole lip'],
    pictures: { hf_hz_tian: { age: 20, mood: 'dreamy', turn: 0.9, ...dress.consort(2, '#2f5f5e'), hat: { kind: 'phoenix', rank: 1, line: 'peak', jewels: ['peony temple'] }, holds: { thing: 'flute' } } },
  }),
  yuanguifei: woman('袁贵妃', 'moon', { paint: 'coral', pictures: { hf_hz_yuan: { age: 20, mood: 'gentle', turn: 0.3, ...dress.consort(2, '#7d3f52') } } }),
  wanghuanghou: woman('王皇后（信邸时）', 'frail', { paint: 'rose', skin: 'pale', face: { bags: 0, browSlant: -0.3, deep: 0.2 }, pictures: { hf_hz_wang: { age: 17, mood: 'gentle', turn: -0.7, ...coat('#b8c6c2', '#efe7d8', 'plum', { clasp: '#6f8f7a' }), hat: hair('snake', ['plum temple'], { line: 'peak' }) } } }),
  shenchangzai: woman('沈常在', 'doll', { paint: 'none', pictures: { hf_hz_shen: { age: 17, mood: 'keen', turn: 0.6, ...jacket('#e4d9c2', { over: '#7f9f92', sleeveless: true, pattern: 'plum' }), hat: hair('twin', ['blossoms brow'], { ears: 'studs' }) } } }),
  lixuanshi: woman('李选侍', 'fox', { paint: 'plum', face: { length: 0.3, eyes: 0 }, pictures: { hf_lady_1: { age: 27, mood: 'proud', turn: -0.5, ...jacket('#5c6f7c', { over: '#4a2f42', pattern: 'clouds' }), hat: hair('peony', ['gems brow', 'velvet far'], { line: 'low', ears: 'coral' }) } } }),

  // who may come later
  zenghuanghou: woman('曾皇后', 'strong', { pictures: { hf_lady_2: { age: 34, mood: 'grave', turn: 0.4, ...dress.consort(1, '#8a3a26'), hat: { kind: 'phoenix', rank: 1, line: 'straight', puff: 16, ears: 'gourd' }, holds: { thing: 'memorial' } } } }),
  chenyuanyuan: woman('陈圆圆', 'fox', { paint: 'rose', face: { eyes: 0.1, eyeWidth: 0.9 }, pictures: { hf_lady_3: { age: 18, mood: 'gentle', turn: -0.9, ...jacket('#ecdcc8', { over: '#c27f7c', pattern: 'lotus' }), hat: hair('fallen', ['peony far'], { line: 'peak' }), holds: { thing: 'silkfan' } } } }),
  lively: woman('宫人', 'farm', { paint: 'coral', pictures: { hf_lady_4: { age: 19, mood: 'merry', turn: 0.7, ...jacket('#dfd2b4', { over: '#8a3f34', sleeveless: true, pattern: 'coins' }), hat: hair('loops', ['velvet aside']) } } }),
  wanghuanghou2: woman('王皇后（永历）', 'dove', { paint: 'rose', face: { eyes: 0.5, mouth: 0.2, lips: -0.2, length: -0.2, jaw: -0.3 }, pictures: { gen_lady_6: { age: 24, mood: 'grave', turn: -0.3, ...dress.consort(1, '#8f6a3a'), hat: { kind: 'phoenix', rank: 1, jewels: ['chrysanthemum temples #e6dcc8'], ears: 'gold' } } } }),
  liurushi: woman('柳如是', 'melon', {
    face: { eyes: 0.2, slant: 0.9, browSlant: 0.4, browArch: 0, corners: 0.6, cheekbones: 0, length: 0 },
    paint: 'plum',
    pictures: { hf_liurushi: { age: 24, mood: 'amused', turn: 0.8, ...coat('#e0d8c6', '#8fa6a0', 'bamboo', { clasp: '#6f8f7a' }), hat: hair('nape', ['plum far', 'jade aside'], { line: 'peak', puff: 15, lift: 14 }), holds: { thing: 'brush' } } },
  }),

  // ladies without a name
  lady1: woman('宫人', 'dove', { pictures: { gen_lady_1: { age: 23, turn: 0.5, ...jacket('#e0c9a0', { over: '#2f6a5c', pattern: 'medallions', thread: '#e0b45a', strength: 0.45 }), hat: hair('peony', ['gems brow', 'phoenix temples']) } } }),
  lady2: woman('宫人', 'steppe', { paint: 'coral', skin: 'light', pictures: { gen_lady_2: { age: 20, mood: 'proud', turn: -0.6, ...jacket('#8a3a2c', { pattern: 'key', strength: 0.3 }), hat: hair('braid', [], { band: { of: 'fur', colour: '#7a5636', stone: '' }, ears: 'coral' }) } } }),
  lady3: woman('宫人', 'fox', { paint: 'plum', face: { eyes: 0.4, slant: 0.7, jaw: 0, chin: 0 }, pictures: { gen_lady_3: { age: 22, mood: 'amused', turn: 0.35, ...coat('#2f4a6a', '#d9b9a8', 'lotus'), hat: hair('snake', ['kingfisher temple'], { ears: 'gold' }) } } }),
  lady4: woman('老宫人', 'moon', { grey: 0.6, pictures: { gen_lady_4: { age: 68, mood: 'gentle', turn: -0.5, ...dress.dowager() } } }),
  lady5: woman('宫人', 'farm', { paint: 'rose', skin: 'light', pictures: { gen_lady_5: { age: 18, mood: 'amused', turn: 0.2, ...jacket('#b9794e', { pattern: 'clouds' }), hat: hair('twin', ['velvet brow #2f86a0'], { cord: '#2f6a8a', ears: 'coral' }) } } }),
  lady7: woman('宫人', 'swan', { pictures: { gen_lady_7: { age: 21, turn: -0.8, ...jacket('#d8cdb8', { pattern: 'plum' }), hat: { kind: 'veil', colour: '#a8302a', hair: true, fur: '#d8ccb4' } } } }),
  lady8: woman('宫人', 'strong', { pictures: { gen_lady_8: { age: 22, mood: 'keen', turn: 0.6, ...coat('#5d3a6a', '#d8cfa8', 'cranes', { sleeveless: true }), hat: hair('rings', ['chrysanthemum far', 'pin temple'], { line: 'straight' }) } } }),
  lady9: woman('宫人', 'doll', { paint: 'rose', pictures: { gen_lady_9: { age: 17, mood: 'dreamy', turn: -0.5, ...jacket('#a9c0c4', { pattern: 'lotus' }), hat: hair('loops', ['butterfly aside']) } } }),
  lady10: woman('宫人', 'oval', { paint: 'coral', pictures: { gen_lady_10: { age: 25, turn: 0.9, ...jacket('#98553a', { over: '#5f6f3a', sleeveless: true, pattern: 'medallions' }), hat: { kind: 'netted', jewels: ['kingfisher temples'], line: 'low' } } } }),

  // who went their own way
  qinliangyu: woman('秦良玉', 'strong', {
    face: { brows: 1.6, browSlant: 0.3, browArch: -0.8, deep: 0.9, bags: 1, cheekbones: 0.4, flesh: -1, jaw: 1.2, chin: 1.2, bone: 1, nose: 0.6, noseWidth: 0.4, mouth: 0.9, neck: 0.8, shoulders: 0.9 },
    paint: 'none',
    skin: 'tan',
    grey: -0.1,
    look: { brow: '#2e2620' },
    pictures: {
      hf_qinliangyu: { age: 63, mood: 'stern', turn: -0.5, ...dress.general('#4a4640'), hat: hair('knot', ['comb crown'], { puff: 18, band: { of: 'scarf', colour: '#a8302a', stone: '#2c6f86' }, ears: 'gold' }), holds: { thing: 'spear', hook: true } },
    },
  }),
  xiaozhuang: woman('布木布泰（孝庄）', 'steppe', { paint: 'court', face: { eyes: -0.2 }, pictures: { v254_xiaozhuang: { age: 24, mood: 'keen', turn: 0.5, ...dress.beile('#98291f'), hat: { kind: 'sable' } } } }),
  kongsizhen: woman('孔四贞', 'oval', { paint: 'none', skin: 'light', face: { brows: 1, browSlant: 0.6 }, pictures: { v254_kongsizhen: { age: 20, mood: 'proud', turn: -0.7, ...dress.bannerman('#3f5a66'), hat: hair('braid', [], { band: { colour: '#26242c', stone: '#c8382a' }, ears: 'three' }), holds: { thing: 'bow' } } } }),
  yexiaoluan: woman('叶小鸾', 'melon', { paint: 'pale', face: { length: -0.1, cheekbones: 0.6, jaw: -0.6, chin: -0.7, eyes: 0.7, slant: 0.1, browSlant: -0.6, lips: 0.4 }, pictures: { v254_yexiaoluan: { age: 16, mood: 'dreamy', turn: 0.6, ...coat('#bfd0c6', '#efe7d8', 'plum', { clasp: '' }), hat: hair('fallen', ['plum temple'], { line: 'low', puff: 14, ears: 'pearls' }), holds: { thing: 'flower', kind: 'plum' } } } }),

  // the emperor's sons
  cilang: prince('朱慈烺', 'soft', 'cilang', { face: { earsOut: 0.8, browSlant: -0.6, eyes: 0.5, flesh: 0.3 }, colour: '#98291f', under10: 'horns', from10: { band: { colour: '#98291f' } }, mood: 'gentle' }),
  cijiong: prince('朱慈炯', 'square', 'cijiong', { face: { brows: 1, browSlant: 0.6, earsOut: -0.5 }, skin: 'light', colour: '#2c4867', under10: 'sprout', mood: 'keen', grown: 'keen' }),
  cizhao: prince('朱慈炤', 'heart', 'cizhao', { face: { slant: 0.9, eyeWidth: 0.6 }, colour: '#3b5d4b', under10: 'fringe', mood: 'amused' }),
  otherson: prince('皇子', 'plain', 'gen', { face: { length: -0.4, flesh: 0.2, cheekbones: 0.6, jaw: 0.1, chin: -0.6, eyes: 0, eyeWidth: 0.4, slant: 0.8, gap: 0.6, deep: -0.5, brows: 0.2, browRaise: 0.6, browArch: 0.8, nose: -0.6, noseWidth: 0, hook: 0, bridge: -0.6, mouth: -0.3, lips: 0.5, corners: 0.3, earsOut: 1.2 }, skin: 'light', colour: '#5d2744', under10: 'three', from10: { gold: true }, at13: { mood: 'gentle', turn: 0.8 } }),
}
