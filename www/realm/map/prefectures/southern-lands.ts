import { prefecturesOf } from './prefecture'

export const ANNAM = prefecturesOf('安南', '安南·郑主', {
  昇龙: { modern: '今越南河内', note: '姓黎的住在宫里当皇帝，姓郑的在宫外管钥匙。' },
  海阳: { modern: '今越南海防、海阳' },
  山南: { modern: '今越南兴安、南定', note: '宪铺街上卖生丝，讨价还价用漳州话。' },
  清华: { modern: '今越南清化', note: '黎太祖葬在蓝山，他的剑说是还给了湖里的龟。' },
  乂安: { modern: '今越南义安、河静', note: '郑家的战象养在江北，专等旱季水浅。' },
  太原: { modern: '今越南太原' },
  高平: { kind: '安南·莫氏', modern: '今越南高平', note: '莫家丢了京城，凭大明一纸公文，保住这座山城。' },
  顺化: { kind: '安南·阮主', modern: '今越南顺化', note: '阮主不再往北交租，两家的炮已在日丽海口响过。' },
  广南: { kind: '安南·阮主', modern: '今越南会安、归仁一带', note: '会安有座带屋顶的桥，一头供石猴，一头供石狗。' },
})

export const SIAM = prefecturesOf('暹罗', '暹罗', {
  阿瑜陀耶: { modern: '今泰国大城', note: '王宫的卫队里有几百日本武士，队长叫山田长政。' },
  彭世洛: { modern: '今泰国彭世洛', note: '纳黎萱的斗鸡赢过缅甸王子，本地公鸡从此涨价。' },
  呵叻: { modern: '今泰国呵叻' },
  洛坤: { modern: '今泰国洛坤' },
  北大年: { modern: '今泰国北大年', note: '女王当国，岸边大炮说是海盗林道乾铸的。' },
})

export const BURMA = prefecturesOf('缅甸', '缅甸', {
  阿瓦: { modern: '今缅甸曼德勒一带' },
  东吁: { modern: '今缅甸东吁' },
  勃固: { modern: '今缅甸勃固、仰光', note: '佛郎机人偷大铜钟去铸炮，钟太重，连船沉了江。' },
  '清迈（兰纳）': { modern: '今泰国清迈' },
  掸邦诸土司: { modern: '今缅甸掸邦', note: '宝井的红宝石大的归王，矿工便盼着挖到小的。' },
  妙乌: { kind: '阿拉干', modern: '今缅甸若开邦妙乌', note: '敌兵围到城下，守军打开水闸，平地成了湖。' },
})

export const LUZON = prefecturesOf('吕宋', '西班牙', {
  '马尼拉（吕宋）': { modern: '今菲律宾马尼拉', note: '墨西哥银船一年一到，船误了期，满城都赊账。' },
  吕宋内陆: { modern: '今菲律宾吕宋岛北部', note: '山民把稻田一层层砌进云里，收税的爬到半腰折回。' },
})

export const MALACCA = prefecturesOf('满剌加', '葡萄牙', {
  满剌加: { modern: '今马来西亚马六甲', note: '旧王宫拆下的石头砌了炮台，剩的又砌了教堂。' },
})

export const JAVA = prefecturesOf('爪哇', '荷兰', {
  巴达维亚: { modern: '今印度尼西亚雅加达', note: '荷兰人请苏鸣岗管华人，收人头税先从他家收起。' },
})

export const SUMATRA = prefecturesOf('苏门答腊', '亚齐', {
  亚齐: { modern: '今印度尼西亚亚齐', note: '苏丹的胡椒不零卖，过秤时旁边站着战象。' },
})
