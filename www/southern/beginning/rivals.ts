/** The court that denies ours, by its id. */
export const NM_RIVAL: Readonly<Record<string, { name: string }>> = {
  longwu: { name: '隆武朝廷' },
  luwang: { name: '鲁监国' },
  shaowu: { name: '绍武朝廷' },
}
