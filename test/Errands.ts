import type { Tables } from '@/cfg';
import type { Play } from '@/headless';
import type { Townsman } from './Townsman';

const FRAME = 1 / 10;
/** Seconds after which every game has ended. */
const MAX_SECONDS = 600;

/**
 * Things that a player does by tapping. The key is the message that counts the deed, or the message and its parameter: `MSG:param`. Each function
 * returns false if the deed can't be done now.
 */
export type Deeds = Readonly<Partial<Record<string, () => Promise<boolean>>>>;

/** Errands of one kind: the places to which the player goes, and the taps there. */
export abstract class Errands {
  abstract readonly deeds: Deeds;

  constructor(
    protected readonly play: Play,
    protected readonly hand: Townsman,
    /** Goes to a place and chooses the words there, until a dialog opens. Returns false if that isn't possible now. */
    protected readonly visit: (place: string, words: string) => Promise<boolean>,
  ) {}
  protected get game(): Play['game'] {
    return this.play.game;
  }
  protected get hour(): number {
    return this.game.mgrGameTimer.getHour();
  }
  protected rows<Name extends keyof Tables>(table: Name): Readonly<Tables[Name]>[] {
    return Object.values(this.play.table(table));
  }
  protected has(itemId: number): number {
    return this.game.mgrBag.getItemAmount(itemId);
  }
  /** Taps a button until it is gone. */
  protected async tapAway(path: string): Promise<void> {
    for (let i = 0; i < 12 && (await this.hand.tapWhere(path)); i++) await this.play.live({ seconds: 0.5 });
  }
  protected async playOn(isOver: () => boolean, work: (seconds: number) => unknown): Promise<void> {
    for (let time = 0; !isOver(); time += FRAME) {
      if (time > MAX_SECONDS) throw new Error(`it does not end: ${this.play.dialogs().join(', ')}`);
      await work(FRAME);
      await this.play.live({ seconds: FRAME });
      await this.hand.tapWhere('vAdIncreaseWeight/button1');
    }
  }
}
