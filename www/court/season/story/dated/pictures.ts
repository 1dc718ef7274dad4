// The picture of a moment, by the first of these words that stands in its id.
const ILLU_MAP: readonly (readonly [word: string, picture: string])[] = `yisi bianjing|bianjing bianjing|bingbian bingbian|huabian bingbian
  |hanhuang hanhuang|zaihuang hanhuang|tianzai hanhuang|kaihai kaihai|meishan meishan|wangguo wangguo|chengpo wangguo|dajie dajie|jieshou dajie
  |hejue huanghe|huanghe huanghe|zhihe huanghe|liukou liukou|laoying liukou|dashun liukou|zhaoyu zhaoyu|chaojia zhaoyu|tiji zhaoyu
  |tingzhang tingzhang|yihe yihe|huimeng yihe|dianshi dianshi|kaike dianshi|fangxian dianshi|shishi shishi|chuzheng shishi|dayue shishi
  |taimiao timiao|nandu nandu|jiangnan jiangnan|bufu jiangnan|kangshui jiangnan|zhongxing zhongxing|fengshou zhongxing|hougong hougong`
  .split('|')
  .map((row) => row.trim().split(' ') as [string, string])

export const illuOf = (id = ''): string => ILLU_MAP.find(([word]) => id.includes(word))?.[1] ?? ''
