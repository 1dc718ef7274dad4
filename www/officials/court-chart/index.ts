import { offer } from '../../core/ops'
import { chaobanOffice, chaobanProvince, chaobanTab, showChaoban } from './chart'
import { queyuanFill, queyuanFillAll, queyuanFillHou, queyuanFillWu } from './filling'
import { diaoduRetire, diaoduRetireDo } from './retiring'
import { diaoduBatch, diaoduOne, diaoduTurn, showDiaodu } from './transfers'
import { showQueyuan } from './vacancies'

// Who sits where, which seats are empty, and who could fill them.

const operations = {
  showChaoban,
  chaobanTab,
  chaobanOffice,
  chaobanProvince,
  showQueyuan,
  queyuanFill,
  queyuanFillAll,
  queyuanFillHou,
  queyuanFillWu,
  showDiaodu,
  diaoduTurn,
  diaoduBatch,
  diaoduOne,
  diaoduRetire,
  diaoduRetireDo,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
