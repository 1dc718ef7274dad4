/** what the three dated memorials report; their titles, answers and notices stand with the rules */
export const SEASON_REPORTS = {
  liurushi:
    '使者自嘉兴回，带了一幅柳如是的字。字瘦，墨重，一笔不肯让人。江南论诗论画，近年总绕不开她；今年方及笄。使者问她可愿入京，她反问：宫里许不许带书？如何处置，伏候圣裁。',
  chenyy:
    '外戚田弘遇自苏州回，说访得名伶陈圆圆，愿进御前。船泊通州，有一位辽东骁将在岸上站了两日，只为听她唱完一折。人人都替她想好了去处，只是谁也没问过她。',
  tangr:
    '海禁既开，历局译员汤若望上书，愿以历法、火器之学充作客卿，按季支俸。随疏附来新推的日影，与观象台的圭表对了三天，歪的是圭表。几位御史已经备好弹章，单等他领第一笔银子。',
} as const

/** their lives as the harem's register tells them */
export const CONSORT_BIOS = {
  hz_liurushi: '嘉兴才女，工诗善画，及笄之年选入宫中，随身只有一箱书。',
  hz_chenyy: '苏州名伶，一曲动吴门，及笄之年选入宫中，此后不肯再唱旧曲。',
} as const

/** the three sons whom history knows, as the gazette greets them and their register keeps them */
export const PRINCE_NOTES = {
  cilang: '落地先不啼，稳婆正慌，他睁眼看了看灯，打了个哈欠。',
  cijiong: '哭声隔着两重宫门都听得见，值夜的侍卫以为换了更鼓。',
  cizhao: '抓着乳母的钥匙不放，睡熟了才取得下来；次日再看，钥匙又在他手里。',
} as const
