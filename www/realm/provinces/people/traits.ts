import { WEALTHY } from '../../treasury/yield'

const BORDER = ['京师(北直隶)', '山西', '陕西', '山东']
/** What a province is to the realm: its border, its wealth, or neither. */
export function _provTrait(province: string): 'border' | 'wealth' | '' {
  if (BORDER.includes(province)) return 'border'
  return WEALTHY.includes(province) ? 'wealth' : ''
}
