import { offer } from '../../core/ops'
import { PERSONAE_ALL, personaDefect, personaeMingPool, personaeOf, personaeVisible, personaKill, personaPortrait, personaSide } from './ledger'

// Who is who in the age: ministers, rebels, rivals and visitors, as the secret police know them.

const operations = {
  PERSONAE_ALL,
  personaeOf,
  personaeMingPool,
  personaeVisible,
  personaKill,
  personaDefect,
  personaSide,
  personaPortrait,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
