import { pick } from '../core/random'
import { longestAgo } from './memory'
import { type Hour, ZONES, type Zone } from './zones'

// How he gets there. These lines are heard more often than any others in the streets.

const OUT_OF_THE_PALACE: readonly string[] = [
  '出了玄武门的侧门，你把帽檐往下压了压，往{zone}去。',
  '玄武门的侧门开了一条缝。守门的内侍背过身去数砖，数到七，你已经走远了。去{zone}。',
  '从西华门出来，前头是一车空菜筐。你跟着走了两条街，才抬头问{zone}怎么走。',
  '在西华门外换了双旧鞋，鞋底的泥是别人踩的。往{zone}去。',
  '出东华门，随从落后二十步。他咳嗽一声，便是往{zone}该拐弯了。',
  '东华门的小旗验了腰牌，看也没看你。往{zone}去的这一路，都是不看你的人。',
]
const INTO: Readonly<Record<Zone, readonly string[]>> = {
  chaguan: [
    '先闻见茶，再看见幌子。伙计把条凳往外挪了半尺。',
    '你跟着一把长嘴铜壶进了门。壶嘴从你耳边过去，一滴没洒。',
    '茶馆里头比外头还响。你在门口站了站，等耳朵跟上来。',
    '靠柱子的那张桌空着。柱上有个钉子，正好挂帽子。',
  ],
  jiuguan: [
    '酒肆的门帘油得发亮。掀的人多，右边比左边短一截。',
    '没到门口，先踩着一地蚕豆壳。',
    '温酒的水咕嘟着。掌柜抬了抬下巴：里头还有座。',
    '有人正往外走，走了三回，又坐了回去。你从他旁边挤进去。',
  ],
  liuli: [
    '这里的伙计不招呼人，只把门口的砚台转一转，叫它向着亮处。',
    '一进街口，脚步都慢下来。人人背着手，怕碰着什么。',
    '官窑就在街背后，风里有一股烧土的气味。',
    '卖字的挪了挪镇纸，纸飘起一角，你替他按住。',
  ],
  tianqiao: [
    '锣在左边响，你往左；人往右边涌，你到了右边。',
    '一个翻跟头的从你跟前过去，说了声借光。',
    '桥下有人练嗓子。喊一声，桥上那笼鸡便跟着叫一阵。',
    '不用问路，跟着孩子跑就是。他们知道今日哪一圈最热闹。',
  ],
  zhengyang: [
    '牌楼底下人挨着人。你让一辆独轮车，车上的大葱扫了你一脸。',
    '一股油香把你拐了过去。等站定，已经在人堆当中。',
    '卖布的扯着嗓子，卖鱼的压着嗓子，你从两个嗓子中间走过去。',
    '地上的石头滑起来：有人刚泼了洗菜水，正跟隔壁赔不是。',
  ],
  badahu: [
    '胡同窄得只容一顶轿子。你贴着墙让，轿里有人道了声劳驾。',
    '拐进来，脚步便有了回声。不知哪家在调弦，总差半个音。',
    '墙头伸出一枝石榴。底下那块砖，叫人站得凹了下去。',
    '这边的门都虚掩着。门缝里漏出半句唱，又掩上了。',
  ],
  shuntian: [
    '府前的石狮子，耳朵后头叫人摸得发黑。都说摸一摸，官司能赢。',
    '离衙门越近，说话的人越少。卖烧饼的也不喊，只把炉沿敲两下。',
    '照壁前蹲着一排人。没有一个看你，看的都是那两扇门。',
    '有人凑上来问，可要写状子？看了看你的鞋，又说不像。',
  ],
}

/** What happens in the street meets him before he has sat down. */
const BEFORE_THE_DOOR: readonly string[] = [
  '{zone}的幌子已经看得见了。',
  '过了这个路口，便是{zone}。',
  '离{zone}还有半条街，你放慢了脚步。',
  '走到{zone}门口，你没有进去，先站了站。',
  '往{zone}的路上在卸煤，你绕了一段。',
]
const BY_NIGHT: readonly string[] = [
  '灯笼只照得见三步。走了许多个三步，到了{zone}。',
  '夜里去{zone}近些：不用让车。',
  '往{zone}去的路上，先听见狗，后听见梆子。',
  '随从把灯笼压低了些。前头就是{zone}。',
  '白天走惯的路，夜里像是多了两个弯。{zone}到了。',
  '走到{zone}，更鼓正好响完。',
]

function told(name: string, lines: readonly string[], zone: Zone): string {
  return lines[longestAgo([...lines.keys()], (i) => `way ${name} ${i}`, pick)]!.replace('{zone}', ZONES[zone].name.replace(' ', ''))
}
export function wayTo(zone: Zone, hour: Hour, fromPalace: boolean): string {
  if (fromPalace) return told('palace', OUT_OF_THE_PALACE, zone)
  return hour === 'night' ? told('night', BY_NIGHT, zone) : told(zone, INTO[zone], zone)
}
export const toTheDoor = (zone: Zone): string => told('door', BEFORE_THE_DOOR, zone)
