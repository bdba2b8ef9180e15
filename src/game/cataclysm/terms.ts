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
  /** How far the disaster has come: 0 not at all, 1 bad dreams, 2 the river rises, 3 the town is built again, 4 food and clothing. */
  FLOODSTAGE: getCataclysmStage,
  /** 1 while the town lives as it always did: the water is no news yet, or none any more, because it never came. 0 from the flood on. */
  CALM: () => Number(isCalm()),
  /** 1 from the flood until the town has chosen its star: parcels, commissions and contractors wait. */
  TOWNCLOSED: () => Number(isTownClosed()),
  /** 1 on the day of the flood, until it comes. */
  WARNED: () => Number(isInCountDown()),
  /** Days since the flood: 1 on the day on which the player wakes up in the hospital; 0 before it. */
  SINCEFLOOD: () => (isAterCataclysm() ? 1 + game.mgrGameTimer.getCurDayIndex() - disaster.flood.newStartDay : 0),
  /** 1 while that house of the rebuilding list stands in mud: RUINED(11)==1. */
  RUINED: (projectId = '0') => Number(isAterCataclysm() && !isFinishedRebuilding(Number(projectId))),
  /** The doctor's survey, 1 to 5; 6 when he has all answers. */
  SURVEY: getCurNightmareStage,
  /** 1 while the next house to be finished has mud at its door. */
  TOWASH: () => Number(isNextToWash()),
  /** 1 while he carries all that some house asks for next. */
  HASLOAD: () => Number(hasLoad()),
  /** 1 while there is mud to be washed from some street. */
  MUDDY: () => Number(!isTownClean()),
  /** 1 while some house still asks for material, and pays for it. */
  TOREBUILD: () => Number(getRebuildingTotalProgress() < 1),
  /** Houses that stand again. */
  REBUILT: getFinishedNum,
  /** Those of them that were finished today. */
  REBUILTTODAY: () => rebuiltToday().length,
  /** Medals that he carries. */
  MEDALS: getHaveMedalNum,
  /** What the town thinks of him. Nothing that it counts may ask for it. */
  INFLUENCE: () => calcInfluence(),
  /** Days until the town has chosen its star; below 1 before and after it. */
  STARDAYS: restInfluenceStarActivity,
  /** 1 while a result of the contest waits for the player. */
  STARRESULT: () => Number(isResultOut()),
  /** 1 once that thing of the contest has been handed in: GIVEN(101)==1. */
  GIVEN: (submitId = '0') => Number(isLimitTimeSubmited(Number(submitId))),
  /** What has been given for the town's houses, and for its table: a point for 100 元, ten for a load of material. */
  GIVENHOUSES: forHouses.calcContributionValue,
  GIVENTABLE: forTheTable.calcContributionValue,
  /** 元 that he has given for the town's houses, or (2) for its table. */
  GAVE: (to = '1') => (to === '2' ? forTheTable : forHouses).getContributedMoney(),
  /** Kinds of food and clothing that the town has got. */
  TABLEFULL: () => disaster.farmland.submitedIds.length,
};
