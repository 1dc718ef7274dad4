// A reign of seventeen years for the measurements: as many letters as the longest ones that players have sent.

const SURNAMES = '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦尤许何吕施张孔曹严华金魏陶姜'
const GIVEN = '承宗廷弼崇焕元应象升传庭光启道周鹤之龙德威国柱永吉文岳化淳思任鸣谦维藩汝良世卿'
const DEEDS = [
  '迁兵部右侍郎',
  '巡抚陕西',
  '以丁忧去职',
  '起复原官',
  '弹劾阉余三人',
  '督师蓟辽',
  '考满称职加一级',
  '赈济延绥，全活者众',
  '平定流寇于渑池',
  '议处江南漕粮',
  '疏请开海禁',
  '奉旨查勘河工',
  '调任南京户部',
  '坐事罢归',
  '复召入阁办事',
  '以捐俸助饷优叙',
]

/** @param {number} letters how long it is as JSON */
export function longReign(letters) {
  let seed = 11
  const upTo = (/** @type {number} */ n) => {
    seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
    return (seed >>> 8) % n
  }
  const from = (/** @type {ArrayLike<string>} */ list) => list[upTo(list.length)] ?? ''
  const name = () => from(SURNAMES) + from(GIVEN) + from(GIVEN)
  const date = () => `崇祯${1 + upTo(16)}年${from('春夏秋冬')}`

  const official = () => ({
    id: `long${upTo(1e9)}`,
    name: name(),
    pos: from(['在朝候任', '兵科给事中', '湖广道御史', '礼部郎中']),
    faction: from(['东林', '中立', '楚党', '浙党', '阉余']),
    persona: 'scholar',
    ability: upTo(100),
    loyalty: upTo(100),
    graft: upTo(100),
    pin: 1 + upTo(9),
    exp: upTo(40),
    merit: upTo(50),
    born: 1570 + upTo(40),
    jiguan: '浙江余姚',
    bio: `${name()}，${from(DEEDS)}。少以文名，与${name()}、${name()}交善，${from(DEEDS)}，时人重之。`,
    cv: Array.from({ length: 8 }, () => `${date()}　${from(DEEDS)}`),
  })
  const reign = {
    runId: 'long',
    form: 1,
    savedAt: 1,
    year: 1643,
    quarter: 3,
    treasury: 123.4,
    grain: 812.3,
    wei: 'dead',
    flags: { _onboarded: 1 },
    log: Array.from({ length: 200 }, () => `${date()}：${name()}${from(DEEDS)}，${from(DEEDS)}。民心+${upTo(9)}`),
    officials: [official()],
  }
  while (JSON.stringify(reign).length < letters) reign.officials.push(...Array.from({ length: 10 }, official))
  return reign
}
