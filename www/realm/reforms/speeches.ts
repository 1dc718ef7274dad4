// What is said for and against any measure: each a single sentence, because the minister has been given no more.

export const _TY_SUPPORT = [
  '有一县先试行过半年，告状的少了，来问几时再行的多了。',
  '臣把利与弊各写一页，利的那页不够写，借了弊的背面。',
  '太祖立法是为了办事，不是为了供着，改两笔正是敬祖宗。',
  '去年说等明年，明年已经站在这殿上了。',
  '所费不过修几间库房，办成了，几任人都用得着。',
] as const

export const _TY_OPPOSE = [
  '步子一急，鞋先掉在泥里，回头拾鞋的都是州县。',
  '利在三年之后，害在三日之内，百姓只等得起三日。',
  '旨意还没出午门，书办已在外头打听，耗羡加几成。',
  '通篇数下来，银字二十一个，民字一个，还是扰民的民。',
  '王荆公当年的札子写得比这还好，越写得好，底下越收得苦。',
  '太仓的银子看着有数，把九边的欠条摞上去，就没数了。',
] as const
