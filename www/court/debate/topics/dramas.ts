import { marked } from '../../../core/marks'
import { chance, shuffle } from '../../../core/random'
import { S } from '../../../core/state'
import { fatherWaits } from '../../../family/person'
import { inNorth, shortOfSilver, sonToTeach, together, without } from '../grounds'
import type { Matter } from './matter'

// What the court quarrels about whatever the state of the realm: two or three a quarter.
const DRAMAS: readonly Matter[] = [
  { id: 'cc_d_guoben', men: '典礼', name: '国本余波', desc: '礼臣再疏请豫教元子，语甚切直', hot: 24, rel: ['礼部', '内阁'] },
  { id: 'cc_d_rite', men: '典礼', name: '礼法之争', desc: '郊祀仪注，两议相持不下', hot: 20, rel: ['礼部'] },
  { id: 'cc_d_yinsi', men: '弹劾', name: '互讦阴私', desc: '两臣互讦阴私，辞连宫禁', hot: 34, rel: ['监察御史', '都察院'] },
  { id: 'cc_d_fengwen', men: '弹劾', name: '风闻言事', desc: '言官风闻劾大臣，无实据而声势大', hot: 30, rel: ['监察御史'] },
  { id: 'cc_d_meiwang', men: '祥瑞', name: '藩王献媚', desc: '某藩献白兔灵芝，词极谄', hot: 10, rel: ['礼部'] },
  { id: 'cc_d_kechang', men: '人事', name: '科场微词', desc: '去岁闱榜多权贵子弟，清议有辞', hot: 27, rel: ['礼部', '都察院'] },
  { id: 'cc_d_qiufeng', men: '宫闱', name: '外戚求封', desc: '皇后之父求封伯，中旨欲下', hot: 26, rel: ['内阁', '礼部'] },
  { id: 'cc_d_kuangjian', men: '钱粮', name: '矿监复起', desc: '有珰请复矿监税使，言利甚巧', hot: 36, rel: ['户部', '内阁'] },
  { id: 'cc_d_mashi', men: '钱粮', name: '边市马价', desc: '宣大马市，马价腾踊，边臣请核', hot: 18, rel: ['户部', '兵部'] },
  { id: 'cc_d_yuedan', men: '人事', name: '月旦清议', desc: '士林月旦评上下，进退百官，柄在草野', hot: 16, rel: ['吏部', '都察院'] },
  { id: 'cc_d_neigao', men: '宫闱', name: '内侍告讦', desc: '有小珰讦其长，辞及内帑', hot: 22, rel: ['内阁', '都察院'] },
  { id: 'cc_d_kuqiong', men: '典礼', name: '老臣告归', desc: '三朝老臣疏请骸骨，情词恳切', hot: 12, rel: ['吏部', '内阁'] },
  { id: 'cc_d_hujie', men: '弹劾', name: '两臣互劾', desc: '两位大臣互上弹章，同日到案', hot: 25, rel: ['监察御史', '都察院'] },
  { id: 'cc_d_quanwuxing', men: '弹劾', name: '郎官互殴', desc: '两部郎中争执于朝房，见血', hot: 28, rel: ['都察院', '吏部'] },
  { id: 'cc_d_zongqiu', men: '司法', name: '知州纵囚', desc: '一知州私放死囚回家，刑部请治其罪', hot: 21, rel: ['刑部', '都察院'] },
  { id: 'cc_d_tingzhang', men: '司法', name: '廷杖之议', desc: '御史上疏语侵乘舆，应否廷杖，请旨', hot: 31, rel: ['刑部', '都察院', '内阁'] },
  { id: 'cc_d_jingyan', men: '典礼', name: '请开经筵', desc: '日讲之外，礼部请开大经筵，以崇圣学', hot: 14, rel: ['礼部', '内阁'] },
  { id: 'cc_d_wuguan', men: '典礼', name: '武臣进诗', desc: '总兵官进诗一首，请付史馆', hot: 13, rel: ['兵部', '内阁'] },
  { id: 'cc_d_juanqiong', men: '典礼', name: '勋戚哭穷', desc: '劝勋戚助饷，诸家具本哭穷', hot: 23, rel: ['户部', '内阁'] },
  { id: 'cc_d_cezi', men: '宫闱', name: '街头测字', desc: '术士测字语涉朝廷，已系狱', hot: 17, rel: ['内阁', '都察院'] },
]
/** What must be so before anybody quarrels about it. */
const GROUNDS: Readonly<Record<string, () => boolean>> = {
  cc_d_mashi: inNorth,
  cc_d_guoben: () => sonToTeach() && !marked('gbOut'),
  cc_d_qiufeng: fatherWaits,
  cc_d_kuangjian: together(without('kaikuang'), () => !marked('kuangshuiJin')),
  cc_d_fengwen: without('jingtai'),
  cc_d_kechang: () => S.flags.kejuHeld === S.year - 1,
  cc_d_juanqiong: shortOfSilver,
}
const heard = ({ id }: Matter): boolean => GROUNDS[id]?.() ?? true
export const someDramas = (): Matter[] => shuffle(DRAMAS.filter(heard)).slice(0, chance(0.5) ? 3 : 2)
