import { game } from '@/zvframework/game';
import type { Act } from './rows';

/** The person who offered an option. */
export interface OptionSource {
  npcTag: string;
  uid?: number;
  npcId?: number;
  /** Called at the end of an option that takes time. */
  fOnDone?(): void;
}
export interface Verb<Args = object> {
  /** Returns the reason why the verb can't run now, or null. */
  test?(args: Args, source: OptionSource): string | null;
  run(args: Args, source: OptionSource): void;
  /** Price in 元, shown with the option. */
  price?(args: Args): number;
  /**
   * For a price that is set and paid only later: the lowest and the highest in 元. A single number is a fixed price, which even a player with less
   * money has to pay.
   */
  later?(args: Args): readonly number[];
  /**
   * The lowest price in 元 in the view that this verb checks. The player reads it before they are led there. For work it is the price of the goods
   * that it needs, and a player with less money isn't led there.
   */
  least?(): number;
  /** Whether the verb takes time and calls `fOnDone` of its source at the end. */
  bTakesTime?: true;
  /** Minutes that the verb itself lets pass. */
  minutes?: number;
  /** Whether the verb takes the player into the place behind the door. */
  bLeadsIn?: true;
}
/** Type of a manager's verbs: `static readonly verbs: VerbsOf<'hotel.book'>`. */
export type VerbsOf<V extends Act['verb']> = { readonly [K in V]: Verb<Extract<Act, { verb: K }>> };

/** Verbs that were looked up before. Managers never change theirs. */
const found = new Map<string, Verb>();
/** Returns the verb of this name; undefined if no manager has it. */
export function verbOf(name: string): Verb | undefined {
  if (!found.has(name)) {
    const managers = Object.values(game) as { verbs?: Record<string, Verb> }[];
    const owner = managers.find((manager) => manager?.verbs && Object.hasOwn(manager.verbs, name));
    if (owner) found.set(name, owner.verbs![name]!);
  }
  return found.get(name);
}
