import { Blessing } from './blessing/Blessing';

/** The New Year of the town, whole: see `NewYear` for what its features stand on. */
export class mgrNewYear2024 extends Blessing {}

declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2024: typeof mgrNewYear2024;
  }
}
