import { game } from '@/zvframework/game';

/** Until the first hour has its guide: nobody is led. */
export const mgrGuide = { isGuiding: (): boolean => false };
/** Until there is a town to enter. */
export const mgrGame = { enterGameScene: (): void => game.mgrTip.showMsgTip('城里还在修路') };
declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
    mgrGame: typeof mgrGame;
  }
}
