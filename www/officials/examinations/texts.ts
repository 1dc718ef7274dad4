import { provHeld } from '../../core/reign/lands'
import { inTurn } from '../../core/wordings'
import type { Examination } from './examination'

// What the ministries write about an examination. Each regular one has a beginning of its own.

/** One out of turn may follow the regular one within the year: it hears something else. */
export const saidAt = <T>({ year, why }: Examination, wordings: readonly T[]): T =>
  wordings[(Math.floor(year / 3) + (why ? 1 : 0)) % wordings.length]!

const OPENINGS: Readonly<Record<number, string>> = {
  1628: '登极以来头一科。会试出榜，贡士候在礼部廊下，个个在练「崇祯」二字，怕殿上手抖。练废的纸装了三筐，谁也不敢烧。',
  1631: '今科搜出的夹带，最小的一卷缝在鞋垫里，字如芝麻。那人没有中：进了场，他自己也认不出来了。',
  1634: '今科贡士，最老的一位五十三岁。看榜那日，旁人替他道喜，问他儿子中在第几。',
  1637: '今科有三位贡士同名同姓。礼部点名，一呼三应，只得加念籍贯。念完，应的还是三位。',
  1640: '会试那几日倒春寒，砚池结冰。有人把砚揣进怀里暖，墨化了，前襟黑了半幅。他就穿着这一件，等候殿试。',
  1643: '贡院的老槐今春没有发芽。都说主文运不利。看树的老军说，是上一科举子折枝讨吉利，折秃的。',
}
/** Two such examinations may fall into one year. */
const RECLUSES = [
  '诏书下到各省，访求不肯应试的遗贤。有一位走到礼部门口，先问清要磕几个头，才把行李放下。',
  '各省荐来的遗贤里，有一位走了三个月。问他为何这样久，他说，一路都有人问他，京里的米价是多少。',
  '有司荐来一位隐士，住处写着「山中」。差人找了半月，他在县城里卖药，生意还好。',
  '恩诏贴到村口，识字的只有一位老塾师。他念给众人听了三遍，第二日自己上了路。',
]

const PUPILS = [
  '榜一出，这些人便是座主的门生。再过十年，六部公文上多半是他们的名字：座主点得谁，朝堂便多了谁的人。',
  '贡士们不急着打听题目，先打听座主是谁。题目只考一日，座主要认一辈子。',
  '三十年后的阁臣，多半正站在这群人里。他们是谁的门生，今日便定了。',
  '礼部请点座主。几位老臣近日走路都慢，像是怕错过了宣旨的人。',
]
export const memorialBody = ({ year, enke, why }: Examination, where: string): string =>
  [
    why
      ? `<b>${why}。</b>${why.includes('开') ? '' : '特开恩科，'}为国求遗逸之才。`
      : enke
        ? '又到大比之年，诏以恩科行之，广取遗贤。'
        : `三年大比，又逢其期。${OPENINGS[year] ?? ''}`,
    enke && inTurn(RECLUSES),
    `贡士齐集${where}，候旨临轩。`,
    inTurn(PUPILS, '', 4),
  ]
    .filter(Boolean)
    .join('\n')

const INTAKES = [
  '吏部要人：州县缺官的公文，摞起来比堂上的椅子高。请广取四十名。\n翰林院要才：宁可十八名，个个拿得出手。吏部问，第十九名差在哪里？翰林院说，差在没有椅子。',
  '吏部请广取四十名：人多，总有几个肯去云南的。\n翰林院请止取十八名：肯去云南的，往年也不在前十八。',
  '吏部要人：有些县，大堂的鼓落了灰。请广取四十名。\n翰林院要才：十八名足矣。今日多收一篇空话，二十年后便多一位说空话的堂官。',
  '吏部备了四十套冠带，高矮都量过了，请广取。\n翰林院只圈了十八个名字。有两个圈画得重，纸背也看得见。',
]
/** The window comes back after the examiner's: it says the same again. */
export const intakeBody = (exam: Examination): string =>
  saidAt(
    exam,
    INTAKES.filter((words) => !words.includes('云南') || provHeld('云南')),
  )

const RANKING_NOTES = [
  [
    '边事、钱粮、吏治，诸贡士之对俱在御前。<b>谁当第一？</b>',
    '第一已定，余卷还摊在案上。<b>谁居其次？</b>',
    '只剩一个位子。<b>此外的人，都只叫「进士」。</b>',
  ],
  [
    '读卷官退到屏风外头，咳嗽也在外头咳。<b>谁当第一？</b>',
    '榜首的名字，墨还没有干。<b>谁居其次？</b>',
    '灯换过一回了。<b>最后一个有名次的，给谁？</b>',
  ],
  ['弥封已拆，名字都是头一回见。<b>谁当第一？</b>', '有一份写得稳，有一份写得险。<b>谁居其次？</b>', '鼎有三足，还缺一足。<b>点谁？</b>'],
]
export const rankingNote = (exam: Examination): string => saidAt(exam, RANKING_NOTES)[exam.picked.length]!

/** A failed candidate accuses one who passed. */
export const graftBody = (accused: string, ability: number, examiner: string): string =>
  [
    `落第举子拦住都察院的轿子，告<b>${accused}</b>（才 ${ability}）私通${examiner}家。卷末涂改三处，涂掉的都是没有写错的字。状中说，那三团墨是记号：一团一百两。`,
    '科道请即日覆试。礼部怕的是另一层：他若考得好，往后谁信告状的；他若考不好，往后谁信礼部。',
  ].join('\n')

// ---- the soldiers

const CONTESTS = [
  '四方骁勇齐集校场，较弓马，试刀石。头一日射坏九个箭靶。次日兵部来领修靶的钱，报的是十九个。',
  '弓马、刀石、策论三场较毕，应试的骁勇都候在校场。三百斤的石锁，举得起的有五人，放得轻的只有一个。',
  '各省送来的好汉，弓马较过，刀石试过，末一场考策论。全场最静，只听见磨墨。有一位把墨磨断了。',
  '应试的骁勇里，有一位是送哥哥来的。哥哥落了第，他还在场上：没有人告诉他可以走。',
  '石锁换了新的。旧的那只，上一科有人举着走出校场，至今没有还。',
] as const
const FIRST_CONTEST =
  '武科历来不赐殿试，今科是头一回。兵部初榜黜了舞得动百斤刀的，取了策论写得工整的。陛下命当面重较，榜首才换作王来聘。校场的沙，为他那口刀垫厚了两寸。'

export function contestBody(exam: Examination, first: boolean, inWar: boolean): string {
  const war = inWar ? '<p><b>军兴之年</b>——大兵在野、失地未复，兵部请加录二员以应急需。</p>' : ''
  return `<p>${first ? FIRST_CONTEST : saidAt(exam, CONTESTS)}</p>${war}`
}
