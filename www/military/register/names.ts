// Words of the twentieth century. No unit of this age may bear one, however it is written.
const BANNED_FORCE_WORDS = [
  ...['毛泽东', '周恩来', '刘少奇', '朱德', '邓小平', '林彪', '彭德怀', '贺龙', '陈毅', '刘伯承', '罗荣桓', '徐向前', '聂荣臻', '叶剑英'],
  ...['粟裕', '孙中山', '蒋介石', '汪精卫', '袁世凯', '张作霖', '张学良', '冯玉祥', '阎锡山', '李宗仁', '白崇禧', '毛主席', '蒋委员长'],
  ...['解放军', '八路军', '新四军', '红军', '志愿军', '国民革命军', '北洋军', '自卫队', '关东军', '党卫军'],
  ...['共产', '国民党', '中华民国', '社会主义', '三民主义', '法西斯', '纳粹', '总书记', '委员会'],
]
const BETWEEN = /[\s\-—_.,!?'"[\]()·・，。、！？「」『』【】（）]/g

export function _forceNameBanned(name: string | undefined): boolean {
  const letters = (name ?? '').replace(BETWEEN, '')
  return BANNED_FORCE_WORDS.some((word) => letters.includes(word))
}
