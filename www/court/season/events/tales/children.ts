import { _q4Now } from '../../../../core/calendar'
import { ops } from '../../../../core/ops'
import { chance, random } from '../../../../core/random'
import { _onceMark } from '../../../../core/reign/once'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, S } from '../../../../core/state'
import { _princeTalentCap } from '../../../../family/children/growth'
import { crownPrince, princeAge, princeDies, princeOf, princes } from '../../../../family/children/house'
import type { PrinceRecord } from '../../../../family/person'
import { livesAtHome } from '../tables/present'
import { tales } from './tale'

// The emperor's sons and grandsons, in every reign.

export const CHILDREN = tales({
  // 周岁 · 乳母把书往前挪了半尺 · 他把书压在肚子底下
  mm_zhuazhou: {
    w: 2,
    tag: '宫闱 · 储君',
    title: '东宫抓周',
    due() {
      const child = princes().find((prince) => princeAge(prince) === 1 && !prince._once?.zhuazhou)
      return !!child && [child.id]
    },
    tell(id) {
      const child = princeOf(id)
      return (
        child && {
          body: `${child.name}周岁，席上摆了书、弓、金印，还有一块糕。满殿屏着气，乳母悄悄把书往前挪了半尺。\n他爬过去，把书压在肚子底下，伸手去够后头的东西。`,
          answers: [{ t: '任其自取', hint: '文治、武功、康健，看他抓着哪一样', also: () => choose(child) }],
        }
      )
    },
  },

  // 缰绳 · 拖了二十步，先问父皇知道没有 · 太子 · 要看今夜
  mm_zma: {
    tag: '宫闱 · 惊',
    title: '太子坠马',
    due() {
      const heir = crownPrince()
      return !!heir && livesAtHome(heir) && rides(heir) && [heir.id]
    },
    tell(id) {
      const heir = crownPrince()
      if (heir?.id !== id) return
      const price = Math.min(3, S.neichu)
      return {
        body: `${heir.name}从马上跌下来，手还攥着缰绳，拖出去二十步才停。抬回来时人是醒的，头一句问的是：「父皇知道了么？」\n太医摸过骨头，说没有断。又说，要看今夜。`,
        answers: [
          {
            t: '祷于太庙，诏天下名医',
            hint: '熬得过今夜，也要养上大半年；熬不过，国本又虚',
            change: { neichu: -price },
            also: () => watchTheNight(heir),
          },
        ],
      }
    },
  },

  // 手指 · 孩子抓住陛下的手指，谁也不敢掰 · 皇孙
  mm_huangsun: {
    w: 2,
    tag: '宫闱 · 喜',
    title: '皇孙满月',
    due() {
      const father = princes().find((prince) => livesAtHome(prince) && prince.sonQ !== undefined && _q4Now() - prince.sonQ <= 1)
      return !!father && [father.id]
    },
    tell(id) {
      const father = princeOf(id)
      if (!father) return
      const { name } = father
      return {
        body: `${name}府里的孩子满月，抱进宫来请安。${name}跪得很小心，两只手端着，像端一碗满水。\n孩子醒了，抓住陛下一根手指，抓了一顿饭的工夫，谁也不敢去掰。`,
        answers: [
          {
            t: '亲书祝文，厚赏其府',
            hint: '祝文自己写，不叫翰林代笔',
            change: { neichu: -2, harem: 2 },
            said: '祝文改了四遍才称意。送去的时候，孩子睡着了。',
          },
          { t: '依例行赏', hint: '金锁一把，绢十匹', said: '礼部照例送去金锁与绢。' },
        ],
      }
    },
  },

  // 修伞的 · 追了三条街，伞掉了一路 · 皇子 · 奴才说殿下不知道，殿下也说不知道
  mm_huangzi_law: {
    tag: '宫闱 · 惊',
    title: '皇子不法',
    due() {
      const heir = crownPrince()
      const idle = princes().find((prince) => livesAtHome(prince) && prince !== heir && princeAge(prince) >= 14)
      return !!idle && [idle.id]
    },
    tell(id) {
      const prince = princeOf(id)
      if (!prince) return
      const { name } = prince
      return {
        body: `${name}府里的奴才当街拖走一个姑娘。她爹是修伞的，追了三条街，伞掉了一路。巡城御史把人追了回来。\n奴才说，殿下不知道。${name}也说，不知道。`,
        answers: [
          {
            t: '廷杖其奴，切责皇子',
            hint: '打给他看',
            change: { authority: 1 },
            more: '其人望-4',
            also() {
              prince.prestige ??= 30
              loss(prince, 'prestige', 4, 5)
            },
            said: `四个奴才各杖六十，${name}站在阶上看完了。修伞的领女儿回去，伞没有去捡。`,
          },
          {
            t: '罚俸了事',
            hint: '三个月的俸，抵一个不知道',
            change: { wenguan: -1 },
            said: '罚俸三月。言官说，从此人人晓得，当街拖人是什么价。',
          },
        ],
      }
    },
  },
})

const rides = (prince: PrinceRecord): boolean => princeAge(prince) >= 8 && princeAge(prince) <= 60

/** What he takes stays with him: a book is left lying when he can learn no more at his age. */
function choose(child: PrinceRecord): void {
  _onceMark(child, 'zhuazhou')
  const lot = random()
  child.talent ??= 40
  const learns = Math.min(6, Math.floor(_princeTalentCap(child) - child.talent))
  if (lot < 0.4 && learns > 0) {
    child.talent += learns
    tip(`他够了一圈，坐下来，把肚子底下那本书抽出来，啃了一角。（文治+${learns}）`, 4200)
  } else if (lot < 0.7) {
    child.martial ??= 30
    gain(child, 'martial', 6, 95)
    tip('他扯住弓弦弹了一下，自己先吓了一跳，又弹一下。（武功+6）', 4200)
  } else {
    child.health ??= 70
    gain(child, 'health', 8)
    tip('他两手抓满了糕。太医说，能吃便是福。（康健+8）', 4200)
  }
}

function watchTheNight(heir: PrinceRecord): void {
  if (chance(0.75)) {
    heir.health ??= 70
    loss(heir, 'health', 10, 20)
    return tip('天快亮时他要水喝。守着的人，一时都站不起来。（康健-10）', 4200)
  }
  princeDies(heir, '坠马薨')
  S.log.push(`皇太子${heir.name}坠马，薨`)
  tip(`${heir.name}没有等到天亮。`, 4200)
  ops._taiziDied(heir)
}
