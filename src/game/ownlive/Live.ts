import { time } from '@/zvframework/tools/texts';
import { HostLines } from './HostLines';

/** A gift, and its giver. */
export interface GiftNote {
  name: string;
  faceIcon: string;
}
export interface RunningEffect {
  id: number;
  /** Game minutes. */
  left: number;
}

/** A live from its start to its end. */
export class Live {
  readonly startTime = time();
  liveIncome = 0;
  /** Seconds on air. */
  livedTime = 0;
  /** Game minutes that have passed and are still to be counted, and those since the last gift. */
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
