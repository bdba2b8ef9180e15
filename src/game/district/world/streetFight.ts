import type { Point } from '@/engine/geometry';
import { isBusy } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';

/** How near the player wants to know what it is about. */
const NEAR = 150;
/** Distance between the two opponents. */
const APART = 46;

const isFighter = (id: number): boolean => game.mgrMapEvent.fightNpcIds.includes(id);
/** Until it is settled, or too late for it. */
export const isQuarrelling = (id: number): boolean => isFighter(id) && game.mgrMapEvent.isFightOpen();

/** −1: he stands on the left, and looks to the right. */
export const sideOf = (id: number): -1 | 1 => (game.mgrMapEvent.fightNpcIds[0] === id ? -1 : 1);
const fightSpot = (): Point | undefined => game.mgrGame.getPathPointData(game.mgrMapEvent.config.fightEventPoints[0]!);
export function placeInFight(id: number): Point | undefined {
  const spot = fightSpot();
  return spot && { x: spot.x + sideOf(id) * APART, y: spot.y };
}

/** Starts the fight when both are there and the player stops beside them. While he walks past they only shout. */
export function watchFight(): void {
  const role = GameController.ins?.role;
  const spot = fightSpot();
  if (!role || !spot || role.isWalking || isBusy() || !game.mgrMapEvent.isReadyToFight()) return;
  if (pDistance(role, spot) > NEAR) return;
  game.mgrDirector.openDialog('vMapFightDialog', { fOnCloseCb: (result: number) => game.mgrMapEvent.doHandleFightEvent(result) });
}
