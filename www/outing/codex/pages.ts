// The codex of the city: what he has met in its streets stands here in full, for this reign and all that follow.

export const CATEGORIES = ['吃食', '风物节令', '本朝成就', '戏曲曲艺', '发明器物', '人物传记', '营造掌故'] as const
export interface CodexPage {
  id: string
  cat: (typeof CATEGORIES)[number]
  name: string
  text: string
}
/** Each line is a page: its id, its name, what it tells. */
const pages = (cat: CodexPage['cat'], lines: string): CodexPage[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      const [id, name, text = ''] = line.trim().split('｜') as [string, string, string?]
      return { id, cat, name, text }
    })

export const PAGES: readonly CodexPage[] = [
  ...pages(
    '吃食',
    `
    cs_kaoya｜北京烤鸭｜
    cs_douzhi｜豆汁｜
    cs_jiaoquan｜焦圈｜
    cs_chaogan｜炒肝｜
    cs_baodu｜爆肚｜
    cs_labazhou｜腊八粥｜
    cs_tanggua｜糖瓜｜
    cs_huagao｜花糕｜
    cs_huntun｜馄饨｜
    cs_lurouhuoshao｜驴肉火烧｜
    cs_aiwowo｜艾窝窝｜
    cs_wandouhuang｜豌豆黄｜
    cs_tanghulu｜糖葫芦｜
    cs_suanmeitang｜酸梅汤｜
    cs_jiangrou｜酱肉｜
    cs_milao｜蜜酪｜
    cs_shaobing｜烧饼｜
    cs_luzhu｜卤煮｜
    cs_xiaotang｜小糖｜
    cs_miancha｜面茶｜
    cs_naiweiyuanzi｜奶味圆子｜
    cs_tanghe｜糖盒｜
    cs_zhagao｜炸糕｜
    cs_chunbing｜春饼｜
    cs_moyu｜高末｜
    cs_huntunye｜馄饨夜挑｜
  `,
  ),
  ...pages(
    '风物节令',
    `
    fw_dengshi｜灯市｜
    fw_hanshi｜寒食｜
    fw_miaofeng｜妙峰山进香｜
    fw_bingxi｜冰嬉｜
    fw_zhongyuan｜中元河灯｜
    fw_saiche｜赛车走马｜
    fw_shuahui｜耍会｜
    fw_chongyang｜重阳登高｜
    fw_xiaohan｜九九消寒｜
    fw_laba｜腊八｜
    fw_jiaoda｜脚打毽子｜
    fw_duanwu｜端午射柳｜
    fw_qixi｜七夕丢针｜
    fw_chuxi｜除夕守岁｜
    fw_taohua｜三月桃花｜
    fw_guci｜京音鼓词｜
    fw_guishi｜鬼市｜
    fw_doushi｜斗诗｜
    qh_jianbao｜掌眼｜
  `,
  ),
  ...pages(
    '本朝成就',
    `
    cj_zhenghe｜郑和宝船｜
    cj_yongle｜永乐大典｜
    cj_bencao｜本草纲目｜
    cj_tiangong｜天工开物｜
    cj_xuxiake｜霞客远游｜
    cj_lumi｜鲁密铳｜
    cj_hongyi｜红夷大炮｜
    cj_lishu｜西法历书｜
    cj_cidu｜景德瓷都｜
    cj_jingtailan｜景泰蓝｜
    cj_suxiu｜苏绣｜
    cj_zichuan｜子母船｜
    cj_huotong｜火筒｜
    cj_shuili｜束水攻沙｜
    cj_kongque｜孔雀羽妆花｜
    cj_yiyuan｜艺苑卮言｜
    cj_tushuo｜奇器图说｜
    cj_jiashen｜甲申从祀｜
    cj_fangyu｜广舆图｜
    cj_siku｜文渊四库｜
  `,
  ),
  ...pages(
    '人物传记',
    `
    ren_guyanwu｜顾炎武｜
  `,
  ),
]
export const pageOf = (id: string): CodexPage | undefined => PAGES.find((page) => page.id === id)
