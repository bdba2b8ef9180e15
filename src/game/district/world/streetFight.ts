import type { Point } from '@/engine/geometry';
import { isBusy } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units from the player to the fighters within which the fight begins. */
const NEAR = 150;
/** Map units from each fighter to the middle of the fight. */
const APART = 46;

const isFighter = (id: number): boolean => game.mgrMapEvent.fightNpcIds.includes(id);
/** Whether this visitor is one of the fighters, as long as the fight can still be settled. */
export const isQuarrelling = (id: number): boolean => isFighter(id) && game.mgrMapEvent.isFightOpen();

/** Returns the fighter's side: −1 is left, looking to the right, and 1 the other way round. */
export const sideOf = (id: number): -1 | 1 => (game.mgrMapEvent.fightNpcIds[0] === id ? -1 : 1);
const fightSpot = (): Point | undefined => game.mgrGame.getPathPointData(game.mgrMapEvent.config.fightEventPoints[0]!);
export function placeInFight(id: number): Point | undefined {
  const spot = fightSpot();
  return spot && { x: spot.x + sideOf(id) * APART, y: spot.y };
}

/** Starts the fight when both fighters are there and the player stops beside them. Walking past doesn't start it. */
export function watchFight(): void {
  const role = GameController.ins?.role;
  const spot = fightSpot();
  if (!role || !spot || role.isWalking || isBusy() || !game.mgrMapEvent.isReadyToFight()) return;
  if (pDistance(role, spot) > NEAR) return;
  game.mgrDirector.openDialog('vMapFightDialog', { fOnCloseCb: (result: number) => game.mgrMapEvent.doHandleFightEvent(result) });
}
