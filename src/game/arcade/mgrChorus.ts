import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import type { ChorusConfigRow } from './rows';

/** The singing game with 阿澈. */
export class mgrChorus extends GameManager {
  static override readonly RECORD_KEY = 'mgrChorus';
  /** Whether the player has sung well, so that 阿澈 offers harder songs. Forgotten when the game is closed. */
  static bHeard = false;

  static override onLoad(): void {
    mgrChorus.bHeard = false;
  }
  static get config(): ChorusConfigRow {
    return cfg.get_chorus_config_db(1)!;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrChorus: typeof mgrChorus;
  }
}
