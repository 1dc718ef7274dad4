import { southernScenario } from '../../core/reign/south'
import { tellNews } from '../../core/report'
import { S } from '../../core/state'
import { NEW_YEAR } from './new-year'
import { nextQuarter } from './own/calendar'
import { costOldDecisions, tellUnread } from './own/decisions'
import { recoverEnergy, warnOfWeariness } from './own/emperor'
import { countMerit, mendWaitingPosts, teachTrainees } from './own/officials'
import { driftConsortClan, resentUnrelieved } from './own/realm'
import { LOG, own, SILENT, type Ticks, tick } from './steps'
import { tellDeaths } from './waiting'

// The quarter's settlement, from top to bottom. The order is a rule of the game.
//
// A line is an operation that takes the quarter's report. Whoever offers an operation under a name that stands here has
// done everything; nobody touches the list. What is offered nowhere yet is passed over.
//   report.line(text, kind)   tells it        report.before    the realm when the player pressed 季末结算
//   report.books              the accounts    report.ending    ends the reign, once the quarter is settled
//   report.quarter            its stamp       south.ts         the three ways to ask where the court is
//   memorial(…), ask(…)       wait until the report has been read
// No step saves, opens a window or calls the next one.
//
// Where the steps live:
//   own/      trainees, merit, old decisions, energy, the calendar   realm/provinces/land/   disasters, ruin, what drifts by itself
//   events/   what happens unasked                                   realm/treasury/         taxes, pay, population, granary, privy purse
//   throne/   edicts, offices, parties, favours, health              military/raids/         raids, alarms, sieges
//   everything else: the module that it belongs to

export const SETTLEMENT = [
  tick('assessQuarter'), // revenue and pay as the player saw them when he pressed
  own('teachTrainees', teachTrainees),
  own('mendWaitingPosts', mendWaitingPosts, LOG),
  own('resentUnrelieved', resentUnrelieved, LOG),
  own('warnOfWeariness', warnOfWeariness),
  tick('nmSeasonTick', { guard: 'log', when: southernScenario }),

  // what was ordered arrives before anybody fights for it
  tick('syncLiubu'),
  tick('resolveRecruitQueue'),
  tick('resolveMarchQueue'),
  tick('resolveHaremBirths'),
  tick('resolvePrinceLessons'),
  tick('settleHuangdian'),
  tick('settleMenggu'),
  tick('settleBuildings'),
  tick('heavenSeasonCheck'),
  tick('invasionTick', LOG), // north
  tick('maybeGrandEvent'), // events
  tick('followEdicts'), // throne
  tick('settleGrandEvent'), // events
  own('driftConsortClan', driftConsortClan),
  tick('mobeiRaidCheck'),
  tick('liaoCounterCheck'), // north
  tick('warzoneTick'),
  tick('zeiTick'),
  tick('yaliTick'),
  tick('jcTick', LOG),
  tick('zdTick'),
  tick('tryTingbian'),
  tick('gzTick'),
  own('countMerit', countMerit, SILENT),
  own('costOldDecisions', costOldDecisions, SILENT),

  // neighbours, nobles, princes, provinces
  tick('mrgTick'),
  tick('haifenTick'),
  tick('arcTick'),
  tick('captiveSeasonCheck'),
  tick('princeSeasonDrift'),
  tick('settleDominions'),
  tick('settleMerit'),
  tick('settleNobles'),
  tick('settleLocal'),
  tick('fuSeasonTick'),
  tick('garrisonTick'),
  tick('_fiefSeason'),
  tick('fiefSeason'),
  tick('welfareTick'),
  tick('dominionTick'),
  tick('decreeLines'),
  tick('fatigueSeason'),
  tick('factionSeason'),
  tick('localSeason'),
  tick('warWearSeason'),
  tick('decreeReminder'),
  tick('foeWarning'),

  // how hard the provinces are to rule, each by itself
  tick('_strikeTick', LOG),
  tick('_dashunTick', LOG),
  tick('_dominionUnrestTick', LOG),
  tick('_calamityTick', LOG),
  tick('_minjianTick', LOG),
  tick('_dibao', LOG),
  tick('_mizheTick', LOG),
  tick('_shihuaTick', LOG),
  tick('_princeFactionTick', LOG),
  tick('_payMoraleTick', LOG),
  tick('_changweiPassive', LOG),

  tick('duodiTick'),
  tick('zezhengTick'),
  tick('princeLifeTick'),
  tick('_autoJiaoTick', LOG),
  tick('_yiminDubanTick', LOG),
  tick('tiqiTick'),
  tick('dufuTick'),
  tick('neitingTick'),
  tick('settleFriction'),
  tick('loyTick'),
  tick('worksTick'),
  tick('lingTick', LOG),
  tick('siyiTick'),
  tick('jueAutoTick', LOG),
  tick('pinMismatchTick', LOG),
  tick('zhaoyuTick'),

  // money: the accounts, then what the taxes do to those who pay them, then granary and privy purse
  tick('balanceTreasury'), // revenue with its warnings, pay, the minister's skim
  tick('decayForts'),
  tick('growPopulation'),
  tick('feelTaxes'),
  tick('adviseOnTaxes'),
  tick('settleGranary'), // harvest, consumption, the empty granary
  tick('bookYields'), // reforms, markets, military farms, city buildings
  tick('spoilGrain'),
  tick('escortTrade'),
  tick('tellAccounts'),
  tick('growCourtCosts'),
  tick('watchFullTreasury'),
  tick('fillPurse'),

  // offices, parties, science: throne, and the modules of the officials
  tick('settleChangwei'),
  tick('settleLiubu'),
  tick('settleFuOff'),
  tick('_provSeasonEffect'),
  tick('officialsExpSeason'),
  tick('warnOfEmptyCabinet'), // throne
  tick('settleWujun'),
  tick('_jinchenTick', LOG),
  tick('settleParty'),
  tick('settleDominance'),
  tick('settleGuoben'),
  tick('_fanpuTick'),
  tick('settleGrandCase'),
  tick('settleMinistryPolicies'),
  tick('earnSciencePoint'), // throne

  // events: what happens unasked
  tick('drawSeasonEvent'),
  tick('drawMinorNews'),
  tick('tellEuropeanNews'),
  tick('askForGucheng'),

  // land: heaven and the people
  tick('rewardEsteem'),
  tick('strikeDisasterYear'),
  tick('strikeDisaster'), // or the dream comes true, or a calm season
  tick('comfortPeople'),
  tick('starveShaanxi'),
  tick('echoRelief'),
  tick('passProvinces'), // one pass over the provinces: disaster, ruin and population of each
  tick('holdYongping'), // north
  tick('tellRuin'), // what the pass has collected: fallen population, chained disasters
  tick('driftGraft'),
  tick('restoreAuthority'), // with the army's floor and unrewarded merit
  tick('tellCensus'),
  tick('feelExtremes'), // gentry and eunuchs
  tick('guideToFrontier'),

  // north: a raid that was foretold comes, or the next one is foretold
  tick('readyForRaid'),
  tick('warQingRamp', LOG),
  tick('northernRaid'),
  tick('neighbourRaid'),
  tick('pressBothFronts'),
  tick('followExposure'),
  tick('growClanStipends'),
  tick('besiegeCities'),
  tick('strikeCalamity'), // hard and iron
  tick('harassBorder'),
  tick('payPeaceTribute'),

  // what presses on the realm, each by itself
  tick('crisisTick', LOG),
  tick('refugeeTick', LOG),
  tick('louguiTick', LOG),
  tick('milSysTick', LOG),
  tick('shenjiTick', LOG),
  tick('zongfanTick', LOG),
  tick('p6Tick', LOG),
  tick('caoyunTick', LOG),
  tick('advanceWorks', LOG), // a stage of each great work, with its labourers
  tick('stirRetiredEmperor', LOG),
  tick('finishTraining', LOG), // the end of 观政
  tick('_ccHostSettle', LOG), // what the regular court has handed over
  tick('remindOfGenerals', SILENT),
  tick('payDelegation', LOG),
  tick('leakEndorsements', LOG), // the eunuchs' batch
  tick('relieveByMinistry', LOG),
  tick('teachByMinistry', LOG),
  tick('fadeRebels', LOG),
  tick('erodeFavour', LOG), // graft wears away what the people think of the throne
  tick('buildShipQuota', LOG),
  tick('renameRebelChiefs', LOG),
  tick('feedStationedTroops', LOG),
  tick('yieldReforms', LOG),
  tick('impeachBotchers', LOG), // who has failed at what was handed to him
  tick('pressureTick', LOG),
  tick('jiakongTick', LOG),
  tick('updateForces'),
  tick('settleTrade'),
  tick('_coachTick', SILENT),

  // throne: how the court feels, and whether the emperor and his reign live through the quarter
  tick('driftFavours'),
  tick('driftAuthority'),
  tick('forgetGrudges'),
  tick('factionGrudge'),
  tick('judgeHealth'), // by the energy that is left, so before he rests
  tick('testEndings'),
  own('recoverEnergy', recoverEnergy),
  own('_zheSeasonEnd', tellUnread, SILENT),
  tick('_v296Seasonal', LOG),

  own('nextQuarter', nextQuarter),
  ...NEW_YEAR,
  tick('yearForecast', { when: () => S.quarter === 4 }),
  tick('huangmingTick'), // events
] as const

/** In the new quarter, and only when the reign goes on. */
export const AFTERMATH = [
  // throne
  tick('boundPeople'),
  tick('followProvinces', SILENT), // the people's favour moves towards that of the provinces
  tick('countPeace', LOG),
  tick('_facOverReaction', LOG),
  tick('dampForeign', { when: () => S.diff === 'iron' }),
  tick('_wuLifeTick', LOG),
  tick('_loyPersonaSettle', LOG),
  tick('noteLoyalties', SILENT), // what the next quarter's change is measured from
  tick('_wuPromoteTick', LOG),

  tick('tellPalaceCosts'), // money: after everything that touches the privy purse
  own('tellNews', tellNews),
  tick('tellVacated', LOG),
  own('tellDeaths', tellDeaths),
] as const

type Awaited = Ticks<typeof SETTLEMENT | typeof AFTERMATH>
declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
