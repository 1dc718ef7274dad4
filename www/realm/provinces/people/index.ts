// What a province's people, fields and great families are ordered to do, and what they do by themselves.
import { offer } from '../../../core/ops'
import { TUSI_PROVS } from '../../treasury/yield'
import { doGaitu, doGaituGo } from './chiefs'
import { clanAct, clanSeizeAll, clanSeizeDo, showClan } from './clans-window'
import { kenAllDo, kenAllProvinces, xiuAllDo, xiuAllProvinces } from './everywhere'
import { doKenhuang, doQuanNong } from './fields'
import { GUANYING, guanyingChe, guanyingTou } from './industries'
import { settleLocal } from './quarter'
import { reckonAnnexedLand } from './quarter/annexation'
import { _yiminDubanTick, resettlementDue } from './resettling'
import { showYimin, yiminDo, yiminDubanSet, yiminStopSet } from './resettling-window'
import { doQingzhang } from './survey'
import { _provTrait } from './traits'

const tables = { GUANYING, TUSI_PROVS, _provTrait }
const deeds = { doKenhuang, doQuanNong, doQingzhang, doGaitu, doGaituGo, guanyingTou, guanyingChe }
const everywhere = { xiuAllProvinces, xiuAllDo, kenAllProvinces, kenAllDo, clanSeizeAll, clanSeizeDo }
const windows = { showClan, clanAct, showYimin, yiminDo, yiminStopSet, yiminDubanSet }
const steps = { settleLocal, reckonAnnexedLand, _yiminDubanTick, resettlementDue }
const operations = { ...tables, ...deeds, ...everywhere, ...windows, ...steps }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
