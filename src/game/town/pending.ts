import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';

/** Until the first hour has its guide: nobody is led. */
export const mgrGuide = { isGuiding: (): boolean => false };
/** Until there is a town to enter. */
export const mgrGame = {
  enterGameScene: (): void => game.mgrTip.showMsgTip('城里还在修路'),
  getPathPointData: (_id: string): Point | undefined => undefined,
  getRolePos: (): Point => ({ x: 10_000_000, y: 0 }),
  getRealTargetPos: (_from: Point, to: Point): Point => to,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
    mgrGame: typeof mgrGame;
  }
}
