/** The three who are named one by one, and what they become. */
export const PLACES = [
  { name: '状元', pos: '翰林院修撰', pin: 6 },
  { name: '榜眼', pos: '翰林院编修', pin: 7 },
  { name: '探花', pos: '翰林院编修', pin: 7 },
] as const
