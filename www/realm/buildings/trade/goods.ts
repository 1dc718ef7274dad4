/** What a year's fleet can be filled with. */
export interface TradeGood {
  name: string
  /** silver a quarter, in ten-thousands */
  base: number
  /** how likely pirates are to take the voyage */
  risk: number
  /** where it comes from: one of them is enough */
  provs: readonly string[]
  foreign?: number
  note: string
}
export const TRADE_GOODS: Readonly<Record<string, TradeGood>> = {
  ci: { name: '瓷器', base: 5, risk: 0.1, provs: ['江西', '南直隶'], note: '景德镇窑火不绝——瓷重而稳，海舶压舱之货' },
  si: { name: '丝绸', base: 8, risk: 0.2, provs: ['南直隶', '浙江'], note: '湖丝遍天下——利最厚，海寇涎之' },
  cha: { name: '茶叶', base: 4, risk: 0.08, provs: ['福建', '湖广'], foreign: 1, note: '番人嗜茶如命——利薄而最能结远人之心' },
}
