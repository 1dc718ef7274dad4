import { ops } from '../../../../core/ops'
import { officialAge } from '../../../../core/reign/age'
import { guards } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { riseInName } from '../../../../officials/honours/added-titles'
import { sitsAtCourt } from '../../../../officials/offices/at-court'
import { inPerson } from '../../../../officials/punishment/face'
import { cvAdd } from '../../../../officials/register/career'
import { courtier } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { vacateOffice } from '../../../../officials/register/leaving'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { pinOf } from '../../../../officials/register/ranks'
import { livingLadies } from '../consort-clan/people'
import { either, newcomer } from './outcome'
import { tales } from './tale'

// After the first reign history has left the record: what may happen at such a court.

const able = ({ ability }: OfficialRecord): number => ability ?? 50
function sendAway(official: OfficialRecord, pos: string): void {
  vacateOffice(official.id, [], '其人去任')
  official.pos = pos
}

export const AT_COURT = tales({
  // 午觉 · 满朝的轿子等他睡醒 · 权臣 · 他办事又快又对 · 他一病，六部停摆
  quanchen: {
    w: 3,
    tag: '朝野 · 权臣',
    title: '权臣当道 · 威福渐移',
    due() {
      const mighty = S.officials.filter((official) => sitsAtCourt(official) && able(official) >= 72 && pinOf(official) <= 3)
      const [ablest] = mighty.sort((a, b) => able(b) - able(a))
      return S.authority < 55 && !!ablest && [ablest.id]
    },
    tell(id) {
      const official = courtier(id)
      if (!official) return
      const name = nameOf(official)
      return {
        speaker: inPerson(official),
        body: `每日未时，六部的轿子停满一条巷子，等${name}睡过午觉。陛下准了的事，要他点过头才发得出去。他点得快，积了两年的案子，一个月便清了。\n昨日他着了风寒，六部一件公事也没有办。`,
        answers: [
          {
            t: '温旨慰留，分其票拟之权',
            hint: '事情照旧有人办，只是不再由一个人办',
            change: { authority: 1 },
            more: '其忠-4',
            also: () => moveLoyalty(official, -4),
            said: `巷子里的轿子少了一半。${name}谢恩，说他往后可以睡到申时了。`,
          },
          {
            t: '雷霆一击，罢其官、散其党',
            hint: '罢官闲住；门生故吏不会只是看着',
            why: S.authority < 40 && '皇威未足（须≥40），骤动大臣，恐朝局翻覆——且忍之。',
            change: { authority: 3, partyHeat: 6 },
            also() {
              sendAway(official, '革职闲住')
              official.loyalty = 0
              cvAdd(official, '威福自专，罢官闲住')
            },
            log: `罢${name}`,
            said: `诏罢${name}，即日出京。送行的人很少，站在门后看的人很多。`,
            ms: 4200,
          },
          {
            t: '姑容之——老臣劳苦，忍一时',
            hint: '他若再病一场，朝廷也得陪着',
            change: { authority: -2 },
            said: '陛下遣太医去看他。三日后，巷子里又停满了轿子。',
          },
        ],
      }
    },
  },

  // 御笔 · 内侍学得一模一样，连手抖也学了 · 秉笔 · 怕皇爷累着 · 四十一本里只有九本是真的
  huanqi: {
    w: 2,
    tag: '朝野 · 内廷',
    title: '宦竖窃柄 · 批红之渐',
    due: () => S.eunuch >= 60 && S.intel >= 45 && [],
    tell: () => ({
      body: '昨夜发下四十一本批红，陛下只记得批过九本。取回来看，本本都像御笔，连写「之」字时手腕那一抖也像。\n秉笔太监跪着说：「那一抖最难。奴婢们怕皇爷累着，学了三个月。」',
      answers: [
        {
          t: '收回批红，亲为裁断',
          hint: '四十一本，往后本本自己看',
          change: { eunuch: -6, authority: 2 },
          more: '此后两季精力各-2',
          also() {
            S.flags._jkQinbi = 2
          },
          said: '朱砚抬回御案。批到鸡叫，陛下才知道平日一夜有多少本。',
        },
        {
          t: '察其贤否，徐图更张',
          hint: '查得其人，厂卫+2；走漏风声，宦官-3、党争+3',
          also: () =>
            either(
              0.5,
              { said: '学得最像的那个找着了。他只管照着描，意思全听旁人念；念给他听的是谁，厂卫从此记着。', change: { intel: 2 } },
              { said: '消息走漏，秉笔们一齐告病。外廷说陛下护短，内廷说陛下疑人。', change: { eunuch: -3, partyHeat: 3 } },
            ),
        },
      ],
    }),
  },

  // 茶 · 舅爷坐着不走，堂官只好添茶 · 外戚 · 除了自家孩子，陛下信得过谁 · 那孩子二十六岁了
  hougong: {
    w: 2,
    tag: '朝野 · 宫闱',
    title: '后宫之渐 · 外戚干政',
    due: () => livingLadies().length > 0 && [],
    tell: () => ({
      body: `后家一位舅爷在兵部坐了半日，想替儿子讨${guards()}的一个缺。堂官添了三回茶，没敢说成，也没敢说不成。\n舅爷临走叹道：「外廷那些人，陛下信得过几个？自家孩子，总不会卖他姑姑。」`,
      answers: [
        {
          t: '着为定例：外戚不预政、不典兵',
          hint: '缺补给不相干的人，话也说在前头',
          change: { authority: 1 },
          said: '那个缺当日补了人。舅爷把儿子送进学塾，孩子今年三十一。',
        },
        {
          t: '外戚亦骨肉，量才用之',
          hint: '自家人可靠了，别人家便未必',
          change: { wenguan: -2, partyHeat: 2 },
          said: '旨下之后，兵部来喝茶的舅爷，又添了四位。',
        },
      ],
    }),
  },

  // 老先生 · 门下骂人的本子先念给他听 · 党魁 · 他活着，倒压得住年轻人 · 香没烧完，廊下在磨墨
  dangkui: {
    w: 2,
    tag: '朝野 · 党争',
    title: '党魁物故 · 门户再分',
    due: () => S.partyHeat >= 35 && [S.partyHeat >= 55 ? '东林' : '浙党'],
    tell(party) {
      const other = party === '东林' ? '浙党' : '东林'
      return {
        body: `${party}的老先生殁了。他在的时候，门下谁要上本骂人，得先念给他听，十件里总要拦下八件。\n如今灵前的香还没有尽，廊下已经磨起墨来。七个门生各自说，先生临终握的是自己的手。`,
        answers: [
          {
            t: '辍朝致祭，诏两党各安其分',
            hint: '趁灵前人人低着头，把话说了',
            change: { partyHeat: -5, authority: 1 },
            said: '御祭那日，两党的人站在一处。有人哭，有人不哭，御前的本匣空了一日。',
          },
          {
            t: '乘机扶植新魁，以党制党',
            hint: `一家失了主心骨，${other}正好抬头`,
            change: { partyHeat: 4, authority: 1 },
            said: `陛下召${other}一位后进独对，说了一个时辰。次早去吊丧的人，一半绕到了他家门前。`,
          },
        ],
      }
    },
  },

  // 撑船的 · 六千字讲河，字请人代写 · 布衣 · 不识字的人做得了官么 · 只想还代写的四钱银子
  jianxian: {
    w: 2,
    tag: '朝野 · 养才',
    title: '草泽遗贤 · 布衣上策',
    tell: () => ({
      body: '有个撑船的上书六千字，字请人代写，话是他自己的：哪一段河该浚，哪一处闸夜里偷开，说了九处。工部去看了三处，三处都对。\n问他想要什么。他说，想先把代写的四钱银子还了。',
      answers: [
        {
          t: '召对称旨，即授以官',
          hint: '他认字不多，河里的事却骗不了他',
          change: { wenguan: 1 },
          more: '朝中添一员',
          also() {
            const official = newcomer(65, 80, '起自舟子，上书言河务九事，召对授官。')
            if (!official) return
            const name = nameOf(official)
            S.log.push(`布衣${name}上策授官`)
            ops.tip(`${name}授官，已列【官员】候任。他穿着靴子走路，仍要先探一探脚下。`, 4600)
          },
        },
        {
          t: '览而善之，赐金遣归',
          hint: '二万两，先浚他说的头一段',
          change: { neichu: -2, people: 1 },
          said: '他说的头一段河浚通了。他撑船来看过，回去时没有搁浅。',
        },
      ],
    }),
  },

  // 水桶 · 帖子贴在桶底，水倒尽了才看得见 · 妖书 · 查下去，满城断水 · 人人说那桶水还没用完
  yaoshu: {
    tag: '朝野 · 惊',
    title: '妖书之案 · 蜚语满京',
    due: () => S.partyHeat >= 45 && [],
    tell: () => ({
      body: '京里吃水靠水车。昨日清早，二百辆水车的桶底都贴着同一张帖子，水倒尽了才看得见。说的是储位，还有宫里的事，不好听。\n送水的多半不识字；识字的人家，都说那桶水还没有用完。',
      answers: [
        {
          t: '厂卫彻查，穷其主名',
          hint: '成败各半：得实，党争-4、皇威+1；拿错了人，冤狱+8、民心-2',
          why: S.intel < 45 && '耳目未密（须≥45），穷查无从。',
          also: () =>
            either(
              0.5,
              { said: '查到一家桶铺，东家是某部郎中的妻弟。主名既得，满城的闲话便停了。', change: { partyHeat: -4, authority: 1 } },
              { said: '拿了六十个送水的。京里断水三日，人人都在说帖子上那句话。', change: { people: -2 }, grief: 8 },
            ),
        },
        {
          t: '焚帖不问：谤书一箧，烧之',
          hint: '烧了，便算谁也不曾读过',
          change: { partyHeat: -2 },
          said: '二百张帖子在午门外烧了。送水的把桶底刷洗干净，照常出车。',
        },
      ],
    }),
  },

  // 手臂 · 上殿阶要人扶，扶他的三年没有扶晚过 · 老臣 · 留他，还是用他看中的人 · 扶人的手空了
  shoujiang: {
    tag: '朝野 · 养才',
    title: '老臣请骸 · 薪尽火传',
    due() {
      const old = S.officials.find((official) => sitsAtCourt(official) && officialAge(official) >= 65 && able(official) >= 70)
      return !!old && [old.id]
    },
    tell(id) {
      const official = courtier(id)
      if (!official) return
      const name = nameOf(official)
      return {
        speaker: inPerson(official),
        body: `${name}年${officialAge(official)}，请告老。疏里只说一件事：他如今上殿阶要人扶。扶他的是个从九品小官，三年里从不多话，也从没有扶晚过一回。\n他请陛下看看这个人。`,
        answers: [
          {
            t: '温旨慰留，加衔以示优老',
            hint: '他还肯走这几级台阶',
            more: '其忠+8',
            also() {
              const title = riseInName(official)
              moveLoyalty(official, 8)
              ops.tip(`${title ? `加散阶${title}。` : ''}${name}仍由那个人扶着下阶，走得比来时慢。`, 4200)
            },
          },
          {
            t: '允其致仕，用其所荐',
            hint: '一个走，一个来，台阶还是那几级',
            more: `${name}去任 · 朝中添一员`,
            also() {
              sendAway(official, '致仕归田')
              official.retired = true
              cvAdd(official, '年老请骸，荐人自代，赐致仕归田')
              const successor = newcomer(60, 78, `${name}告老时所荐，三年侍侧，未尝一误。`)
              S.log.push(`${name}致仕，荐人自代`)
              ops.tip(
                successor
                  ? `${name}把手杖留在阶下，空手出了午门。<b>${nameOf(successor)}</b>站在原处，头一回不知道手该往哪里放。`
                  : `${name}把手杖留在阶下，空手出了午门。`,
                4600,
              )
            },
          },
        ],
      }
    },
  },
})
