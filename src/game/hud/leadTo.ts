import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Sends the role to a path point, by the doors between. */
export function leadTo(pathPoint: string): void {
  const point = game.mgrGame.getPathPointData(pathPoint);
  if (point) MsgHandler.sendMsg('MSG_MOVE_TO_POS', game.mgrGame.getRealTargetPos(game.mgrGame.getRolePos(), point));
}
