import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, S } from '../../../../core/state'
import { inTurn, isFresh } from '../../../../core/wordings'
import { _ccOfficers, _inOffice, atCourt } from '../../../../officials/offices/at-court'
import { inPerson } from '../../../../officials/punishment/face'
import { _isWuOfficial, isEunuch } from '../../../../officials/register/calling'
import { courtier } from '../../../../officials/register/courtiers'
import { nameOf } from '../../../../officials/register/names'
import { addGrief } from '../../../../officials/secret-police/framing/grief'

// A minister is said to buy what the inner court knows.

export function suspectCollusion(): void {
  if (S.flags._tjNtQ === stampNow() || !chance(0.13)) return
  S.flags._tjNtQ = stampNow()
  // it is told of houses and servants in the capital, and of men whom the emperor hears
  const outside = _ccOfficers().filter((official) => _inOffice(official) && !isEunuch(official) && !_isWuOfficial(official))
  if (!outside.length) return
  const first = pick(outside)
  const others = outside.filter((official) => official !== first)
  const suspect = isFresh(`通${first.id}`) || !others.length ? first : pick(others) // he may just have been cleared of it
  raise('collusion', suspect.id)
}

interface Rumour {
  seen: (name: string) => string
  true: (name: string) => string
  false: (name: string) => string
  left: string
}
const RUMOURS: readonly Rumour[] = [
  {
    seen: (name) =>
      `每月初三，${name}的管家到城西道观进香，宫里一个小火者也去。两人不交一言，各带一把伞进门，各拿对方的一把出门。\n缇骑守了三回，三回都是晴天。`,
    true: (name) => `伞柄是空的，里头卷着会票。抄得银十五万两入太仓；${name}只求把伞留下，说是祖上的。`,
    false: () => '两把伞都劈开了，竹子是实心的。管家淋着雨回的家——偏是那天，下雨了。',
    left: '此事不问。下月初三，道观门口多了三个卖伞的。',
  },
  {
    seen: (name) => `${name}家的厨子每旬进宫送一担酱菜，御膳房并不缺酱菜。坛子当天送还，比来时还沉。\n缇骑去尝过，说确是酱菜。`,
    true: () => '坛底有夹层，一层是银，一层是纸，抄着昨日御前的话。抄得银十五万两入太仓；御膳房从此自己腌菜。',
    false: () => '坛子砸了十一只，夹层里是盐。厨子说，压了盐，瓜才脆。',
    left: '此事不问。酱菜照送，御膳房的人多添了一碗饭。',
  },
  {
    seen: (name) => `${name}的密揭午后才封口，掌灯时司礼监已有人背得出第二行。问从何处听来，答：猜的。\n厂卫查了记档，此人这个月猜中了六回。`,
    true: () => '猜题的小火者供出月钱几何、谁家所给。抄得银十五万两入太仓；他说第七回也猜着了，猜的是今日。',
    false: (name) => `密揭的草稿，是${name}自己落在轿里的。轿夫拿去糊了灯笼，满街都看得见。`,
    left: '此事不问。下一道密揭还没写，已有人说写得好。',
  },
  {
    seen: (name) => `${name}养的鸽子，日落前总少一只；御花园的老内侍说，园里每晚多一只，天不亮又没了。\n缇骑在墙外站了五夜，仰得脖子疼。`,
    true: () => '第六夜落了大雨，鸽子飞不动，脚上的竹管却封着蜡。抄得银十五万两入太仓；鸽子救活了，不肯走。',
    false: () => '鸽子飞进园子，是去找另一只鸽子。老内侍求把它们留下，园里太静。',
    left: '此事不问。后来御花园里添了四只小鸽子。',
  },
  {
    seen: (name) => `${name}近来奏对，陛下才皱眉，他已改口；陛下想留膳，他先说不饿。\n有人看见，御座后头那扇屏风，添了一双不该有的靴子。`,
    true: () => '屏风后的内侍以咳嗽为号：一声可，两声不可。抄得银十五万两入太仓；那几日宫里伤风的都不敢咳。',
    false: () => '靴子是修屏风的匠人落下的，他赤脚回的家，不敢来要。至于改口，同僚说，他在家也这样。',
    left: '此事不问。屏风挪近了一尺，说是挡风。',
  },
  {
    seen: (name) =>
      `${name}家的老人做寿，来贺的外官送到二门；有个卖花的老婆子，一直请进内室，坐了一个时辰。\n她的花篮空着来，空着走。厂卫认得她：乾清宫一个管事的干娘。`,
    true: () => '篮底夹着礼单，花名便是人名，牡丹最贵。抄得银十五万两入太仓；老婆子如今真卖花了。',
    false: () => '两位老人当年是一条船进的京，四十年没见。说了一个时辰，说的都是那条船。',
    left: '此事不问。第二年做寿，请进内室的有六个。',
  },
  {
    seen: (name) => `宫里谁失了势，谁要升，${name}总早三日知道：失势的，他不再回礼；要升的，他先去探病。\n上月他探了一个没病的人。昨日那人升了。`,
    true: (name) => `一个司礼监随堂替他通气，每报一名，得银二百。抄得银十五万两入太仓；${name}这回没能早三日知道。`,
    false: (name) => `那人确实病着，只是瞒了众人，怕误了升迁。${name}带去的是一包陈皮。`,
    left: '此事不问。如今他一出门探病，满街的人跟着备礼。',
  },
  {
    seen: (name) => `宫里改旧袍，都送城南一家裁缝铺；${name}有件袍子也在那里，改了九回，还没有改好。\n缇骑数过：每改一回，他次日奏对便准一分。`,
    true: () => '拆开来，夹层里字条九张，缝得比袖口还细。抄得银十五万两入太仓；裁缝说，他只认针脚，不认字。',
    false: () => '袍子拆成了十一片，里头只有棉花。裁缝说，这位老爷年年发福，又舍不得做新的。',
    left: '此事不问。裁缝铺添了两个伙计，都不会拿针。',
  },
]

/** Whoever takes less has nothing to buy it with. */
const TAKES = 10
function collusion(id: string): Scene | undefined {
  const official = courtier(id)
  if (!official || !atCourt(official)) return
  const name = nameOf(official)
  const rumour = inTurn(RUMOURS)
  return {
    tag: '苞苴 · 通内廷',
    title: `风闻 · ${name}交通内廷`,
    speaker: inPerson(official),
    body: rumour.seen(name),
    answers: [
      {
        t: '下厂卫彻查',
        hint: '耳目≥46：得实则抄家（太仓+15、文官+1）；无实则冤狱之气+5',
        why: S.intel < 46 && '耳目不逮（须≥46），查亦徒然——打草惊蛇，反失其踪。',
        also() {
          if ((official.graft ?? 20) >= TAKES && chance(0.55)) {
            change({ treasury: 15, wenguan: 1 })
            S.log.push(`${name}交通内廷得实，籍没入官`)
            tip(rumour.true(name), 4200)
          } else {
            addGrief(5)
            tip(rumour.false(name), 4200)
          }
        },
      },
      {
        t: '风闻不问',
        hint: '宦官+1、贪墨暗滋——内外交通之门渐启',
        change: { eunuch: 1 },
        also() {
          official.graft ??= 20
          gain(official, 'graft', 5, 95)
        },
        said: rumour.left,
      },
    ],
  }
}
scenes({ collusion })

declare module '../../../../core/state' {
  interface Flags {
    /** the last rumour of a minister and the inner court */
    _tjNtQ: QuarterStamp
  }
}
