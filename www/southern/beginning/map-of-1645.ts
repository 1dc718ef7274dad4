import type { EnemyArmy } from '../../military/register/army'

// Who holds what in autumn 1645, whichever court the player takes.

export const NM_QING: EnemyArmy = { name: '清军', leader: '摄政王多尔衮', men: 22, supply: 78, support: 60, note: '' }

interface Held {
  mark: 'occupied' | 'watcher' | 'daxi' | 'holland'
  /** how it stands there */
  note: string
}
export const NM_PROV_STATE: Readonly<Record<string, Held>> = {
  '京师(北直隶)': { mark: 'occupied', note: '' },
  山东: { mark: 'occupied', note: '' },
  山西: { mark: 'occupied', note: '' },
  河南: { mark: 'occupied', note: '' },
  陕西: { mark: 'occupied', note: '' },
  南直隶: { mark: 'occupied', note: '' },
  辽东: { mark: 'occupied', note: '' },
  湖广: { mark: 'watcher', note: '' },
  四川: { mark: 'daxi', note: '' },
  台湾府: { mark: 'holland', note: '' },
}
