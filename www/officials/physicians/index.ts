import { offer } from '../../core/ops'
import { _ty2, showTaiyi, taiyiCure, taiyiRecruit } from './college'
import { taiyiRetire, taiyiRetireDo } from './rest'

// The physicians' college: it looks for doctors, keeps the foreign medicine, and knows who is too old to serve.

const operations = { _ty2, showTaiyi, taiyiRecruit, taiyiCure, taiyiRetire, taiyiRetireDo }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
