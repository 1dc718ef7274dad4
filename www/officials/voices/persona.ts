import type { OfficialRecord } from '../register/official'

// How a man speaks, and how he takes what is done to him. It follows from what he is today and is stored nowhere.

export const DLG_PERSONA_TXT = { yuan: '怨望', jian: '奸猾', gang: '亢直', zhong: '忠谨', yong: '庸懦', chang: '寻常' } as const
export type Voice = keyof typeof DLG_PERSONA_TXT

export function dlgPersona({ loyalty = 50, graft = 0, ability = 50 }: Partial<Pick<OfficialRecord, 'loyalty' | 'graft' | 'ability'>>): Voice {
  if (loyalty < 30) return 'yuan'
  if (graft >= 55) return 'jian'
  if (graft < 20 && ability >= 68) return 'gang'
  if (loyalty >= 70) return 'zhong'
  return ability < 45 ? 'yong' : 'chang'
}
