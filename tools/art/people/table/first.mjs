// The first dozen: as different as persons can be. One row is one person, however many pictures show him.
import { dress } from '../wardrobe.mjs'

export default {
  sunchengzong: {
    name: '孙承宗',
    build: 'square',
    face: { length: 0.4, flesh: -0.5, bone: 1.2, brows: 1.6, browLength: 0.8, nose: 0.7, bridge: 0.8, deep: 0.7 },
    skin: 'dark',
    beard: 'full',
    grey: -0.2,
    marks: [],
    look: { brow: '#2e2620' },
    pictures: {
      hf_sunchengzong: {
        age: 65,
        mood: 'grave',
        ...dress.minister(),
        holds: { thing: 'tablet', sleeve: '#982d23' },
      },
    },
  },
  xuguangqi: { name: '徐光启', build: 'soft', skin: 'light', beard: 'sage', pictures: { xu: { age: 66, mood: 'gentle', ...dress.minister() } } },
  wentiren: {
    name: '温体仁',
    build: 'sharp',
    face: { eyes: -0.9, brows: -0.4, browSlant: -0.3 },
    skin: 'pale',
    beard: 'wisps',
    pictures: { wen: { age: 55, mood: 'sly', ...dress.minister() } },
  },
  hongchengchou: { name: '洪承畴', build: 'stout', beard: 'trim', pictures: { hf_hongchengchou: { age: 38, ...dress.minister() } } },
  zhengchenggong: { name: '郑成功', build: 'plain', skin: 'light', pictures: { hf_zhengchenggong: { age: 23, mood: 'proud', ...dress.general() } } },
  caohuachun: { name: '曹化淳', build: 'soft', skin: 'fair', beardless: true, pictures: { cao: { age: 40, mood: 'sly', ...dress.eunuch() } } },
  gaoqiqian: { name: '高起潜', build: 'long', skin: 'fair', beardless: true, pictures: { gao: { age: 46, mood: 'proud', ...dress.eunuch('#27405a') } } },
  zhouhuanghou: { name: '周皇后', build: 'oval', woman: true, pictures: { hf_hz_zhou: { age: 19, ...dress.consort(3) } } },
  liurushi: { name: '柳如是', build: 'pointed', woman: true, pictures: { hf_liurushi: { age: 24, mood: 'amused', ...dress.lady() } } },
  cilang: {
    name: '朱慈烺',
    build: 'round',
    skin: 'light',
    pictures: {
      pr_cilang_you: { age: 6, ...dress.child() },
      pr_cilang_cheng: { age: 18, ...dress.prince() },
    },
  },
  lindan: { name: '林丹汗', build: 'flat', skin: 'tan', beard: 'steppe', pictures: { fg_lindan: { age: 36, mood: 'proud', ...dress.khan() } } },
  tangruowang: {
    name: '汤若望',
    build: 'western',
    skin: 'fair',
    beard: 'curls',
    look: { iris: '#4a6a80', hair: '#7d5430' },
    pictures: { tangr: { age: 40, mood: 'gentle', ...dress.scholar('#2c2a2e', '#232126') } },
  },
  chongzhen: { name: '崇祯帝', build: 'lean', skin: 'light', beard: 'trim', pictures: { hf_chongzhen: { age: 19, mood: 'worried', ...dress.emperor() } } },
}
