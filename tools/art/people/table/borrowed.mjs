// Faces for whom no painter has asked. The game lends them out by calling and age, so nobody here may look like
// somebody: the first eight stand where a famous man's picture once stood, and are strangers on purpose.
import { dress } from '../wardrobe.mjs'

export default {
  strangerSun: { name: 'a stranger', build: 'lean', skin: 'tan', beard: 'trim', pictures: { sun: { age: 40, ...dress.minister(5) } } },
  strangerHong: { name: 'a stranger', build: 'stout', skin: 'plain', beard: 'lip', pictures: { hong: { age: 45, ...dress.minister(6) } } },
  strangerLu: { name: 'a stranger', build: 'small', skin: 'light', beard: 'wisps', pictures: { lu: { age: 35, ...dress.minister(8) } } },
  strangerShi: { name: 'a stranger', build: 'square', skin: 'ruddy', beard: 'round', pictures: { shi: { age: 40, ...dress.minister(8) } } },
  strangerHuang: { name: 'a stranger', build: 'long', skin: 'sallow', beard: 'locks', pictures: { huang: { age: 45, ...dress.minister(7) } } },
  strangerLiu: { name: 'a stranger', build: 'soft', skin: 'plain', beard: 'none', pictures: { liu: { age: 40, ...dress.minister(9) } } },
  strangerMan: { name: 'a stranger', build: 'broad', skin: 'tan', beard: 'stubble', pictures: { man: { age: 40, ...dress.officer('#4a4038') } } },
  strangerWu: {
    name: 'a stranger',
    build: 'gaunt',
    skin: 'red',
    beard: 'tuft',
    marks: ['scar brow'],
    pictures: { wu: { age: 35, ...dress.officer('#3f4a44'), hat: { kind: 'felt' } } },
  },

  // ---- civil officials
  wenY: { name: 'young official', build: 'heart', skin: 'light', beard: 'none', pictures: { fac_wen_y: { age: 26, ...dress.minister(7) } } },
  wenY1: { name: 'young official', build: 'round', skin: 'ruddy', beard: 'none', pictures: { gen_wen_y1: { age: 25, mood: 'amused', ...dress.minister(8) } } },
  wenY2: { name: 'young official', build: 'owl', skin: 'light', beard: 'lip', grey: -1, marks: [], pictures: { gen_wen_y2: { age: 28, mood: 'gentle', ...dress.minister(6) } } },
  wenM: { name: 'official', build: 'plain', skin: 'light', beard: 'locks', pictures: { fac_wen_m: { age: 42, ...dress.minister(3) } } },
  wenM1: { name: 'official', build: 'broad', skin: 'sallow', beard: 'goat', pictures: { gen_wen_m1: { age: 45, mood: 'gentle', ...dress.minister(4) } } },
  wenM2: { name: 'official', build: 'noble', skin: 'ruddy', beard: 'droop', pictures: { gen_wen_m2: { age: 48, ...dress.minister(3) } } },
  wenO: { name: 'old official', build: 'pear', skin: 'light', beard: 'full', pictures: { fac_wen: { age: 64, mood: 'gentle', ...dress.minister(2) } } },
  wenO1: { name: 'old official', build: 'hawk', skin: 'light', beard: 'sage', pictures: { gen_wen_o1: { age: 68, ...dress.minister(2) } } },
  wenO2: { name: 'old official', build: 'round', skin: 'ruddy', beard: 'tuft', grey: 1, pictures: { gen_wen_o2: { age: 61, mood: 'amused', ...dress.minister(3) } } },

  // ---- officers
  wuY: { name: 'young officer', build: 'heart', skin: 'plain', beard: 'none', pictures: { fac_wu_y: { age: 24, ...dress.general('#35607a', '#b8862e') } } },
  wuY1: { name: 'young officer', build: 'bull', face: { eyes: 0.7, slant: 0.2, brows: 1.5, browArch: 0.6, flesh: 0.2, lips: 1, earsOut: 1.2 }, skin: 'ruddy', beard: { lip: 16, thick: 1, flare: 0.7, stubble: 0.35 }, marks: ['scar cheek'], pictures: { gen_wu_y1: { age: 27, mood: 'amused', ...dress.officer() } } },
  wuY2: { name: 'young officer', build: 'lean', face: { flesh: -1.2, cheekbones: 0.9, eyes: 0.4, slant: 0.9, brows: 1.2, browSlant: 0.6, nose: 0.8, hook: 0.6 }, skin: 'dark', beard: 'trim', marks: ['scar nose'], pictures: { gen_wu_y2: { age: 30, mood: 'stern', ...dress.officer('#3f4a5c', '#98291f') } } },
  wuM: { name: 'officer', build: 'square', skin: 'tan', beard: 'brush', pictures: { fac_wu: { age: 40, ...dress.general() } } },
  wuM1: { name: 'officer', build: 'stout', skin: 'ruddy', beard: 'full', pictures: { gen_wu_m1: { age: 44, ...dress.general('#4a3f55', '#d8cba8') } } },
  wuM2: { name: 'officer', build: 'hawk', skin: 'dark', beard: 'horns', pictures: { gen_wu_m2: { age: 38, ...dress.officer('#6a4a2c') } } },
  wuO: { name: 'old officer', build: 'craggy', skin: 'red', beard: 'full', grey: 1, pictures: { fac_wu_o: { age: 62, ...dress.general('#5a4630', '#35607a') } } },
  wuO1: { name: 'old officer', build: 'gaunt', skin: 'tan', beard: 'droop', grey: 1, pictures: { gen_wu_o1: { age: 60, ...dress.officer('#4f5a4a') } } },
  wuO2: { name: 'old officer', build: 'round', skin: 'plain', beard: 'spade', grey: 0.6, pictures: { gen_wu_o2: { age: 58, mood: 'gentle', ...dress.general('#27405a') } } },

  // ---- eunuchs
  huanY: { name: 'young eunuch', build: 'heart', skin: 'fair', beardless: true, pictures: { fac_huan_y: { age: 24, ...dress.eunuch('#35506a') } } },
  huanY1: { name: 'young eunuch', build: 'round', skin: 'light', beardless: true, pictures: { gen_huan_y1: { age: 22, mood: 'amused', ...dress.eunuch('#3b5d4b') } } },
  huanY2: { name: 'young eunuch', build: 'sharp', skin: 'plain', beardless: true, face: { eyes: -0.2 }, pictures: { gen_huan_y2: { age: 30, mood: 'sly', ...dress.eunuch('#5d2744') } } },
  huanO: { name: 'old eunuch', build: 'stout', skin: 'light', beardless: true, pictures: { fac_huan: { age: 56, ...dress.eunuch('#7a2430') } } },
  huanO1: { name: 'old eunuch', build: 'gaunt', skin: 'sallow', beardless: true, pictures: { gen_huan_o1: { age: 64, mood: 'grave', ...dress.eunuch('#27405a') } } },
  huanO2: { name: 'old eunuch', build: 'plain', skin: 'plain', face: { browArch: 0.5, corners: 0.8 }, beardless: true, marks: [], pictures: { gen_huan_o2: { age: 49, mood: 'gentle', ...dress.eunuch('#4a3f55') } } },

  // ---- dukes, marquises, earls
  xunY: { name: 'young noble', build: 'noble', skin: 'light', beard: 'none', pictures: { fac_xun_y: { age: 23, ...dress.noble() } } },
  xunY1: { name: 'young noble', build: 'owl', skin: 'fair', beard: 'none', pictures: { gen_xun_y1: { age: 26, mood: 'proud', ...dress.noble('#7a2720') } } },
  xunO: { name: 'noble', build: 'broad', skin: 'ruddy', beard: 'five', pictures: { fac_xun: { age: 50, ...dress.noble() } } },
  xunM1: { name: 'noble', build: 'long', skin: 'tan', beard: 'droop', pictures: { gen_xun_m1: { age: 44, mood: 'weary', ...dress.noble('#7a2720') } } },
  xunM2: { name: 'noble', build: 'stout', skin: 'plain', beard: 'goat', pictures: { gen_xun_m2: { age: 56, mood: 'amused', ...dress.noble() } } },

  // ---- the Embroidered Guard
  jinyi: { name: 'guard', build: 'square', skin: 'tan', beard: 'lip', pictures: { fac_jinyi: { age: 34, mood: 'stern', ...dress.guard('#a8702c', true) } } },
  jinyi1: { name: 'guard', build: 'hawk', skin: 'light', beard: 'trim', pictures: { gen_jinyi_1: { age: 40, ...dress.guard('#7a2720') } } },
  jinyi2: { name: 'guard', build: 'flat', skin: 'dark', beard: 'none', pictures: { gen_jinyi_2: { age: 28, mood: 'keen', ...dress.guard('#2c4867', true) } } },

  // ---- princes of the blood: sixteen lives share these six faces on one wall
  wangY1: { name: 'young prince', build: 'heart', skin: 'fair', beard: 'none', pictures: { gen_wang_y1: { age: 24, ...dress.prince('#2c4867') } } },
  wangM1: { name: 'prince', build: 'stout', skin: 'ruddy', beard: 'lip', pictures: { gen_wang_m1: { age: 42, mood: 'merry', ...dress.prince() } } },
  wangM2: { name: 'prince', build: 'lean', skin: 'pale', beard: 'wisps', pictures: { gen_wang_m2: { age: 38, mood: 'worried', ...dress.prince('#5d2744') } } },
  wangM3: { name: 'prince', build: 'square', skin: 'dark', beard: 'spade', grey: -1, pictures: { gen_wang_m3: { age: 46, ...dress.prince('#98291f') } } },
  wangO1: { name: 'old prince', build: 'gaunt', skin: 'plain', beard: 'sage', grey: 1, pictures: { gen_wang_o1: { age: 70, ...dress.prince('#7a2720') } } },
  wangO2: { name: 'old prince', build: 'round', skin: 'light', beard: 'round', grey: 1, pictures: { gen_wang_o2: { age: 62, mood: 'gentle', ...dress.prince('#2c4867') } } },
}
