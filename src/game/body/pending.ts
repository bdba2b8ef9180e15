import type { PlayerState } from '@/zvframework/Const';

/** Until the player has a body: nothing tires it. */
export const mgrPlayerState = {
  addStateByType: (_state: PlayerState, _change: number): void => {},
  getStateAnimationData: (): { bCanJob: boolean; jobTip: string } => ({ bCanJob: true, jobTip: '' }),
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPlayerState: typeof mgrPlayerState;
  }
}
