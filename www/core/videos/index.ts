import './videos.css'
import { offer } from '../ops'
import { _adChanLive } from './channels'
import { _adFailTip, _adUnavailable } from './failure'
import { _adPendCheck } from './late'
import { MZCZ_ADS } from './request'
import { _markIronAd, AD_POINTS, callOffVideo } from './reward'

// Videos that are rewarded: how one is played, and what it pays.

const operations = {
  MZCZ_ADS,
  AD_POINTS,
  _adChanLive,
  _adFailTip,
  _adUnavailable,
  _adPendCheck,
  _markIronAd,
  callOffVideo,
  cancelVideo: MZCZ_ADS.cancel,
}
offer(operations)

type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
