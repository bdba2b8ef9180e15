import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import type { LivePlayState } from './playState';
import type { OutdoorLiveBarrageRow } from './rows';

export interface Barrage {
  audienceId: number;
  barrageId: number;
}

/** Number of last lines that viewers don't repeat. */
const REMEMBERED = 50;

/** The viewers of the player's stream, and the lines that they can write. The lists are made anew when the player's activity changes. */
export class Audience {
  private audienceIds: number[] = [];
  private giftBarrages: OutdoorLiveBarrageRow[] = [];
  private barrages: OutdoorLiveBarrageRow[] = [];
  private lastPlayState: LivePlayState | null = null;
  private readonly written: number[] = [];
  /** `nextId`: the line that answers the last one; 0 for none. `lastWriter`: the viewer who wrote that one. */
  private nextId = 0;
  private lastWriter = 0;

  /** Returns the next line. `bEarned`: a line with the gift for a finished task. `mayGive`: lines about the activity may bring gifts too. */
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
  /** Adds a writer to the line, never the same one twice in a row. */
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
