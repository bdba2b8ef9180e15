import { game } from '@/zvframework/game';
import type { Act } from './rows';

/** From whom an option came. */
export interface OptionSource {
  npcTag: string;
  uid?: number;
  npcId?: number;
  /** Once it is over, where it takes its time. */
  fOnDone?(): void;
}
export interface Verb<Args = object> {
  /** What to tell the player when it can't be done now. */
  test?(args: Args, source: OptionSource): string | null;
  run(args: Args, source: OptionSource): void;
  /** 元 that it takes: whoever offers it names them. */
  price?(args: Args): number;
  /** The same of what is only paid later, from the least to the most. */
  later?(args: Args): readonly number[];
  /** It goes on for a while, and then calls `fOnDone` of its source. */
  bTakesTime?: true;
}
/** A manager's `static readonly verbs: VerbsOf<'hotel.book'>`. */
export type VerbsOf<V extends Act['verb']> = { readonly [K in V]: Verb<Extract<Act, { verb: K }>> };

/** Nothing for a word that no manager knows. */
export function verbOf(name: string): Verb | undefined {
  for (const manager of Object.values(game) as { verbs?: Record<string, Verb> }[]) {
    if (manager?.verbs && Object.hasOwn(manager.verbs, name)) return manager.verbs[name];
  }
  return undefined;
}
