import './desk.css'
import { offer } from '../ops'
import { whenFree } from '../shell/questions'
import { syncHud } from './accounts'
import { _navTagFold, readTask } from './alarms'
import { showMain } from './desk'
import { listenToDrawers, navDrop } from './drawers'
import { _foldGate } from './early-fold'
import { adNapChoice, spendEnergy } from './energy'
import { showFavor } from './favour'
import { findEntry, openEntry, showFinder } from './finder'
import { _earlyGuide } from './first-lessons'
import { showGuide, turnGuide } from './guide'
import { showTopLegend } from './legend'
import { _mapHitOnHover, chooseMapView, foldViews, followPointer } from './map-frame'
import { restDo, showRest } from './rest'
import { changeSetting, chooseLetters, showSettings, toggleSimpleUI } from './settings'
import { drawSide } from './side'
import { drawTodo, foldTodo } from './todo'

// The screen on which a reign is ruled, and the windows that explain it.

listenToDrawers()
followPointer()
whenFree(() => {
  drawTodo() // a seat that was filled in a window is no longer vacant
  drawSide()
})
whenFree(_earlyGuide) // a lesson waits until the player has nothing else to read

const operations = {
  showMain,
  syncHud,
  navDrop,
  _navTagFold,
  readTask,
  foldTodo,
  foldViews,
  chooseMapView,
  _mapHitOnHover,
  showFinder,
  findEntry,
  openEntry,
  showTopLegend,
  showFavor,
  showGuide,
  turnGuide,
  showSettings,
  changeSetting,
  chooseLetters,
  toggleSimpleUI,
  spendEnergy,
  adNapChoice,
  showRest,
  restDo,
  _foldGate,
}
offer(operations)

type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
