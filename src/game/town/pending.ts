import type { Node } from '@/engine/node';

/** Until the first hour has its guide: nobody is led, and everything counts as shown. */
export const mgrGuide = {
  isGuiding: (): boolean => false,
  isGuideCompleted: (_id: number): boolean => true,
  registerGuideNode: (_name: string, _node: Node): void => {},
  trySendMsg: (_point: string): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
  }
}
