import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Sends the role to a path point. */
export function leadTo(pathPoint: string): void {
  const point = game.mgrGame.getPathPointData(pathPoint);
  if (point) MsgHandler.sendMsg('MSG_MOVE_TO_POS', point);
}
