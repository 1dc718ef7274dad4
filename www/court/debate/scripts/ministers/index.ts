import { pleaded } from '../../minister'
import type { Script } from '../../script'
import { CHEN_XINJIA } from './chen-xinjia'
import { FAN_JINGWEN } from './fan-jingwen'
import { HAN_KUANG } from './han-kuang'
import { HONG_CHENGCHOU } from './hong-chengchou'
import { HUANG_DAOZHOU } from './huang-daozhou'
import { LIU_ZONGZHOU } from './liu-zongzhou'
import { LU_XIANGSHENG } from './lu-xiangsheng'
import { NI_YUANLU } from './ni-yuanlu'
import { QIAN_LONGXI } from './qian-longxi'
import { SHI_KEFA } from './shi-kefa'
import { SUN_CHENGZONG } from './sun-chengzong'
import { SUN_CHUANTING } from './sun-chuanting'
import { WEN_TIREN } from './wen-tiren'
import { XU_GUANGQI } from './xu-guangqi'
import { YANG_HE } from './yang-he'
import { YANG_SICHANG } from './yang-sichang'
import { YUAN_CHONGHUAN } from './yuan-chonghuan'
import { ZHOU_YANRU } from './zhou-yanru'

// The causes of great ministers, a file a man.
const MINISTERS = [
  YUAN_CHONGHUAN,
  SUN_CHENGZONG,
  XU_GUANGQI,
  WEN_TIREN,
  ZHOU_YANRU,
  QIAN_LONGXI,
  HAN_KUANG,
  YANG_HE,
  LU_XIANGSHENG,
  YANG_SICHANG,
  HONG_CHENGCHOU,
  CHEN_XINJIA,
  HUANG_DAOZHOU,
  LIU_ZONGZHOU,
  NI_YUANLU,
  SUN_CHUANTING,
  SHI_KEFA,
  FAN_JINGWEN,
]
export const CAUSES: readonly Script[] = MINISTERS.flatMap(pleaded)
export { ANYBODY } from './anybody'
