import { time } from '@/zvframework/tools/texts';
import { HostLines } from './HostLines';

/** The giver of a gift. */
export interface GiftNote {
  name: string;
  faceIcon: string;
}
export interface RunningEffect {
  id: number;
  /** Game minutes left. */
  left: number;
}

/** A live of the player, from start to end. */
export class Live {
  readonly startTime = time();
  liveIncome = 0;
  /** Seconds on air. */
  livedTime = 0;
  /** Game minutes still to be counted, and those since the last gift. */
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
