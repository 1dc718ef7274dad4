import { html, type Markup } from '../../../../core/markup'
import { southernScenario } from '../../../../core/reign/south'
import { own, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import type { Known, Tier } from './known'

// How far the secret police see, and what their scouts bring home from lands without an army at our gates.

export const sight = (tier: Tier, words: string): Markup =>
  html`<b class="${tier === 1 && 'down'}">${tier === 1 ? '厂卫羸弱' : '厂卫粗备'}（${Math.round(S.intel)}）</b>——${words}`

export function sightLine({ name, tier }: Known): Markup {
  if (tier === 3) return html`<p class="entry"><b>厂卫探实（${Math.round(S.intel)}）</b>——${scouted(name)}</p>`
  const words = tier === 1 ? '细作未入其国，彼邦虚实如雾里看花。' : '探报止得约数，未能详实。'
  return html`<p class="entry ${tier === 1 && 'red'}">${sight(tier, words)}欲知虚实，当振厂卫。</p>`
}

function scouted(land: string): string {
  const line = own(LINES, land)
  if (line) return line
  if (land === '台湾')
    return southernScenario() || S.year > 1642
      ? '侦红毛据大员、筑热兰遮城；鸡笼西人已于壬午被逐，全岛尽归荷馆'
      : '侦大员红毛筑城互市，鸡笼西人分据北港；闽船私赴者众'
  if (MONGOL_LANDS.includes(land)) return S.fanbu >= 60 ? '彼既受我羁縻，别家使者至而不纳' : '侦其部落首鼠两端，谁家茶布多，便向着谁'
  return '侦其商队往来，绢马不绝——道路辽远，探报多阙'
}
const LINES: Readonly<Record<string, string>> = {
  土默特部: '侦其归化城互市之心未绝，而台吉不问茶布来自谁家',
  卫拉特蒙古: '侦其诸部争牧，与喀尔喀时有仇杀，距边尚远',
  和硕特汗国: '侦其部众出没青海、康区，茶马之外罕通声教',
  俄罗斯沙皇国: '侦其沿河立寨，一年向东一站，绝域不相闻问',
  朝鲜: '侦其国中斥和、主和两派相争——心向大明，而惮于兵祸',
  日本: '侦其海禁日严，唐船多泊长崎一港——白银外流，彼亦患之',
  琉球: '侦其兼贡萨摩而事明之心不改，贡使岁望风汛',
  渤泥: '侦其珠贝燕窝随西洋舶北运，酋首疏封而贡市未绝',
  丹老: '侦暹罗外海岛民渔采，番舶候风停丹那沙林一带',
  爪哇: '侦巴达维亚红夷兵船出没，马打蓝与之争利爪哇海',
  苏门答腊: '侦亚齐称雄海峡西口，荷人商馆已嵌其沿岸',
  吕宋: '侦马尼拉大船载番银至，闽商辐辏亦时有封港之警',
  安南: '侦其郑阮相攻方酣，无暇北顾',
  缅甸: '侦其东吁蚕食土司，渐迫滇西',
  暹罗: '侦其贡舶候风，将发阿瑜陀耶',
  波斯: '侦其商队岁至西域，以马易茶，道路阻远',
}
