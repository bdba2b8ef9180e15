import type { VerbsOf } from '@/game/options/verbs';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Blessing } from './blessing/Blessing';
import { fetchLeftovers } from './leftovers';
import { _debugAddProgress, _debugNextShow, _debugUpLoadRankInfo } from './makers';

export { ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID } from './TownProgress';

/** The New Year festival with all its parts. `NewYear` explains how they belong together. */
export class mgrNewYear2024 extends Blessing {
  static readonly verbs: VerbsOf<'newYear.greet' | 'newYear.greetPlayer'> = {
    'newYear.greet': { run: (_, { npcTag }) => mgrNewYear2024.yearGreetingNpc(npcTag) },
    'newYear.greetPlayer': { run: () => mgrNewYear2024.yearGreetingPlayer() },
  };

  static readonly fetchLeftovers = fetchLeftovers;

  // ——— for testers
  static readonly _debugUpLoadRankInfo = _debugUpLoadRankInfo;
  static readonly _debugAddProgress = _debugAddProgress;
  static readonly _debugNextShow = _debugNextShow;
  /** Resets the festival as if the game had just been opened, with all shows still to come. */
  static _debugReset(): void {
    mgrNewYear2024.record.playedTimeInfo = {};
    mgrNewYear2024.saveRecord();
    MsgHandler.removeListeners(mgrNewYear2024);
    mgrNewYear2024.onLoad();
    mgrNewYear2024.onStart();
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Wishes a happy New Year: to a neighbour, or to another player in the street. */
    'newYear.greet': object;
    'newYear.greetPlayer': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2024: typeof mgrNewYear2024;
  }
}
