// Those who served nobody: travellers, painters, philosophers, and who mourned the dynasty in the hills.
import { dress } from '../wardrobe.mjs'

/**
 * The outer key names the man and the inner key names his picture; the two differ here, as in
 * xuxiake and v254_xuxiake, so renaming one does not rename the other. Hats and things held stand
 * after the spread dress and therefore win over it: 李颙 keeps the hermit's robe but gets a topknot,
 * 朱之瑜 a dongpo hat. An empty marks list is not the same as a missing one, since a reader of the
 * rows can tell them apart. Where mood is left out, as for 谈迁, the row itself sets none.
 */
export default {
  xuxiake: { name: '徐霞客', build: 'craggy', face: { flesh: -1 }, skin: 'red', beard: 'round', marks: [], pictures: { v254_xuxiake: { age: 50, mood: 'dreamy', ...dress.scholar('#6a5a46'), hat: { kind: 'straw' }, holds: { thing: 'staff', gourd: true } } } },
  chenhongshou: { name: '陈洪绶', build: 'broad', skin: 'ruddy', beard: 'wild', marks: ['drinker'], pictures: { v254_chenhongshou: { age: 46, mood: 'merry', ...dress.poet('#4a5a4a', 'plum'), holds: { thing: 'cup' } } } },
  zengjing: { name: '曾鲸', build: 'owl', skin: 'light', beard: 'goat', grey: 1, marks: [], pictures: { v254_zengjing: { age: 66, mood: 'keen', ...dress.retired('#5a3f3a'), holds: { thing: 'brush' } } } },
  zhangdai: { name: '张岱', build: 'heart', face: { lids: 0.6 }, skin: 'fair', beard: 'trim', marks: [], pictures: { v254_zhangdai: { age: 44, mood: 'amused', ...dress.poet('#5d2744', 'lotus') } } },
  tanqian: { name: '谈迁', build: 'gaunt', skin: 'sallow', beard: 'wisps', grey: 0.8, pictures: { v254_tanqian: { age: 54, ...dress.scholar('#5a5a50') } } },
  fushan: { name: '傅山', build: 'long', face: { brows: 1, browSlant: 0.8 }, skin: 'tan', beard: 'full', marks: [], pictures: { v254_fushan: { age: 45, mood: 'proud', ...dress.taoist('#7a2f26') } } },
  yanermei: { name: '阎尔梅', build: 'square', skin: 'dark', beard: 'droop', pictures: { v254_yanermei: { age: 45, mood: 'bitter', ...dress.hermit('#8a8676') } } },
  sunqifeng: { name: '孙奇逢', build: 'noble', face: { corners: 0.6, browRaise: 0.5 }, skin: 'ruddy', beard: 'sage', grey: 1, pictures: { v254_sunqifeng: { age: 72, mood: 'gentle', ...dress.hermit('#6a5a46') } } },
  zhuzhiyu: { name: '朱之瑜', build: 'lean', skin: 'plain', beard: 'spade', grey: 0.6, pictures: { v254_zhuzhiyu: { age: 60, ...dress.hermit('#cfc6b2'), hat: { kind: 'dongpo' } } } },
  tangzhen: { name: '唐甄', build: 'prow', skin: 'tan', beard: 'tuft', pictures: { v254_tangzhen: { age: 38, mood: 'keen', ...dress.merchant('#4f5a4a') } } },
  liyong: { name: '李颙', build: 'dome', skin: 'pale', beard: 'locks', pictures: { v254_liyong: { age: 40, mood: 'grave', ...dress.hermit('#7d7a6c'), hat: { kind: 'topknot' } } } },
  wangfuzhi: { name: '王夫之', build: 'gaunt', face: { forehead: 1.2, temples: 0.8, eyes: 0.5 }, skin: 'light', beard: 'goat', marks: [], pictures: { hf_wangfuzhi: { age: 44, mood: 'sorrowful', ...dress.hermit('#4a5a52') } } },
  huangzongxi: { name: '黄宗羲', build: 'bull', face: { neck: 0.3, shoulders: 0.2, forehead: 0.3 }, skin: 'plain', beard: 'goat', marks: [], pictures: { nm_huangzongxi: { age: 36, mood: 'keen', ...dress.scholar('#35506a'), holds: { thing: 'book' } } } },
}
