import { cfg } from '@/cfg';
import { payTickets } from '@/kit/ArcadeGame';
import { GameManager } from '@/zvframework/GameManager';
import type { FlappybirdConfigRow } from './rows';

const fresh = () => ({
  highestScore: 0,
  /** Festival tickets of a run whose result dialog is still open: they aren't paid yet. */
  tickets: 0,
});

/** The game 云中飞, in which the player flies home over the roofs: its settings, and the best score of this life. */
export class mgrFlappyBird extends GameManager {
  static override readonly RECORD_KEY = 'mgrFlappyBird';
  private static record: ReturnType<typeof fresh>;

  static override onLoad(): void {
    const record = mgrFlappyBird.read(fresh());
    record.highestScore = Math.max(0, Math.floor(record.highestScore));
    mgrFlappyBird.record = record;
  }
  /** Pays the tickets of a run if the page was closed at its result. */
  static override onStart(): void {
    payTickets(mgrFlappyBird.record.tickets);
    mgrFlappyBird.keepTickets(0);
  }
  static keepTickets(tickets: number): void {
    if (tickets === mgrFlappyBird.record.tickets) return;
    mgrFlappyBird.record.tickets = tickets;
    mgrFlappyBird.save(mgrFlappyBird.record);
  }
  /** The row is loaded with the first game of the arcade. */
  static get config(): FlappybirdConfigRow {
    return cfg.get_flappybird_config_db(1)!;
  }
  static UploadScore(score: number): void {
    if (!(score > mgrFlappyBird.record.highestScore)) return;
    mgrFlappyBird.record.highestScore = score;
    mgrFlappyBird.save(mgrFlappyBird.record);
  }
  static getHighestScore(): number {
    return mgrFlappyBird.record.highestScore;
  }
  /** Returns the festival tickets for a score. */
  static ticketsFor(score: number): number {
    return mgrFlappyBird.config.rewards.findLast(([from]) => score >= from)?.[1] ?? 0;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrFlappyBird: typeof mgrFlappyBird;
  }
}
