// The courts of the south after 1644: emperors in cotton, ministers in the field, admirals who feed them.
import { dress } from '../wardrobe.mjs'

/**
 * Build, face, skin and grey belong to the man and hold for all his pictures; age, mood and dress
 * belong to one picture. 张肯堂 has grey 0.8 on his row, shared by zhangKT at 40 and nm_zhangkentang
 * at 60, so changing it touches both. A picture may carry its own value: 郑成功 has beard 'none' on
 * the row and at 22, but 'trim' in the picture at 34. Picture keys follow no single pattern, so
 * they can't be worked out from the row key. Hat and holds come after the dress so that they
 * replace what it brings.
 */
export default {
  longwu: {
    name: '隆武帝',
    build: 'plain',
    face: { forehead: 0.8, length: 0.5, flesh: -0.4, brows: 0.6, browSlant: 0.5, ears: 0.7, lobes: 1 },
    skin: 'tan',
    beard: 'full',
    marks: [],
    pictures: { hf_longwu: { age: 44, mood: 'grave', ...dress.exile() } },
  },
  yongli: {
    name: '永历帝',
    build: 'round',
    face: { length: -0.3, flesh: 0.6, browSlant: -0.6 },
    skin: 'fair',
    beard: 'locks',
    marks: [],
    pictures: { hf_yongli: { age: 30, mood: 'worried', ...dress.exile('#c0a25c') } },
  },

  // ---- the family from the sea
  zhengchenggong: {
    name: '郑成功',
    build: 'heart',
    face: { jaw: 0, chin: 0, eyeWidth: 0.8, bridge: 0.5, brows: 0.8, browSlant: 1.1, corners: -0.2 },
    skin: 'light',
    beard: 'none',
    marks: [],
    pictures: {
      hf_zhengchenggong: { age: 34, mood: 'stern', beard: 'trim', ...dress.general('#2c5a5c', '#b8862e'), holds: { thing: 'flag', colour: '#98291f', border: '#27405a', letter: '#f0dfae' } },
      nm_zhuchenggong: { age: 22, mood: 'proud', ...dress.general('#7a2720') },
    },
  },
  zhenghongkui: {
    name: '郑鸿逵',
    build: 'heart',
    face: { jaw: 0.4, flesh: 0.6, mouth: 0.6 },
    skin: 'dark',
    beard: 'brush',
    pictures: { nm_zhenghongkui: { age: 34, ...dress.commander(1) } },
  },
  zhengcai: {
    name: '郑彩',
    build: 'stout',
    face: { eyes: -0.9, gap: 0.8 },
    skin: 'tan',
    beard: 'horns',
    pictures: { nm_zhengcai: { age: 41, mood: 'sly', ...dress.seaLord('#4a2f3c') } },
  },

  // ---- ministers of Fuzhou and Shaoxing
  zhangkentang: { name: '张肯堂', build: 'craggy', skin: 'light', beard: 'spade', grey: 0.8, pictures: { zhangKT: { age: 40, ...dress.minister(3) }, nm_zhangkentang: { age: 60, ...dress.minister(2) } } },
  hewuzou: { name: '何吾驺', build: 'soft', face: { flesh: 0.9 }, skin: 'ruddy', beard: 'goat', grey: 1, pictures: { heWZ: { age: 46, mood: 'gentle', ...dress.minister(2) }, nm_hewuzou: { age: 65, mood: 'gentle', ...dress.minister() } } },
  suguansheng: { name: '苏观生', build: 'flat', skin: 'dark', beard: 'trim', pictures: { nm_suguansheng: { age: 46, mood: 'keen', ...dress.minister() } } },
  zengying: { name: '曾樱', build: 'lean', face: { browArch: 0.9, browRaise: 0.6 }, skin: 'tan', beard: 'sage', grey: 1, pictures: { nm_zengying: { age: 65, ...dress.minister() } } },
  xiongkaiyuan: { name: '熊开元', build: 'bull', face: { neck: 0.6, shoulders: 0.4 }, skin: 'sallow', beard: 'tuft', pictures: { nm_xiongkaiyuan: { age: 47, mood: 'stern', ...dress.minister(4, 'xiezhi') } } },
  zhangguowei: { name: '张国维', build: 'square', skin: 'tan', beard: 'five', pictures: { nm_zhangguowei: { age: 51, mood: 'grave', ...dress.minister() } } },
  zhudadian: { name: '朱大典', build: 'broad', face: { noseWidth: 1.5, flesh: 0.8 }, skin: 'red', beard: 'fork', grey: 1, marks: ['drinker'], pictures: { zhuDadian: { age: 47, ...dress.minister(3) }, nm_zhudadian: { age: 65, ...dress.minister(2) } } },
  yangtinglin: { name: '杨廷麟', build: 'long', skin: 'pale', beard: 'full', pictures: { nm_yangtinlin: { age: 49, ...dress.minister(2) } } },
  wanyuanji: { name: '万元吉', build: 'dome', skin: 'plain', beard: 'droop', pictures: { nm_wanyuanji: { age: 43, mood: 'keen', ...dress.minister(3), holds: { thing: 'feathers' } } } },
  xiongrulin: { name: '熊汝霖', build: 'hawk', skin: 'tan', beard: 'round', pictures: { nm_xiongrulin: { age: 48, mood: 'keen', ...dress.minister(4, 'xiezhi') } } },
  qiansule: { name: '钱肃乐', build: 'gaunt', face: { bone: 0.3 }, skin: 'pale', beard: 'wisps', pictures: { nm_qiansule: { age: 39, mood: 'weary', ...dress.minister(3) } } },
  sunjiaji: { name: '孙嘉绩', build: 'prow', face: { flesh: -0.9, bags: 1 }, skin: 'sallow', beard: 'goat', pictures: { nm_sunjiaji: { age: 42, mood: 'weary', ...dress.minister(3) } } },
  shenchenquan: { name: '沈宸荃', build: 'owl', skin: 'light', beard: 'lip', pictures: { nm_shenchenquan: { age: 33, ...dress.minister(2) } } },
  zhangjiayu: { name: '张家玉', build: 'noble', face: { jaw: -0.2 }, skin: 'dark', beard: 'lip', pictures: { nm_zhangjiayu: { age: 31, mood: 'amused', ...dress.minister(5) } } },
  zhanghuangyan: {
    name: '张煌言',
    build: 'lean',
    face: { eyeWidth: 0.7, browLength: 0.7, flesh: -0.4, neck: -1, shoulders: -0.6 },
    skin: 'light',
    beard: 'wisps',
    marks: [],
    pictures: {
      nm_zhanghuangyan: { age: 26, ...dress.minister(7) },
      hf_zhanghuangyan: { age: 43, mood: 'grave', ...dress.hermit('#d6cdb8'), hat: { kind: 'square' } },
    },
  },
  qushisi: {
    name: '瞿式耜',
    build: 'noble',
    face: { corners: 0.7, browRaise: 0.5, browArch: 0.5 },
    skin: 'fair',
    beard: 'five',
    grey: 0.6,
    marks: [],
    pictures: { quss: { age: 40, mood: 'gentle', ...dress.minister(4) }, hf_qushisi: { age: 60, mood: 'gentle', ...dress.minister() } },
  },
  houdongzeng: { name: '侯峒曾', build: 'long', face: { jaw: 0.3, brows: 0.5 }, skin: 'plain', beard: 'spade', pictures: { hf_houdongzeng: { age: 54, mood: 'grave', ...dress.retired('#2f4a48') } } },

  // ---- who took up arms
  jinsheng: { name: '金声', build: 'gaunt', skin: 'tan', beard: 'full', pictures: { nm_jinsheng: { age: 47, mood: 'keen', ...dress.scholar('#6a5a46') } } },
  yanyingyuan: {
    name: '阎应元',
    build: 'square',
    face: { size: 1, brows: 1.3, neck: 1, shoulders: 1 },
    skin: 'red',
    beard: 'wild',
    marks: [],
    pictures: { hf_yanyingyuan: { age: 38, mood: 'stern', ...dress.officer('#3f4a5c', '#98291f'), holds: { thing: 'sword', sabre: true } } },
  },
  zhengzunqian: { name: '郑遵谦', build: 'prow', skin: 'ruddy', beard: 'horns', pictures: { nm_zhengzunqian: { age: 33, mood: 'fierce', ...dress.officer('#6f2a26') } } },
  wangyi: { name: '王翊', build: 'small', skin: 'tan', beard: 'trim', pictures: { nm_wangyi: { age: 31, mood: 'keen', ...dress.rebel('#4f5a4a', 'turban') } } },
  // he went to his death in the full dress of his rank
  wangzhiren: { name: '王之仁', build: 'long', face: { brows: 1, jaw: 0.4, bone: 0.5 }, skin: 'tan', beard: 'five', grey: 0.8, marks: [], pictures: { wangZR: { age: 44, mood: 'keen', ...dress.officer('#27405a', '#98291f') }, nm_wangzhiren: { age: 52, mood: 'grave', ...dress.commander(1) } } },
  fangguoan: { name: '方国安', build: 'pear', face: { flesh: 1.5, lips: 1, noseWidth: 1, eyes: -0.4, brows: 0.8, browSlant: -0.4, corners: -1 }, skin: 'ruddy', beard: 'horns', marks: ['drinker'], pictures: { nm_fangguoan: { age: 48, mood: 'proud', ...dress.marshal('#3f5a4a', '#5d2744') } } },
  zhangmingzhen: { name: '张名振', build: 'craggy', skin: 'brown', beard: 'fork', grey: -1, pictures: { nm_zhangmingzhen: { age: 44, mood: 'stern', ...dress.general('#3b5d4b', '#98291f') } } },
  lidingguo: {
    name: '李定国',
    build: 'noble',
    face: { jaw: 0.4, chin: 0.4, brows: 0.9, browSlant: 1, shoulders: 1 },
    skin: 'tan',
    beard: 'lip',
    marks: [],
    pictures: { hf_lidingguo: { age: 31, mood: 'keen', ...dress.rebelLord('#98291f'), holds: { thing: 'blade' } } },
  },
  // the son of 夏允彝, and sixteen for ever
  xiawanchun: {
    name: '夏完淳',
    build: 'soft',
    face: { eyes: 0.7, flesh: 0 },
    skin: 'light',
    marks: [],
    pictures: { hf_xiawanchun: { age: 16, mood: 'proud', ...dress.scholar('#cfc6b2', '#35506a'), hat: { kind: 'topknot', bound: 'ribbon', colour: '#e6dfce' } } },
  },
}
