import { offer } from '../../core/ops'
import { buildMinistryMem } from './memorial'
import { _genPolJinshi, enzhaoGuangE } from './newcomers'
import { LIUBU_POLICIES } from './policies'
import { settleMinistryPolicies } from './quarter'
import { renewalSwitch, switchRenewal } from './renewal'
import { settleLiubu } from './review'
import { boardPolicies, showPolicies } from './screen'
import { liubuPolicy, liubuPolicyGo } from './starting'
import { policiesDue } from './works'

// What the six ministries are worth to the realm, and what they have been ordered to do.

const operations = {
  LIUBU_POLICIES,
  _genPolJinshi,
  enzhaoGuangE,
  boardPolicies,
  showPolicies,
  liubuPolicy,
  liubuPolicyGo,
  renewalSwitch,
  switchRenewal,
  settleLiubu,
  settleMinistryPolicies,
  policiesDue,
  buildMinistryMem,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
