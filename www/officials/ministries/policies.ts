import type { Bureau } from '../../core/reign/record'
import { inSouth } from '../../core/reign/south'
import { own } from '../../core/state'

// What a ministry can be ordered to do for some years, one thing at a time.

export interface MinistryPolicy {
  id: string
  name: string
  /** silver, paid once at the start */
  cost: number
  /** its term in quarters */
  dur: number
  /** a motto, then what it does */
  desc: string
}

export const LIUBU_POLICIES = {
  吏: [
    {
      id: 'kaocheng',
      name: '考成法',
      cost: 6,
      dur: 8,
      get desc() {
        const review = inSouth() ? '' : '每年大考外任治绩：优者破格议迁（历练加进）、劣者记过议黜（墨吏径行镌职）；'
        return `立限考成、诸事稽核——百官贪墨每季-1；${review}文官好感-1/季`
      },
    },
    { id: 'yanlu', name: '大开言路', cost: 4, dur: 6, desc: '优容直臣、广开言路——民心+1/季，皇威-1/季' },
    { id: 'jingcha', name: '京察大计', cost: 5, dur: 3, desc: '考察京官、汰其墨者——最墨之臣每季贪墨-6，政成之日黜落巨蠹；党争烈度+2/季' },
    { id: 'xingqu', name: '行取推升', cost: 4, dur: 6, desc: '行取能吏、推升有功——才具七十以上者忠诚+2/季，国库-2万/季' },
    { id: 'zhengpi', name: '征辟遗贤', cost: 5, dur: 8, desc: '诏举山林遗逸、故老贤才——民心+1/两季；政成之日，得遗贤数名入朝（才具在七十五以上）' },
    { id: 'cairong', name: '裁革冗官', cost: 5, dur: 6, desc: '核汰冗员、省其俸廪——国库+2万/季，百官忠诚-1/季（被汰者怨）；政成之日，国库+20万' },
  ],
  户: [
    { id: 'qingzhang', name: '清丈田亩', cost: 8, dur: 8, desc: '清丈隐田、核实赋额——岁入+4%，士绅-2/季' },
    { id: 'juanmian', name: '蠲免逋赋', cost: 5, dur: 6, desc: '蠲免积年逋赋——民心+1/季，国库-3万/季' },
    { id: 'kaizhong', name: '开中折色', cost: 5, dur: 8, desc: '招商中盐、折色实边——国库+3万/季、漕粮+2/季，士绅-1/季' },
    { id: 'junyao', name: '均徭编审', cost: 4, dur: 6, desc: '编审均徭、苏息小民——民心+1/季、国库+1万/季' },
    { id: 'juanna', name: '捐纳事例', cost: 2, dur: 6, desc: '开捐纳、鬻虚衔——国库+6万/季；然仕途既滥，民心-1/季、百官贪墨+1/两季' },
    { id: 'zhuquan', name: '铸钱足国', cost: 6, dur: 8, desc: '开局铸钱、子母相权——国库+3万/季；政成之日新钱大行，国库+30万，然钱滥伤民，民心-2' },
  ],
  礼: [
    { id: 'jingbiao', name: '旌表孝义', cost: 3, dur: 8, desc: '旌表节孝、养老恤孤——民心+1/两季，士绅+1/季' },
    { id: 'shexue', name: '兴办社学', cost: 6, dur: 10, desc: '府州县广设社学——政成之日，在朝新进之才俱进' },
    { id: 'chongxue', name: '尊崇正学', cost: 3, dur: 6, desc: '表章程朱、崇奖廉节——文官+1/季、东林诸臣忠+2/季，党争烈度+1/季' },
    { id: 'kuanzong', name: '宽恤宗室', cost: 4, dur: 8, desc: '核减滥封、宽恤贫宗——宗禄节浮费，国库+2万/季，皇威-1/季' },
    { id: 'engke', name: '增广恩科', cost: 6, dur: 8, desc: '增广解额、广收寒畯——士绅+1/季；政成之日恩科放榜，得新进之士二至五名' },
    { id: 'jingeng', name: '亲耕亲蚕', cost: 3, dur: 8, desc: '天子亲耕籍田、中宫亲蚕——天下知朝廷重农恤民：民心+1/两季、皇威+1/两季' },
  ],
  兵: [
    { id: 'tairuo', name: '汰弱留强', cost: 6, dur: 6, desc: '汰老弱、并精壮——每季节饷4万，军心-1/季' },
    { id: 'changkao', name: '常犒之制', cost: 5, dur: 8, desc: '季犒三军以为常——军心+1/季，国库-4万/季' },
    { id: 'qingtun', name: '清查屯田', cost: 6, dur: 8, desc: '清屯还军、籽粒归伍——漕粮+3/季，军门诸将忠-2/季' },
    { id: 'yuebing', name: '简练兵卒', cost: 5, dur: 8, desc: '教场常操、技勇日进——军心+1/季，国库-3万/季' },
    { id: 'yanwu', name: '演武会操', cost: 6, dur: 6, desc: '诸营会操、较阅骑射——军心+1/季、诸军补给+2/季，国库-5万/季' },
    { id: 'zhengxie', name: '整饬军械', cost: 6, dur: 6, desc: '核验军器、追比窳败——军械成色+2/季，国库-4万/季；政成之日成色再+5' },
  ],
  刑: [
    { id: 'shenxing', name: '慎刑省罚', cost: 3, dur: 8, desc: '慎用重典、清理冤狱——民心+1/两季，各省动乱-1/季' },
    { id: 'yanjun', name: '严刑峻法', cost: 4, dur: 6, desc: '重典治乱——各省动乱-2/季，民心-1/季' },
    { id: 'qiushen', name: '朝审慎决', cost: 3, dur: 8, desc: '朝审覆核、矜疑得释——民心+1/两季、动乱-1/两季，国库-1万/季' },
    { id: 'jingtai', name: '约束台谏', cost: 4, dur: 6, desc: '弹章须实、风闻禁奏——党争烈度-2/季，皇威-1/季' },
    { id: 'jinbao', name: '禁革苞苴', cost: 4, dur: 6, desc: '禁馈送、绝请托——百官贪墨-1/季；然馈送既绝，文官-1/季、宦官-1/季' },
    { id: 'jidao', name: '厂卫缉盗', cost: 5, dur: 6, desc: '敕厂卫缉捕江洋积盗——各省动乱-2/季、耳目+1/季；缇骑所过鸡犬不宁，民心-1/季' },
  ],
  工: [
    { id: 'jieshen', name: '节慎库制', cost: 4, dur: 10, desc: '营缮归一、料价核实——在建诸工每岁秋季抢进一季' },
    { id: 'hegong', name: '大兴河工', cost: 8, dur: 8, desc: '修河筑堤、疏漕利运——漕粮+5/季，国库-5万/季' },
    { id: 'zhuqi', name: '增铸火器', cost: 6, dur: 6, desc: '设厂增铸、匠作精进——军心+1/季、国库-4万/季；政成之日格致点+1' },
    { id: 'xiuyuan', name: '缮修城垣', cost: 5, dur: 8, desc: '缮城浚池、烽堞一新——各省动乱-1/季，国库-3万/季' },
    { id: 'kaikuang', name: '开矿榷山', cost: 4, dur: 8, desc: '遣使开矿、榷其山泽——国库+5万/季；然矿使四出、地方骚然，民心-1/季、士绅-1/季' },
    { id: 'cangzhen', name: '广建仓赈', cost: 6, dur: 8, desc: '郡县广设常平仓、积谷备荒——漕粮+2/季、民心+1/两季；政成之日，漕粮+20万石' },
  ],
} as const satisfies Readonly<Record<Bureau, readonly MinistryPolicy[]>>
export type PolicyId = (typeof LIUBU_POLICIES)[Bureau][number]['id']
type Policy = MinistryPolicy & { id: PolicyId }

export const policiesOf = (board: Bureau): readonly Policy[] => LIUBU_POLICIES[board]
/** The ministry's policy of that name; a save may name one that nobody knows. */
export const policyOf = (board: string, id: string | undefined): Policy | undefined =>
  (own<readonly Policy[]>(LIUBU_POLICIES, board) ?? []).find((policy) => policy.id === id)

/** What the quarters bring, without the motto. */
export const worksBy = ({ desc }: MinistryPolicy): string => desc.split('——')[1] ?? desc
