// Rulers and strangers from beyond the border.
import { dress } from '../wardrobe.mjs'

export default {
  lindan: { name: '林丹汗', build: 'flat', face: { size: 1, flesh: 0.6, neck: 0.8 }, skin: 'red', beard: 'steppe', marks: [], pictures: { fg_lindan: { age: 38, mood: 'proud', ...dress.khan() } } },
  ezhe: { name: '额哲', build: 'flat', skin: 'tan', pictures: { fg_ezhe: { age: 14, ...dress.khan('#35607a') } } },
  tokugawa: { name: '德川家光', build: 'islander', face: { length: 0.2, eyes: 0, deep: 0.3, slant: 0.9, brows: 0.9, browSlant: 0.8, browRaise: 0.3, cheekbones: 0.9, jaw: -0.1, chin: 0.5, flesh: -0.8, bone: 0.6, hook: 0.8, nose: 0.8, bags: 0.4 }, skin: 'light', beard: 'lip', marks: [], pictures: { fg_tokugawa: { age: 32, mood: 'stern', ...dress.shogun() } } },
  matsudaira: { name: '松平信纲', build: 'islander', face: { size: -1, length: 0, jaw: -0.5, eyes: 0.2 }, skin: 'plain', beard: 'none', pictures: { fg_matsudaira: { age: 40, mood: 'keen', ...dress.samurai('#2a3444', 'fans') } } },
  shimazu: { name: '岛津忠恒', build: 'craggy', face: { lids: 0.5 }, skin: 'dark', beard: 'brush', grey: 1, marks: ['scar temple'], pictures: { fg_shimazu: { age: 58, mood: 'stern', ...dress.samurai('#4a2f2a', 'cross') } } },
  shoho: { name: '尚丰王', build: 'round', skin: 'tan', beard: 'locks', marks: [], pictures: { fg_shoho: { age: 42, mood: 'gentle', ...dress.ryukyu() } } },
  yijo: { name: '李倧', build: 'long', face: { flesh: 0.1, cheekbones: 0.4 }, skin: 'light', beard: 'trim', marks: [], pictures: { fg_yijo: { age: 38, mood: 'weary', ...dress.king() } } },
  putmans: { name: '普特曼斯', build: 'western', face: { flesh: -0.2, cheekbones: 0.3, jaw: 0.3, chin: 0.7, eyes: 0.9, lids: -0.3, nose: 0.9, hook: 0.5, brows: 1.1, browSlant: 0.4, bags: 0.6 }, skin: 'fair', beard: 'pointed', look: { iris: '#5a8aa4', hair: '#8a6236', beard: '#7a4e28' }, marks: [], pictures: { fg_putmans: { age: 38, mood: 'keen', ...dress.portuguese('#c8742a'), hat: dress.dutchman().hat } } },
  // who wrote the letters to the north: one struck every word of yielding out, one put them in again
  kimsanghon: { name: '金尚宪', build: 'gaunt', face: { brows: 1, length: 0.9 }, skin: 'pale', beard: 'sage', grey: 1, marks: [], pictures: { fg_kimsanghon: { age: 66, mood: 'stern', robe: { cut: 'crossed', colour: '#f0e9d6', trim: '#f0e9d6', gloss: 0 }, hat: { kind: 'broad', beads: '#c07a34', tall: 1.22, brim: 96 } } } },
  choemyonggil: { name: '崔鸣吉', build: 'heart', face: { bags: 0.8 }, skin: 'light', beard: 'goat', marks: [], pictures: { fg_choemyonggil: { age: 50, mood: 'worried', robe: { cut: 'round', colour: '#35506a', badge: 'crane', ground: '#6f2a26', pattern: 'clouds' }, hat: { kind: 'wusha', wide: 20, length: 100, lift: -12 }, holds: { thing: 'memorial' } } } },
  mangwang: { name: '莽王', build: 'broad', face: { eyes: 0.3 }, skin: 'brown', beard: 'lip', marks: [], pictures: { fg_mangwang: { age: 48, mood: 'amused', ...dress.burmese() } } },
  boym: { name: '卜弥格', build: 'western', face: { length: 0.9, flesh: -0.9, nose: 0.8 }, skin: 'pale', beard: 'full', look: { iris: '#5c6a4a', hair: '#4a3222' }, marks: [], pictures: { fg_boym: { age: 40, mood: 'grave', ...dress.priest(), holds: { thing: 'beads', cross: true } } } },
  khabarov: { name: '哈巴罗夫', build: 'western', face: { flesh: 0.6, noseWidth: 0.8, jaw: 0.6, brows: 1.1 }, skin: 'ruddy', beard: 'curls', look: { iris: '#5f7c86', hair: '#6a4426', beard: '#7a4c26' }, marks: ['scar cheek'], pictures: { fg_khabarov: { age: 42, mood: 'keen', robe: { cut: 'deel', colour: '#7a2a20', fur: '#4a3426', trim: '#3a2a20', pattern: 'homespun', thread: '#b08a5c', strength: 0.1, gloss: 0, sash: '#3f5a4a' }, hat: { kind: 'fur', colour: '#3f4a44', pelt: '#4a3426', peak: 96, brim: 1.8, knob: '' }, holds: { thing: 'musket' } } } },
}
