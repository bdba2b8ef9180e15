import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import type { LivePlayState } from './playState';
import type { OutdoorLiveBarrageRow } from './rows';

export interface Barrage {
  audienceId: number;
  barrageId: number;
}

/** So many lines are remembered: nobody writes again what has just been read. */
const REMEMBERED = 50;

/** The viewers, and what there is to write. The lists are made once, and anew when the player does something else. */
export class Audience {
  private audienceIds: number[] = [];
  private giftBarrages: OutdoorLiveBarrageRow[] = [];
  private barrages: OutdoorLiveBarrageRow[] = [];
  private lastPlayState: LivePlayState | null = null;
  private readonly written: number[] = [];
  /** What somebody is about to write to the last line, and who wrote that one. */
  private nextId = 0;
  private lastWriter = 0;

  /** What was earned brings a gift. Else it is a word about what is to be seen, and a gift only when somebody has one to give. */
  write(state: LivePlayState, bEarned: boolean, mayGive: boolean): Barrage | null {
    const all = Object.values(cfg.get_outdoor_live_barrage_db_map());
    if (this.audienceIds.length === 0) this.audienceIds = Object.values(cfg.get_outdoor_live_audience_db_map()).map(({ id }) => id);
    if (this.giftBarrages.length === 0) this.giftBarrages = all.filter(({ bAdGift }) => bAdGift);
    if (bEarned) return this.signed(RoundTableProbability(this.giftBarrages, 'weight'));
    if (this.barrages.length === 0 || state !== this.lastPlayState) {
      this.barrages = all.filter(({ bAdGift, playState }) => !bAdGift && (playState === 0 || playState === state));
      this.nextId = 0;
    }
    this.lastPlayState = state;
    const row = cfg.get_outdoor_live_barrage_db(this.nextId) ?? RoundTableProbability(this.fitting(mayGive), 'weight');
    this.nextId = row?.nextId ?? 0;
    return this.signed(row);
  }
  /** Nobody answers himself. */
  private signed(row: OutdoorLiveBarrageRow | undefined): Barrage | null {
    const audienceId = randomOne(this.audienceIds.filter((id) => id !== this.lastWriter));
    if (!row || audienceId === undefined) return null;
    this.lastWriter = audienceId;
    this.written.unshift(row.id);
    this.written.length = Math.min(this.written.length, REMEMBERED);
    return { audienceId, barrageId: row.id };
  }

  private fitting(mayGive: boolean): OutdoorLiveBarrageRow[] {
    const fits = this.barrages.filter(
      ({ id, giftId, when }) => (mayGive || !giftId) && (!when || Condition.holds(when, `outdoor_live_barrage_db ${id}`)),
    );
    const fresh = fits.filter(({ id, giftId }) => giftId || !this.written.includes(id));
    return fresh.length > 0 ? fresh : fits;
  }
}
