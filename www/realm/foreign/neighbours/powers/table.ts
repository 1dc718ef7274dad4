// The powers around the realm, in the order in which the quarter visits them.

interface Beginning {
  power: number
  stab: number
  rel: number
  trend: number
}
const row = (power: number, stab: number, rel: number, trend: number): Beginning => ({ power, stab, rel, trend })

export const SIYI_BASE = {
  后金: row(68, 80, -85, 2),
  朝鲜: row(28, 62, 65, -1),
  察哈尔部: row(40, 45, -30, -3),
  土默特部: row(32, 50, 20, -2),
  喀尔喀蒙古: row(26, 55, 10, 0),
  日本: row(45, 75, 0, 1),
  俄罗斯沙皇国: row(22, 70, -10, 1),
  卫拉特蒙古: row(30, 68, -5, 1),
  缅甸: row(34, 55, -10, 0),
  安南: row(36, 40, 15, 0),
  暹罗: row(30, 45, 25, 0),
  叶尔羌汗国: row(30, 60, -5, 0),
  和硕特汗国: row(24, 60, 5, 2),
  乌思藏: row(18, 50, 10, 0),
} as const satisfies Record<string, Beginning>
export type Power = keyof typeof SIYI_BASE

/** Whoever is of one kin takes fright when one of them is conquered. */
export const SIYI_CIRCLE: Readonly<Record<string, readonly string[]>> = {
  meng: ['察哈尔部', '土默特部', '喀尔喀蒙古', '卫拉特蒙古', '和硕特汗国', '乌思藏'],
  west: ['叶尔羌汗国'],
  nan: ['缅甸', '安南', '暹罗'],
}
export const SIYI_CIRCLE_NAME: Readonly<Record<string, string>> = { meng: '漠南漠北诸部', west: '西域诸国', nan: '南海诸邦' }

interface Factions {
  war: readonly string[]
  peace: readonly string[]
}
/** Who speaks for war in its council, and who for peace. The first of each is shown, and no death ends it. */
export const SIYI_FACTIONS: Readonly<Record<Power, Factions>> = {
  后金: { war: ['八旗诸将', '阿济格', '多尔衮'], peace: ['沈阳书房', '代善', '宁完我'] },
  朝鲜: { war: ['成均馆儒生', '金尚宪'], peace: ['备边司', '崔鸣吉', '译官'] },
  察哈尔部: { war: ['帐前诸将'], peace: ['随营喇嘛', '苏泰'] },
  土默特部: { war: ['诸台吉'], peace: ['大召喇嘛'] },
  喀尔喀蒙古: { war: ['东路诸台吉'], peace: ['额尔德尼召僧众'] },
  日本: { war: ['九州诸大名'], peace: ['江户老中', '长崎奉行'] },
  俄罗斯沙皇国: { war: ['哥萨克头目'], peace: ['外务衙门'] },
  卫拉特蒙古: { war: ['准噶尔部'], peace: ['四部会盟'] },
  缅甸: { war: ['象军诸将', '王弟'], peace: ['勃固商贾', '僧王'] },
  安南: { war: ['升龙诸将', '郑梉'], peace: ['黎朝旧臣', '会安商贾'] },
  暹罗: { war: ['宫卫诸将', '六坤守臣'], peace: ['港务大臣'] },
  叶尔羌汗国: { war: ['黑山派'], peace: ['白山派', '各城伯克'] },
  和硕特汗国: { war: ['诸台吉'], peace: ['进藏喇嘛'] },
  乌思藏: { war: ['后藏宗本'], peace: ['扎什伦布寺'] },
}
