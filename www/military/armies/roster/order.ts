// The places of all actions in 兵马, with the word that stands there until somebody brings the action (`forAll`, `forOne`).

/** for all armies, as groups that one takes in at a glance */
export const FOR_ALL = {
  '征 调': { pickRecruitProv: '行省征兵', pickMarchProv: '行省移防', showHuishi: '传诏会师', troopDispatchAsk: '拨兵' },
  '粮 饷': { showForceFeed: '发粮补给', showForcePay: '发饷抚军', goldFeastArmy: '犒军颁金', showForceDisbandPick: '裁军遣散' },
  '军 械': { equipAutoFill: '通饬补械', showArsenal: '军械局' },
  '恩 威': { forcesFeastXun: '宴赉勋臣', xiaochangXugong: '校场叙功', forcesReview: '大阅京营', dianyanAll: '通饬点验' },
  '戍 守': { garBatchFill: '通饬补戍', showPayGrade: '饷制', toNobles: '五军府勋臣' },
  '新 军': {
    formXinjun: '编练新军',
    formXinjunFromPao: '炮营改制新军',
    formShenjiAsk: '编练神机铳营',
    formHunjunAsk: '新立一军',
    showMilSys: '兵制政略',
  },
} as const

/** beside the sentence that names what is lacking */
const REFILL = { forceReinAll: '通饬补缺' } as const

/** for the reserve camp */
export const FOR_CAMP = { reserveTrain: '督训', reserveAssignPick: '拔补诸军', reserveCullAsk: '裁汰' } as const

/** for one army in the field */
export const FOR_ARMY = {
  forceFeedOne: '专粮',
  forcePayOne: '专饷',
  showEquipAdj: '调械',
  equipGrant: '赐甲',
  forceGrowOne: '增募',
  dianyanAct: '点验清饷',
  forceReinOne: '补员',
  forceDisbandOne: '裁此军',
  forceMergeAsk: '并营',
  forceRename: '赐名',
  forceDisbandFull: '撤编',
  recruitInto: '征兵补入',
  jianjunAsk: '监军',
  forceGarDetail: '展开',
} as const

/** for a standing garrison; what an army knows too is the same row, which looks at `unit._garrison` */
export const FOR_GARRISON = {
  forceReinOne: '勾补',
  forceFeedOne: '专粮',
  forcePayOne: '专饷',
  showEquipAdj: '调械',
  forceGarTransferAsk: '调兵',
  dianyanAct: '点验',
  forceDisbandGar: '裁',
  forceDisbandGarFull: '尽裁',
  forceDisbandUnit: '撤编',
  forceGarDetail: '展开',
} as const

type KeysOf<Group> = Group extends unknown ? keyof Group : never
export type ForAll = KeysOf<(typeof FOR_ALL)[keyof typeof FOR_ALL]> | keyof typeof REFILL | keyof typeof FOR_CAMP
export type ForOne = keyof typeof FOR_ARMY | keyof typeof FOR_GARRISON

type Awaited = Record<ForAll, () => void> & Record<ForOne, (id: string) => void>
declare module '../../../core/ops' {
  interface Listed extends Awaited {}
}
