import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { getAllPregnantAnims } from './breeding';
import { RANCH_GROWTH_STAGE, RANCH_STATE } from './codes';
import { allCattle } from './herd';

const count = (animType: string | undefined, holds: (of: ReturnType<typeof allCattle>[number]) => boolean): number =>
  allCattle().filter((of) => !of.cattle.bDead && (!animType || of.row.animType === Number(animType)) && holds(of)).length;

export const terms: Terms = {
  /** 1 when the player has leased the ranch. */
  RANCH: () => (game.mgrRanch.isUnlocked() ? 1 : 0),
  /** Number of animals, of one type or of all: living, grown up, in the shed, on the grass. */
  RANCHANIMALS: (animType) => count(animType, () => true),
  RANCHGROWN: (animType) => count(animType, ({ cattle }) => cattle.growthStage === RANCH_GROWTH_STAGE.adult),
  RANCHIN: (animType) => count(animType, ({ cattle }) => cattle.state === RANCH_STATE.backToCowshed),
  RANCHOUT: (animType) => count(animType, ({ cattle }) => cattle.state === RANCH_STATE.free),
  /**
   * `RANCHDEAD`: animals that have died and wait for a farewell. `RANCHEXPECTING`: mothers whose young are still to come, even if the mother has
   * died.
   */
  RANCHDEAD: () => allCattle().filter(({ cattle }) => cattle.bDead).length,
  RANCHEXPECTING: () => getAllPregnantAnims(),
  /** Animals that wait to be stroked. */
  RANCHCALLS: () => count(undefined, ({ cattle }) => cattle.bWaitTouch),
};
