import { inSouth } from '../../../../core/reign/south'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { _zhonglieAdd } from '../../../../military/war/martyrs/roll'
import { isTimely } from '../../../../officials/personae/timely'

const HE = '张献忠'
/** The county that had taken in a rebel, when he rises again. Who leads a band has never been taken in. */
export function askForGucheng(): void {
  const roves = Object.values(S.forces.rebels).some(({ leader, men }) => leader === HE && men > 0)
  const due = S.year === 1639 && S.quarter === 1 && !inSouth()
  if (due && !roves && isTimely({ needs: [HE], place: '襄阳府', settled: ['ruanGucheng'] })) raise('gucheng')
}

function gucheng(): Scene {
  const decided = (): void => {
    S.flags.ruanGucheng = 1
  }
  return {
    tag: '讣闻 · 谷城',
    title: '谷城殉节',
    body: '湖广急递：张献忠受抚未久，在谷城复叛。知县阮之钿抱印坐在堂上。来人索印，许他不死，他把印绶系在自己腰间，骂到没有了声音。阖门俱殁。贼烧了城门，当夜散入房县山中，官军搜了半月，拾回几只草鞋。\n县吏从灰里扒出那方印，昨日送到。印绶上打的是死结，礼部尚未敢解。恤典从厚，内帑须出四万两；从简，一口薄棺便够。',
    answers: [
      {
        t: '诏旌忠烈 · 厚恤其家（内帑-4万）',
        hint: '皇威+1、民心+1——入【忠烈录】，清议称善',
        change: { neichu: -4, authority: 1, people: 1 },
        also: () => {
          decided()
          _zhonglieAdd({ name: '阮之钿', post: '湖广谷城知县' }, '张献忠谷城再叛，抱印骂贼，阖门殉难')
        },
        said: '诏赠阮之钿太仆寺少卿，荫其弟侄入监——忠魂既慰，天下闻之泣下。',
        ms: 4600,
      },
      {
        t: '薄葬了事',
        hint: '从简——文官-1、民心-1，清议齿冷',
        change: { wenguan: -1, people: -1 },
        also: decided,
        log: '阮之钿殉谷城，薄葬了事——清议齿冷',
        said: '旌恤之典从简——言官已有微词：待死节之臣，不可如此凉薄。',
        ms: 4200,
      },
    ],
  }
}
scenes({ gucheng })

declare module '../../../../core/state' {
  interface Flags {
    ruanGucheng: 1
  }
}
