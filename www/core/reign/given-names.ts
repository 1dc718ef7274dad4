import type { OfficialRecord } from '../../officials/register/official'

// What made-up officials are called. Brothers and cousins of a house share the first character, so every row is such a house: 应奎,
// 应祥, 应蛟. No name here belongs to a man whom everybody knows, whatever his surname.
const HOUSES = `应奎祥蛟乾科璧垣宿枢 士奎龄骥晋琦璜杰昂震 汝楫舟砺翼谐弼梅稷为 国祚柱勋栋材宁镇儒翰 元亮恺弼震礼捷孚泰祉 文炳炜翰耀衡奎举郁熙
承祚诰训谟裕泽烈勋弼 继芳善志贤武皋康祖绪 世芳科济昌泽臣儒显选 一鹏麟凤桂中夔经元贞 大受伦咸节雅壮亨谟年 可久宗教贞则观象权畏 尚志贤宾质友德礼策纲
守谦道正礼约拙贞恒恕 思诚恭忠义温聪孝问永 允中恭谐迪协执修济元 惟精寅清良时善忠馨熙 希孟颜曾周程宪圣哲尹 宗尧孔鲁岱濂载器岳望 鸣凤岐阳皋珂玉谦雷冈
时和中亨泰化敏霖若习 景贤星云阳彦曜辉明韶 廷瑞桂辅训谏策璧献佐 嘉猷谟言会征绩宾遇栋 光宇先岳祖裕远霁辅训 懋德勋官昭学功中昌绩 道立明亨隆传南充直纯
天衢叙秩爵民佑锡章纵 日新升章乾宣孜省跻炳 起凤元莘渭蛟岩宗濂鹏 登瀛云庸俊选岸第洲明 学颜曾诗礼易古濂程书 三省畏策聘益立谟接锡 九思畴成皋韶叙德功经
四维知教科岳聪箴勿端 以宁约忠贞宽谦恕庄敬 维翰屏宁垣城藩坤乾贞 用宾中汲光霖晦和章行 遵道义路训度礼宪约德 必达显昌成进贤诚东登 邦宁佐直光瑞柱献靖本
若璞愚拙讷虚谷冲思济 逢春时泰吉源盛辰申年 梦松鲤麟说周斗弼征熊 克宽敬谐俭勤让恭家孝 凤翔仪鸣台起池翼梧彩 际可昌泰明唐虞飞亨春`

export const GIVEN_NAMES: readonly string[] = HOUSES.split(/\s+/).flatMap(([house, ...sons]) => sons.map((son) => house! + son))

/** Those that no living man bears; all of them, when everyone is taken. */
export function unborne(names: readonly string[], officials: readonly Pick<OfficialRecord, 'name' | 'dead'>[]): readonly string[] {
  const borne = new Set(officials.map(({ name, dead }) => (dead ? '' : name.slice(1))))
  const free = names.filter((name) => !borne.has(name))
  return free.length ? free : names
}
