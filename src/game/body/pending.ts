import type { PlayerState } from '@/zvframework/Const';

/** Until the player has a body: nothing tires it. */
export const mgrPlayerState = { addStateByType: (_state: PlayerState, _change: number): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    mgrPlayerState: typeof mgrPlayerState;
  }
}
