import type { CycleInfo } from './rows';

/** Until somebody can be loved: nobody is. */
export const mgrLove = {
  isTreating: (): boolean => false,
  isLeafleting: (): boolean => false,
  /** What happens when the two come to eat there. */
  isRestaurantCanTreat: (_npcTag: string, _npcId: number): { storyId: number } | null => null,
  getTreatNpcId: (): number => 0,
  /** Leaflets that are still to be handed out. */
  getLeftFlyerAmount: (): number => 0,
  /** Those that somebody took, and others. */
  countFlyer: (_how: 'finish' | 'discard'): void => {},
  getLoverNpcId: (): number => 0,
  isLover: (_npcId: number): boolean => false,
  getLoverMinFavorability: (_npcId: number): number => 0,
  getLoverMinRely: (_npcId: number): number => 0,
  getLoverMinTrust: (_npcId: number): number => 0,
  getLoveStage: (_npcId: number): number => 0,
  getLoveProgress: (_npcId: number): number => 0,
  /** What she shows to her friends. */
  getCycleInfos: (_npcId: number): CycleInfo[] => [],
  like: (_npcId: number, _place: number): void => {},
  comment: (_npcId: number, _place: number, _index: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrLove: typeof mgrLove;
  }
}
