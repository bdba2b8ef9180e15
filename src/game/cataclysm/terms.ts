import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { disaster } from './disaster';
import { getCataclysmStage, getCurNightmareStage, isAterCataclysm, isCalm, isInCountDown, isTownClosed } from './flood/stage';
import { getFinishedNum, getRebuildingTotalProgress, hasLoad, isFinishedRebuilding, isNextToWash, rebuiltToday } from './rebuilding/buildings';
import { forHouses, forTheTable } from './rebuilding/contribution';
import { calcInfluence } from './standing/influence';
import { isLimitTimeSubmited, isResultOut, restInfluenceStarActivity } from './standing/limitTime';
import { getHaveMedalNum } from './work/medals';
import { isTownClean } from './work/sludge';

export const terms: Terms = {
  /** Stage of the disaster: 0 unknown, 1 nightmares, 2 the river rises, 3 rebuilding, 4 food and clothing. */
  FLOODSTAGE: getCataclysmStage,
  /**
   * 1 while the town isn't worried about the flood: the player has heard nothing of it, or hasn't gone on with its story for a week. 0 once the
   * player has agreed to the flood.
   */
  CALM: () => Number(isCalm()),
  /** 1 from the flood until the star of the town is chosen: parcels, commissions and contractors are closed. */
  TOWNCLOSED: () => Number(isTownClosed()),
  /** 1 from the warning until the flood comes. */
  WARNED: () => Number(isInCountDown()),
  /** Days since the flood: 1 on the day on which the player wakes up in the hospital; 0 before it. */
  SINCEFLOOD: () => (isAterCataclysm() ? 1 + game.mgrGameTimer.getCurDayIndex() - disaster.flood.newStartDay : 0),
  /** 1 while a house, by its id in the rebuilding list, is damaged: RUINED(11)==1. */
  RUINED: (projectId = '0') => Number(isAterCataclysm() && !isFinishedRebuilding(Number(projectId))),
  /** Stage of the doctor's survey, 1 to 5; 6 when the doctor has all that he asked for. */
  SURVEY: getCurNightmareStage,
  /** 1 while the next house to be finished has mud at its door. */
  TOWASH: () => Number(isNextToWash()),
  /** 1 while the bag holds the next load of some house. */
  HASLOAD: () => Number(hasLoad()),
  /** 1 while a street has mud that can be washed. */
  MUDDY: () => Number(!isTownClean()),
  /** 1 until the whole town is rebuilt. */
  TOREBUILD: () => Number(getRebuildingTotalProgress() < 1),
  /** Number of rebuilt houses. */
  REBUILT: getFinishedNum,
  /** Number of houses that were finished today. */
  REBUILTTODAY: () => rebuiltToday().length,
  /** Medals that the player carries. */
  MEDALS: getHaveMedalNum,
  /** The player's influence. Conditions that influence itself counts must not ask for it. */
  INFLUENCE: () => calcInfluence(),
  /** Days until the star of the town is chosen; below 1 before and after the contest. */
  STARDAYS: restInfluenceStarActivity,
  /** 1 while a result of the contest waits for the player. */
  STARRESULT: () => Number(isResultOut()),
  /** 1 once an item for the contest was handed in, by its id: GIVEN(101)==1. */
  GIVEN: (submitId = '0') => Number(isLimitTimeSubmited(Number(submitId))),
  /** Points for the town's houses, and for its food and clothing: 1 for 100 元, 10 for a load of material. */
  GIVENHOUSES: forHouses.calcContributionValue,
  GIVENTABLE: forTheTable.calcContributionValue,
  /** GAVE(1): 元 that the player has donated for houses. GAVE(2): for food and clothing. */
  GAVE: (to = '1') => (to === '2' ? forTheTable : forHouses).getContributedMoney(),
  /** Requests for food and clothing that are fulfilled. */
  TABLEFULL: () => disaster.farmland.submitedIds.length,
};
