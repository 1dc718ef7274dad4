import type { EnemyArmy } from '../../military/register/army'

// Who holds what in autumn 1645, whichever court the player takes.

export const NM_QING: EnemyArmy = {
  ...{ name: '清军', leader: '摄政王多尔衮', men: 22, supply: 78, support: 60 },
  note: '八旗为骨，绿营为肉，降官为爪牙。每下一城，先到的是告示，次到的是旧同僚的家信，兵总在最后。',
}

interface Held {
  mark: 'occupied' | 'watcher' | 'daxi' | 'holland'
  /** how it stands there */
  note: string
}
export const NM_PROV_STATE: Readonly<Record<string, Held>> = {
  '京师(北直隶)': {
    mark: 'occupied',
    note: '幼主坐在乾清宫，多尔衮摄政。六部书办多半还在原处办公，只是早上拜的不是从前那一位。',
  },
  山东: { mark: 'occupied', note: '清廷的巡抚驻济南，运河已通。曹州的乡兵钻在榆园地道里，白天种地，夜里换村子。' },
  山西: { mark: 'occupied', note: '旧将姜瓖替清廷看着大同。太行山里还有寨子，逢集便下山，拿山货换盐。' },
  河南: { mark: 'occupied', note: '总兵金声桓的绿营驻在这里。黄河南岸，走三十里才见一缕烟；新任知县先要募人来当百姓。' },
  陕西: { mark: 'occupied', note: '清总督驻西安。李自成的散兵退在秦岭，冬天下山借粮，借条上仍写永昌年号。' },
  南直隶: { mark: 'occupied', note: '洪承畴开府南京，总兵李成栋弹压各府。太湖里还有义兵，芦苇深处的灯，每夜换一个地方。' },
  辽东: { mark: 'occupied', note: '清廷根本之地。沈阳的宫殿日日有人洒扫，八旗的家眷、粮马都在城中，防得最严，最难打。' },
  湖广: { mark: 'watcher', note: '两军隔着洞庭相持，长沙是我们的，武昌是他们的。湖上的渔户，两边都来收过鱼税。' },
  四川: { mark: 'daxi', note: '张献忠据成都，称大西皇帝，开科取士，也杀士子。各处寨子闭了门，来兵先问是哪一家的。' },
  台湾府: { mark: 'holland', note: '红毛据大员筑城，扼着海港。漳泉人过海垦田，按人头缴税，鹿皮一船一船运去日本。' },
}
