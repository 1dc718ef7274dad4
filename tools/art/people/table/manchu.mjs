// The Manchu court, and those who went over to it. Each banner has its colours.
import { dress } from '../wardrobe.mjs'

export default {
  huangtaiji: {
    name: '皇太极',
    build: 'manchu',
    face: { size: 1, flesh: 1.1, jaw: 0.9, length: 0, neck: 1 },
    skin: 'red',
    beard: 'droop',
    marks: [],
    pictures: { v254_huangtaiji: { age: 45, ...dress.beile('#b8862e', '#2a2c3a'), holds: { thing: 'beads' } } },
  },
  duoergun: {
    name: '多尔衮',
    build: 'manchu',
    face: { flesh: -1.2, cheekbones: 1.1, length: 0.9, deep: 0.5 },
    skin: 'pale',
    beard: 'steppe',
    marks: [],
    pictures: { nm_duoergun: { age: 34, mood: 'proud', ...dress.beile(), holds: { thing: 'bow' } } },
  },
  duoduo: { name: '多铎', build: 'flat', face: { length: 0 }, skin: 'light', beard: 'horns', marks: [], pictures: { v254_duoduo: { age: 31, mood: 'amused', ...dress.bannerArmour('#e0d6c0', '#98291f') } } },
  ajige: { name: '阿济格', build: 'bull', face: { slant: 0.8, eyes: -0.8 }, skin: 'red', beard: 'wild', marks: ['scar temple'], pictures: { v254_ajige: { age: 40, mood: 'fierce', ...dress.bannerArmour('#cfc6b2', '#2c4867') } } },
  haoge: { name: '豪格', build: 'noble', face: { slant: 0.9, cheekbones: 0.8 }, skin: 'tan', beard: 'lip', marks: [], pictures: { v254_haoge: { age: 36, mood: 'bitter', ...dress.bannerArmour('#2c4867', '#1f2c44') } } },
  jierhalang: { name: '济尔哈朗', build: 'manchu', face: { flesh: 0.3, lids: 0.9 }, skin: 'plain', beard: 'trim', pictures: { v254_jierhalang: { age: 46, ...dress.beile('#35607a', '#6f2a26') } } },
  daishan: { name: '代善', build: 'manchu', face: { brows: 0.8 }, skin: 'ruddy', beard: 'full', grey: 1, pictures: { v254_daishan: { age: 62, mood: 'weary', ...dress.beile('#7a2720') } } },
  yuetuo: { name: '岳托', build: 'long', face: { slant: 0.6, cheekbones: 0.5 }, skin: 'tan', beard: 'tuft', pictures: { v254_yuetuo: { age: 38, ...dress.bannerArmour('#98291f', '#e0d6c0') } } },
  abatai: { name: '阿巴泰', build: 'craggy', face: { slant: 0.6 }, skin: 'dark', beard: 'brush', grey: 0.6, pictures: { v254_abatai: { age: 53, mood: 'bitter', ...dress.bannerman('#2c4867') } } },
  boluo: { name: '博洛', build: 'manchu', face: { length: 0.1, jaw: 0.5 }, skin: 'tan', beard: 'horns', pictures: { nm_boluo: { age: 33, mood: 'keen', ...dress.beile('#3b5d4b') } } },
  aobai: { name: '鳌拜', build: 'bull', face: { size: 1, slant: 0.6, brows: 1.5 }, skin: 'dark', beard: 'round', grey: -1, marks: [], pictures: { v254_aobai: { age: 35, mood: 'stern', ...dress.bannerArmour('#c2922f', '#98291f') } } },
  suoni: { name: '索尼', build: 'lean', face: { slant: 0.6, lids: 0.8 }, skin: 'sallow', beard: 'goat', pictures: { v254_suoni: { age: 45, mood: 'sly', ...dress.bannerman('#8a6a2c') } } },
  tantai: { name: '谭泰', build: 'stout', face: { slant: 0.8 }, skin: 'ruddy', beard: 'shaven', marks: ['mole cheek'], pictures: { v254_tantai: { age: 50, mood: 'proud', ...dress.bannerSummer('#8a6a2c') } } },
  tulai: { name: '图赖', build: 'square', face: { slant: 0.6 }, skin: 'tan', beard: 'droop', marks: ['scar cheek'], pictures: { v254_tulai: { age: 45, mood: 'stern', ...dress.bannerArmour('#b8862e', '#5a4630') } } },
  ebilong: { name: '遏必隆', build: 'soft', face: { slant: 0.5, cheekbones: 0.6 }, skin: 'fair', beard: 'none', pictures: { v254_ebilong: { age: 27, ...dress.bannerman('#6f2a26') } } },

  // ---- Chinese in their service
  fanwencheng: { name: '范文程', build: 'dome', face: { size: 1, shoulders: 0.8, length: 0.8 }, skin: 'light', beard: 'locks', marks: [], pictures: { v254_fanwencheng: { age: 42, mood: 'keen', ...dress.bannerman('#4a3f55'), holds: { thing: 'book' } } } },
  ningwanwo: { name: '宁完我', build: 'prow', skin: 'ruddy', beard: 'lip', marks: ['drinker'], pictures: { v254_ningwanwo: { age: 44, mood: 'amused', ...dress.bannerSummer('#3f5a4a') } } },
  tongyangxing: { name: '佟养性', build: 'round', skin: 'tan', beard: 'spade', grey: 1, pictures: { v254_tongyangxing: { age: 58, ...dress.bannerman('#5a4630') } } },
  kongyoude: { name: '孔有德', build: 'broad', face: { eyes: 0.3, bags: 1, deep: 0.8, brows: 1.5, browSlant: 0.8, flesh: -0.6, cheekbones: 1, nose: 0.4, noseWidth: 1.4 }, skin: 'brown', beard: 'round', marks: ['scar eye'], pictures: { v254_kongyoude: { age: 42, mood: 'bitter', ...dress.bannerArmour('#98291f', '#2a2c3a') } } },
  gengzhongming: { name: '耿仲明', build: 'sharp', face: { forehead: -1 }, skin: 'tan', beard: 'steppe', marks: ['scar cheek'], pictures: { v254_gengzhongming: { age: 40, mood: 'sly', ...dress.bannerSummer('#7a4226') } } },
  shangkexi: { name: '尚可喜', build: 'heart', face: { lids: 0.8 }, skin: 'plain', beard: 'wisps', pictures: { v254_shangkexi: { age: 40, ...dress.bannerman('#35607a') } } },
  zudaze: { name: '祖大泽', build: 'bull', face: { lids: 0.9 }, skin: 'tan', beard: 'lip', pictures: { v254_zudaze: { age: 30, mood: 'weary', ...dress.bannerman('#3f4a5c'), hat: { kind: 'fur', tassel: '#b23a2a', knob: '#d8c8a0', peak: 108 } } } },
  lichengdong: { name: '李成栋', build: 'gaunt', face: { brows: 1, size: 0.6 }, skin: 'dark', beard: 'droop', marks: ['pocks'], pictures: { nm_lichengdong: { age: 42, mood: 'bitter', ...dress.bannerman('#5a3a2c') } } },
  jinshenghuan: { name: '金声桓', build: 'prow', face: { eyes: 0.2 }, skin: 'sallow', beard: 'brush', pictures: { nm_jinshenghuan: { age: 45, mood: 'worried', ...dress.bannerArmour('#5d2744', '#b8862e') } } },
}
