import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { sum } from '@/zvframework/tools/data';
import type { Toll } from './toll';

/** What somebody is about to begin. */
export interface Deed {
  /** Until he has his hands free again; without end for what goes on into the night. */
  minutes: number;
  /** 元 that he pays for it and does not get back. */
  price: number;
  /** He means to earn by it: what he owes in the next days is no reason against it, only what this evening wants. */
  bTrade?: true;
  /** Paid on the phone, out of the purse or else from the bank: it is offered only to whoever can. */
  bOnPhone?: true;
  /** It is tonight's bed itself. */
  bBed?: true;
  /** It is a meal: his own, or that of the two who are out for it. */
  meal?: 'alone' | 'together' | undefined;
  /** It is work that lasts, and does this to him. */
  toll?: Toll;
  /** What he loses of his work over it, where that is not all that he has in hand. */
  missed?: string;
  /** How he gets on with that work, where he has to leave for it. */
  toWork?: () => void;
  /** What else speaks against it, such as a meal when he is full. */
  also?: Loss | undefined;
}
/** What he would lose over it, and how he saves it. */
export interface Loss {
  /** The question, when nothing else is lost. */
  title: string;
  says: string;
  /** The same in fewer words, beside others. */
  line?: string;
  /** The inviting answer. Without `go` he stays where he is. */
  keep: readonly [label: string, go?: () => void];
  lose: string;
  /** What follows when he does not care. */
  onLose?: () => void;
}
/** All that can be lost over something else. What is worst to lose stands first: it is what the question leads to. Features bring theirs. */
export const losses: Record<'work' | 'hunger' | 'bed' | 'debt' | 'friend' | 'also', (deed: Deed) => Loss | undefined> = {
  work: ({ minutes, missed = trips.busy?.tellMissed?.(minutes), toWork }) =>
    missed ? { title: '手里还有活', says: missed, keep: toWork ? ['先干活', toWork] : ['先干活'], lose: '不管了' } : undefined,
  hunger: () => undefined,
  bed: () => undefined,
  debt: () => undefined,
  friend: () => undefined,
  also: ({ also }) => also,
};

/**
 * Begins something that takes time or money. Whoever would lose something over it is asked before, once for all of it: a meal in hand that gets cold, the
 * dinner of the friend beside him, tonight's bed, a sum that he owes. Nobody is asked who can't pay it: `begin` tells him so. `bAsked`: he has just decided
 * for it, and needs no second question.
 * @piece work
 */
export function takeTime(deed: Deed, begin: (bAsked: boolean) => void): void {
  const lost = deed.bOnPhone || game.mgrBag.affords(deed.price) ? Object.values(losses).flatMap((tell) => tell(deed) ?? []) : [];
  const [first] = lost;
  if (!first) {
    begin(false);
    return;
  }
  const [keep, go] = first.keep;
  const all = { title: '先想想', says: lost.map(({ line, says }) => line ?? says).join('\n'), lose: '不管了' };
  const { title, says, lose } = lost.length > 1 ? all : first;
  const onLose = () => {
    for (const loss of lost) loss.onLose?.();
    begin(true);
  };
  game.mgrTip.alertLoss(title, says, keep, lose, onLose, go);
}

/**
 * Buys something that takes no time, after the same question.
 * @piece work
 */
export const spend = (price: number, buy: (bAsked: boolean) => void): void => takeTime({ minutes: 0, price }, buy);
/**
 * The same for what he means to earn by, such as goods to sell, tools and fees.
 * @piece work
 */
export const spendToEarn = (price: number, buy: () => void): void => takeTime({ minutes: 0, price, bTrade: true }, buy);
/**
 * The same where more than money is wanted. Nobody is asked while something is missing: `buy` tells him so.
 * @piece work
 */
export function spendAll(costs: readonly (readonly [itemId: number, amount: number])[], buy: () => void): void {
  const money = costs.filter(([itemId]) => itemId === ItemConst.ITEM_ID_GOLD).map(([, amount]) => amount);
  spendToEarn(game.mgrBag.hasAll(costs) ? sum(money) : 0, buy);
}
