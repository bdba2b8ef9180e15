import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { sum } from '@/zvframework/tools/data';
import type { Toll } from './toll';

/** Something that the player is about to begin. */
export interface Deed {
  /** Game minutes that it takes; infinite if it lasts into the night. */
  minutes: number;
  /** 元 that the player pays and doesn't get back. */
  price: number;
  /**
   * Whether the player pays in order to earn, such as for goods to sell. The question then names only debts of tonight, not those of the next days.
   */
  bTrade?: true;
  /** Whether the player pays on the phone, from the purse or else from the bank. Such a purchase is offered only to players who can pay. */
  bOnPhone?: true;
  /** Whether the player is paying for tonight's bed. */
  bBed?: true;
  /** Set for a meal: the player's own, or one together with a friend. */
  meal?: 'alone' | 'together' | undefined;
  /** Hours and effort, if the player begins a shift of work. */
  toll?: Toll;
  /** Text about what the player would lose of their present job. By default it comes from the job in `trips.busy`. */
  missed?: string;
  /** Leads the player back to their present job, if it is done elsewhere. */
  toWork?: () => void;
  /** A further loss to warn of, such as a wasted meal for a player who is full. */
  also?: Loss | undefined;
}
/** Something that the player would lose, and how to save it. */
export interface Loss {
  /** The title of the question, if nothing else is lost. */
  title: string;
  says: string;
  /** A shorter `says`, for a question that lists several losses. */
  line?: string;
  /** The highlighted answer, which avoids the loss. Without `go` it only closes the question. */
  keep: readonly [label: string, go?: () => void];
  lose: string;
  /** Called if the player accepts the loss. */
  onLose?: () => void;
}
/**
 * What the player can lose by beginning something else, the worst loss first, because the highlighted answer saves that one. Features set their own
 * entries.
 */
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
 * Begins something that takes time or money. If the player would lose something by it, they are asked first. One question names all losses: a meal
 * that gets cold, the dinner of a friend, tonight's bed, a debt. A player who can't pay isn't asked, because `begin` tells them so. `bAsked`: the
 * player has just agreed, and needs no second question.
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
 * Buys something that takes no time, after the same question as `takeTime`.
 * @piece work
 */
export const spend = (price: number, buy: (bAsked: boolean) => void): void => takeTime({ minutes: 0, price }, buy);
/**
 * Pays for something by which the player means to earn, such as goods to sell, tools and fees. Asks like `spend`.
 * @piece work
 */
export const spendToEarn = (price: number, buy: () => void): void => takeTime({ minutes: 0, price, bTrade: true }, buy);
/**
 * Pays for something that costs more than money, and asks like `spend`. If anything is missing the player isn't asked, because `buy` tells them so.
 * @piece work
 */
export function spendAll(costs: readonly (readonly [itemId: number, amount: number])[], buy: () => void): void {
  const money = costs.filter(([itemId]) => itemId === ItemConst.ITEM_ID_GOLD).map(([, amount]) => amount);
  spendToEarn(game.mgrBag.hasAll(costs) ? sum(money) : 0, buy);
}
