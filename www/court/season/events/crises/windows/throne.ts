import { change } from '../../../../../core/effects'
import { chance } from '../../../../../core/random'
import { inSouth } from '../../../../../core/reign/south'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { ORDERLY } from '../../../story/spring-of-1644/decision'
import { dishearten } from '../quarter/court'
import { _czOn, _czQingAlive, _czRebMen, noteWindow, rested } from '../signs'

// ---- the court reads maps, and the army is told to hurry

export function pressArmy(): boolean {
  if (!_czOn('N7') || !S.expedition || (S.authority >= 40 && S.partyHeat <= 70) || !rested('cuizhan')) return false
  noteWindow('cuizhan')
  return raise('crisis-court-presses')
}
const URGING = [
  '同日到的催战本有九道，最急的一道出自一位从未出过京城的给事中，附图一幅，山川俱全，只是南北画反了。他说，照图进兵，旬日可克。',
  '言官驳得快：等到敌疲，我师岂不先疲？同日九本，措辞各异，只有一处相同：都没有问军前还剩几日粮。',
]
function courtPresses(): Scene | undefined {
  if (!S.expedition) return
  const { genName } = S.expedition
  return {
    tag: '庙算 · 扰',
    title: '言官交章催战 · 督师请持重',
    must: true,
    body: `${genName}疏请宽限：粮未齐，路未干，敌未疲。\n${inTurn(URGING)}`,
    answers: [
      {
        t: '严旨催战，以塞清议',
        hint: '军心-4、在征诸军士气-8；党争-3',
        change: { army: -4, partyHeat: -3 },
        also: () => dishearten(8),
        said: `催战的旨意到营，${genName}跪接，起身先问粮车。言路满意，散得很早。`,
        ms: 4200,
      },
      {
        t: '付之阃外，不为遥制',
        hint: '军心+2；皇威-3、党争+3',
        change: { authority: -3, partyHeat: 3, army: 2 },
        said: `九道催本俱留中。${genName}回奏谢恩，末了只添六个字：路干了，即进兵。`,
        ms: 4200,
      },
    ],
  }
}

// ---- somebody whispers of Nanjing

export function whisperOfFlight(): boolean {
  const { flags, forces, treasury, authority, year } = S
  if (!_czOn('N8') || inSouth() || year < 1639 || flags._czNanqian || flags._czSishou || !rested('nanqian')) return false
  if (flags.jiashen) return false // the spring in which he could flee is over
  const surrounded = _czQingAlive() && forces.qing.men >= 8 && _czRebMen() >= 10
  if (!surrounded && !(treasury < 80 && authority < 35)) return false
  noteWindow('nanqian')
  return raise('crisis-move-south')
}
const WHISPERS = [
  '有大臣密奏：留都宫阙尚在，龙舟可修，请预为之备。\n次日朝上，有人高声说：国君死社稷。满殿称是，声音很齐。散朝之后，通州的船价涨了一倍，雇船的都不肯留名。',
  // 孝陵的松籽 · 留都来的家信 · 抄信的在「松」字旁画了圈
  '留都守备寄来家信，说孝陵的松树今年结籽多。递到御前，抄信的人在「松」字旁边画了一个圈。\n朝上没有人提南京。只是六部书吏近日都在打听，哪几座桥还走得了大车。',
  // 半部宋史 · 讲到高宗，改讲别的 · 人人听见没讲的一半
  '有人在御前讲史，讲到宋高宗，讲了一半，改讲别的。满殿都听见了他没讲的那一半。\n当夜工部行文问马，兵部行文问船，两边都照答了，都没有问为什么。',
  // 抄书 · 只抄盘庚迁殷 · 臣不解书
  '一位老翰林上疏，只抄了一段《尚书》：盘庚迁于殷。别的一个字也没有添。\n有人说他劝陛下走，有人说他劝百姓听话。问他本人，他说：臣只抄书，从不解书。',
  '有大臣密奏，请备南幸。写得极细：舟若干，车若干，太庙神主装几箱。末了注一笔：箱已做好。\n朝上仍是人人愿与社稷同死。只有钦天监近日被问得最勤，问的都是哪天宜出行。',
]
const moveSouth = (): Scene => ({
  tag: '社稷 · 议',
  title: '南迁之议 · 廷臣窃语',
  must: true,
  body: inTurn(WHISPERS),
  answers: [
    {
      t: '朕意已决：死守社稷，言南迁者斩',
      hint: '皇威+4、军心+3；此誓不可收回，他日京师危急，不得南幸',
      change: { authority: 4, army: 3 },
      also() {
        S.flags._czSishou = 1
      },
      log: '诏死守社稷，南迁之议遂息',
      said: '誓词刻石，立于午门之侧。通州的船价当晚便跌，雇下的船却没有一只退租。',
      ms: 4800,
    },
    {
      t: '留中不发，且观时势',
      hint: '皇威-2；此议他日还要再来',
      change: { authority: -2 },
      said: '密奏留中。留中的意思，宫里宫外各猜各的，船价没有跌。',
      ms: 3600,
    },
    {
      t: '密议南迁，预为之备',
      hint: `皇威-3；半数之机事泄，士绅-3。他日南幸，皇威多存 ${ORDERLY}`,
      change: { authority: -3 },
      also() {
        S.flags._czNanqian = 1
        const leaked = chance(0.5)
        if (leaked) change({ gentry: -3 })
        tip(
          leaked
            ? '留都修殿的工匠领了双份工钱，回家说了双份的话。事泄，缙绅争往南边置田。（士绅-3）'
            : '留都只报修了几处漏雨的殿。瓦是新的，船也是新的，无人起疑。',
          4800,
        )
      },
      log: '密议南迁，留都预为之备',
    },
  ],
})

scenes({ 'crisis-court-presses': courtPresses, 'crisis-move-south': moveSouth })
