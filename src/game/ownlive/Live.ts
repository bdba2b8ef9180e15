import { time } from '@/zvframework/tools/texts';
import { HostLines } from './HostLines';

/** A viewer who has given something. */
export interface GiftNote {
  name: string;
  faceIcon: string;
}
export interface RunningEffect {
  id: number;
  /** Game minutes left. */
  left: number;
}

/** A stream of the player, from start to end. */
export class Live {
  readonly startTime = time();
  liveIncome = 0;
  /** Real seconds since the start of the stream. */
  livedTime = 0;
  /** `owed`: game minutes that have passed but aren't counted yet. `sinceGift`: counted game minutes since the last gift. */
  owed = 0;
  sinceGift = 0;
  effect: RunningEffect | null = null;
  readonly hostLines = new HostLines();
  readonly giftHistory: GiftNote[] = [];

  constructor(
    readonly contentId: number,
    readonly startfansNum: number,
    readonly startHeatValue: number,
  ) {}
}
