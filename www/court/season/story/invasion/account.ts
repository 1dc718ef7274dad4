import { S } from '../../../../core/state'
import { livingOfficial } from '../../../../officials/register/out-of-office'
import { cityTaken } from '../../../../realm/map/held'
import { plays } from '../who-is-there'

// How the winter ended, told by the marks that it left.

export const accountOfWinter = (): string => [plunder(), reliefArmy(), liaodong()].join('\n')

/** Nobody storms a city that he has held since an earlier raid. */
function plunder(): string {
  const { yongping } = S.flags
  const stormed = yongping || cityTaken('永平') ? '良乡、固安、香河、顺义' : '遵化、永平、迁安、滦州'
  const stay = yongping ? '，只有据着永平的没有走' : ''
  return `北兵掠遍畿辅，连破${stormed}四城，搬空了仓库，驱着人口牛羊出塞${stay}。史官给这个冬天起了名字，叫己巳之变。
队伍末尾有一头耕牛，半路挣断绳子，自己走回了村。它在烧剩的院门前站了一夜，等人来开。`
}

function reliefArmy(): string {
  switch (S.flags.manFate) {
    case 'attack':
      return '永定门外，满桂战死，朝廷辍朝一日。入殓时解开甲，背上三粒铁砂还在。那是城上自家的炮。'
    case 'reward':
      return `内帑的银子连夜分到各营。四更劫寨，去了两千人，提着首级回来两千人。${
        plays('man') ? '满桂把自己那份换了酒' : '领兵的总兵把自己那份换了酒'
      }，账册上要填用途，他填了两个字：「暖手。」`
    case 'hold_dead':
      return '满桂守了两日，第三日望见村子起火，开营杀了出去，没有回来。「不许浪战」的旨意在他怀里，折得方方正正，箭从正中穿过。'
    default:
      return plays('man')
        ? '诸军依旨扎在城根，小战三次，全师而退。满桂还活着。上一世他死在永定门外；这一世，门外的雪是干净的。'
        : '诸军依旨扎在城根，小战三次，全师而退。领兵的将官一个不少，兵部备下写讣闻的纸，拿去糊了窗。'
  }
}

function liaodong(): string {
  if (S.flags.yuanJail)
    return `诏狱里，${
      livingOfficial('yuan')?.jailed ? '袁崇焕' : '那位获罪的督师'
    }写完了最后一道疏。没有一句替自己辩，写的是宁远哪段墙该修，哪门炮不可连放。狱卒问落款填什么官，他想了想，把笔还了。往后，辽东谁来守？`
  return `广渠门外，${
    plays('yuan') ? '袁崇焕' : '关宁军'
  }两战两胜，军士替主将拔甲上的箭，拔了半个时辰。流言不攻自破。再去问那两个逃回来的太监，这回，两人说的不一样了。`
}

declare module '../../../../core/state' {
  interface Flags {
    /** what became of the relief army's general */
    manFate: 'attack' | 'reward' | 'hold_alive' | 'hold_dead'
    /** the commander of Liaodong was thrown into prison */
    yuanJail: true
  }
}
