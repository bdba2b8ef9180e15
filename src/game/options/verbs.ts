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
  /** The reason why it can't be done now, or null. */
  test?(args: Args, source: OptionSource): string | null;
  run(args: Args, source: OptionSource): void;
  /** Price in 元, shown with the option. */
  price?(args: Args): number;
  /** The least and the highest price in 元, when it is only set and paid later; one sum that is taken then, also of whoever does not have it. */
  later?(args: Args): readonly number[];
  /** The least in 元 that one pays in the view which it checks: who is led there reads it beforehand. Of work, what goods for it cost: nobody is led there without. */
  least?(): number;
  /** Whether the verb takes time and calls `fOnDone` of its source at the end. */
  bTakesTime?: true;
  /** Minutes that the verb itself lets pass. */
  minutes?: number;
  /** Whether it leads to what lies behind that door. */
  bLeadsIn?: true;
}
/** Type of a manager's verbs: `static readonly verbs: VerbsOf<'hotel.book'>`. */
export type VerbsOf<V extends Act['verb']> = { readonly [K in V]: Verb<Extract<Act, { verb: K }>> };

/** Those that were looked up: no manager changes its verbs. */
const found = new Map<string, Verb>();
/** The verb of this name, or undefined when no manager has it. */
export function verbOf(name: string): Verb | undefined {
  if (!found.has(name)) {
    const managers = Object.values(game) as { verbs?: Record<string, Verb> }[];
    const owner = managers.find((manager) => manager?.verbs && Object.hasOwn(manager.verbs, name));
    if (owner) found.set(name, owner.verbs![name]!);
  }
  return found.get(name);
}
