// Those who rose in Shaanxi, and who rode with them.
import { dress } from '../wardrobe.mjs'

export default {
  // 高颧深䫜，鸱目曷鼻: an owl's eyes and a hooked nose over high cheekbones; felt hat, pale blue coat
  lizicheng: { name: '李自成', build: 'craggy', face: { cheekbones: 1.4, deep: 1.1, hook: 1, eyes: 0.6, jaw: 0.1, flesh: -0.9 }, skin: 'tan', beard: 'round', grey: -1, marks: [], pictures: { v254_lizicheng: { age: 36, mood: 'keen', ...dress.rebel('#7f9aa4'), hat: { kind: 'felt', colour: '#a08258' } } } },
  // the yellow tiger
  zhangxianzhong: {
    name: '张献忠',
    build: 'prow',
    face: { size: 1, jaw: 1, cheekbones: 0.6, eyes: 0.8, deep: 0.8, brows: 1.2, browSlant: 1.2, shoulders: 0.8 },
    skin: 'sallow',
    beard: 'five',
    grey: -1,
    marks: ['scar brow'],
    pictures: { v254_zhangxianzhong: { age: 38, mood: 'fierce', ...dress.rebelLord('#8a6a2c'), hat: { kind: 'fur', colour: '#7a2720', pelt: '#b8862e', peak: 104 }, holds: { thing: 'blade' } } },
  },
  gaoyingxiang: { name: '高迎祥', build: 'long', face: { jaw: 0.4, bone: 0.8 }, skin: 'tan', beard: 'full', grey: -0.5, marks: [], pictures: { v254_gaoyingxiang: { age: 44, mood: 'proud', ...dress.rebelLord('#cfc6b2') } } },
  luorucai: { name: '罗汝才', build: 'pear', face: { slant: 0.7, lips: 0.8 }, skin: 'light', beard: 'horns', marks: [], pictures: { v254_luorucai: { age: 40, mood: 'sly', ...dress.rebel('#6f2a3c'), robe: { cut: 'coat', colour: '#6f2a3c', pattern: 'coins', thread: '#d8b25a', strength: 0.5 } } } },
  mashouying: { name: '马守应', build: 'hawk', face: { deep: 1 }, skin: 'tan', beard: 'curls', grey: 0.6, marks: [], pictures: { v254_mashouying: { age: 50, ...dress.rebel('#3f4a44', 'turban'), hat: { kind: 'turban', colour: '#e6dfce' } } } },
  heyilong: { name: '贺一龙', build: 'owl', face: { bone: 0.6 }, skin: 'dark', beard: 'stubble', marks: ['patch'], pictures: { v254_heyilong: { age: 38, mood: 'stern', ...dress.rebel('#5a4a3a') } } },
  hejin: { name: '贺锦', build: 'stout', skin: 'ruddy', beard: 'brush', pictures: { v254_hejin: { age: 36, mood: 'merry', ...dress.rebel('#4a5a4a', 'turban') } } },
  niujinxing: { name: '牛金星', build: 'sharp', face: { forehead: 1, length: 0.5 }, skin: 'sallow', beard: 'goat', marks: [], pictures: { v254_niujinxing: { age: 48, mood: 'proud', ...dress.scholar('#4a3f55'), holds: { thing: 'feathers' } } } },
  // a fortune-teller, hardly taller than a table
  songxiance: { name: '宋献策', build: 'small', face: { forehead: 1.4, temples: 1, eyes: 1, upperLip: 1.2, ears: 1.2, earsOut: 1.4 }, skin: 'dark', beard: 'tuft', marks: ['mole cheek'], pictures: { v254_songxiance: { age: 45, mood: 'sly', ...dress.taoist(), stands: { shoulders: 0.72, slope: 0.9, stoop: -16 } } } },
  liyan: { name: '李岩', build: 'noble', face: { jaw: -0.3, flesh: -0.3 }, skin: 'light', beard: 'trim', marks: [], pictures: { v254_liyan: { age: 33, mood: 'sorrowful', ...dress.rebel('#98291f'), hat: { kind: 'square' } } } },
  liuzongmin: { name: '刘宗敏', build: 'bull', face: { size: 1, noseWidth: 1.3 }, skin: 'brown', beard: 'wild', marks: ['pocks'], pictures: { v254_liuzongmin: { age: 38, mood: 'fierce', ...dress.rebelLord('#3a3638'), hat: { kind: 'topknot', net: false } } } },
  tianjianxiu: { name: '田见秀', build: 'soft', face: { bone: 0 }, skin: 'tan', beard: 'round', pictures: { v254_tianjianxiu: { age: 40, mood: 'gentle', ...dress.rebel('#6a5a46', 'turban') } } },
  liguo: { name: '李过', build: 'craggy', skin: 'dark', beard: 'trim', marks: ['scar cheek'], pictures: { v254_liguo: { age: 40, mood: 'keen', ...dress.rebelLord('#27405a'), hat: { kind: 'felt', colour: '#3f4a5c' } } } },
  gaoyigong: { name: '高一功', build: 'square', skin: 'ruddy', beard: 'tuft', pictures: { v254_gaoyigong: { age: 36, ...dress.rebelLord('#4f5a3a'), hat: { kind: 'pot', lining: '#4f5a3a', long: 0.5 } } } },
  haoyongzhong: { name: '郝摇旗', build: 'broad', skin: 'red', beard: 'stubble', pictures: { v254_haoyongzhong: { age: 36, mood: 'merry', ...dress.rebel('#3f4a66'), holds: { thing: 'flag', colour: '#98291f', border: '#2a2c3a', letter: '#e6dfce' } } } },
  liutichun: { name: '刘体纯', build: 'lean', skin: 'dark', beard: 'droop', pictures: { v254_liutichun: { age: 40, ...dress.rebel('#5c5a50', 'turban') } } },
  sunkewang: { name: '孙可望', build: 'sharp', face: { jaw: 0, brows: 0.7 }, skin: 'tan', beard: 'horns', marks: [], pictures: { v254_sunkewang: { age: 36, mood: 'proud', ...dress.marshal('#7a2430', '#8a6a2c'), hat: { kind: 'helmet', iron: '#8a6a34', lining: '#7a2430', plume: '#2a2c3a' } } } },
  liuwenxiu: { name: '刘文秀', build: 'heart', skin: 'plain', beard: 'lip', pictures: { v254_liuwenxiu: { age: 32, mood: 'grave', ...dress.general('#35607a', '#d8cba8') } } },
  ainengqi: { name: '艾能奇', build: 'flat', skin: 'red', beard: 'shaven', pictures: { v254_ainengqi: { age: 31, mood: 'stern', ...dress.rebelLord('#5a4630'), hat: { kind: 'turban', colour: '#98291f' } } } },
}
