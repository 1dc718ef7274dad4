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
import { invasionComes } from './story/invasion/coming'
import { tellDeaths } from './waiting'

// The quarter's settlement, from top to bottom. The order is a rule of the game.
//
// A line is an operation that takes the quarter's report. Whoever offers an operation under a name that stands here has
// done everything; nobody touches the list. What is offered nowhere yet is passed over.
//   report.line(text, says)   tells it        report.before    the realm when the player pressed 季末结算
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
  tick('nmSeasonTick', { guard: 'log', when: southernScenario }), // the southern court's own quarter

  // what was ordered arrives before anybody fights for it
  tick('syncLiubu'), // seats and register agree again
  tick('resolveRecruitQueue'),
  tick('resolveMarchQueue'),
  tick('resolveHaremBirths'),
  tick('resolvePrinceLessons'),
  tick('settleHuangdian'), // the emperor's stakes in trade
  tick('settleMenggu'), // the khan of Chahar
  tick('settleBuildings'),
  tick('heavenSeasonCheck'),
  tick('invasionTick', LOG), // alarms in the provinces, and who breaks in next
  tick('maybeGrandEvent'), // events
  tick('followEdicts'), // throne
  tick('settleGrandEvent'), // events
  own('driftConsortClan', driftConsortClan),
  tick('mobeiRaidCheck'), // what is left of the Jin, on the steppe
  tick('liaoCounterCheck'), // the enemy wants Liaodong back
  tick('warzoneTick'), // behind the fronts
  tick('zeiTick'), // rebels and foreign enemies think
  tick('yaliTick'), // the later years press harder
  tick('jcTick', LOG), // emperor and ministers trust each other, or not
  tick('zdTick'), // promises kept and broken
  tick('tryTingbian'), // two parties quarrel before the throne
  tick('gzTick'), // the central offices
  own('countMerit', countMerit, SILENT),
  own('costOldDecisions', costOldDecisions, SILENT),

  // neighbours, nobles, princes, provinces
  tick('mrgTick'), // marriages with the tribes
  tick('haifenTick'), // pirates and the Dutch
  tick('arcTick'), // stories that come back years later
  tick('captiveSeasonCheck'), // captured commanders
  tick('princeSeasonDrift'), // what is thought of each prince
  tick('settleDominions'),
  tick('settleMerit'),
  tick('settleNobles'),
  tick('settleLocal'), // the powers below the court
  tick('fuSeasonTick'), // who keeps the prefectures quiet
  tick('garrisonTick'), // the frontier towns
  tick('_fiefSeason'), // what the great houses forget
  tick('fiefSeason'), // and their guards
  tick('welfareTick'),
  tick('dominionTick'),
  tick('decreeLines'),
  tick('fatigueSeason'),
  tick('factionSeason'),
  tick('localSeason'), // how provincial offices serve
  tick('warWearSeason'),
  tick('decreeReminder'),
  tick('foeWarning'),

  // how hard the provinces are to rule, each by itself
  tick('_strikeTick', LOG),
  tick('_dashunTick', LOG), // bands that settle and found a state
  tick('_dominionUnrestTick', LOG),
  tick('_calamityTick', LOG), // misfortunes
  tick('_minjianTick', LOG), // scenes among the people
  tick('_dibao', LOG), // the gazette
  tick('_mizheTick', LOG), // secret reports
  tick('_shihuaTick', LOG), // the historians' judgement
  tick('_princeFactionTick', LOG),
  tick('_payMoraleTick', LOG),
  tick('_changweiPassive', LOG), // the secret police's daily work

  tick('duodiTick'), // parties fight over the heir
  tick('zezhengTick'), // a rival to the throne finds fault
  tick('princeLifeTick'), // the sons fall ill, father sons, die
  tick('_autoJiaoTick', LOG), // standing campaigns against rebels
  tick('_yiminDubanTick', LOG), // standing resettlement
  tick('tiqiTick'), // agents in the prefectures
  tick('dufuTick'), // governors and viceroys
  tick('neitingTick'), // the inner court
  tick('settleFriction'), // grudges beyond the wall
  tick('loyTick'), // officials whom the throne has lost
  tick('worksTick'), // what finished works give
  tick('lingTick', LOG), // the emperor's mausoleum
  tick('siyiTick'), // the powers beyond the borders
  tick('jueAutoTick', LOG), // three commanders become earls
  tick('pinMismatchTick', LOG), // no titled man serves as a clerk
  tick('zhaoyuTick'), // who waits for his sentence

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
  tick('settleChangwei'), // the secret police
  tick('settleLiubu'), // able ministers, and empty ministries
  tick('settleFuOff'), // the prefects
  tick('_provSeasonEffect'), // and what their province feels of them
  tick('officialsExpSeason'),
  tick('warnOfEmptyCabinet'), // throne
  tick('settleWujun'), // officers and guards
  tick('_jinchenTick', LOG), // confidants
  tick('settleParty'),
  tick('settleDominance'), // a party that rules alone
  tick('settleGuoben'), // the foundation of the state
  tick('_fanpuTick'), // who strikes back after a seizure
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
  tick('holdYongping'), // four cities that the enemy keeps
  tick('tellRuin'), // what the pass has collected: fallen population, chained disasters
  tick('driftGraft'),
  tick('restoreAuthority'), // with the army's floor and unrewarded merit
  tick('feelExtremes'), // gentry and eunuchs
  tick('guideToFrontier'),

  // the north: a raid that was foretold comes, or the next one is foretold
  tick('readyForRaid'),
  tick('warQingRamp', LOG), // the Jin grow
  tick('northernRaid', { when: () => !invasionComes(3) }), // two in one winter would be one too many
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
  tick('louguiTick', LOG), // customary fees
  tick('milSysTick', LOG), // the military system
  tick('shenjiTick', LOG), // the firearms corps
  tick('zongfanTick', LOG), // bad princes in their seats
  tick('p6Tick', LOG), // standing conditions of court and realm
  tick('caoyunTick', LOG), // the canal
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
  tick('pressureTick', LOG), // troubles after a peace
  tick('jiakongTick', LOG), // for a while he signs everything himself
  tick('updateForces'),
  tick('settleTrade'),
  tick('_coachTick', SILENT), // western gunners

  // throne: how the court feels, and whether the emperor and his reign live through the quarter
  tick('driftFavours'),
  tick('driftAuthority'),
  tick('forgetGrudges'),
  tick('factionGrudge'),
  tick('judgeHealth'), // by the energy that is left, so before he rests
  tick('testEndings'),
  own('recoverEnergy', recoverEnergy),
  own('_zheSeasonEnd', tellUnread, SILENT),
  tick('_v296Seasonal', LOG), // what comes by its date: arrivals from abroad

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
  tick('_facOverReaction', LOG), // a party that has grown too strong
  tick('dampForeign', { when: () => S.diff === 'iron' }),
  tick('_wuLifeTick', LOG), // officers in their posts
  tick('_loyPersonaSettle', LOG), // loyalty, by what kind of man he is
  tick('noteLoyalties', SILENT), // what the next quarter's change is measured from
  tick('_wuPromoteTick', LOG), // and their promotions

  tick('tellPalaceCosts'), // money: after everything that touches the privy purse
  tick('tellSundries'),
  tick('tellCensus'), // land: after everything that moves people
  own('tellNews', tellNews),
  tick('tellVacated', LOG),
  own('tellDeaths', tellDeaths),
] as const

type Awaited = Ticks<typeof SETTLEMENT | typeof AFTERMATH>
declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
