import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { hands } from './record';
import type { FarmWorkerDrawPoolRow, FarmWorkerDrawRow } from './rows';
import { addNewWorker, getWorkerByWorkerId } from './staff';

export interface Drawn {
  itemId: number;
  amount: number;
}
const POOL = 1;
const TEN = 10;
/** Factor on the price of the first ten draws, if they are bought together. */
const FIRST_TEN_FACTOR = 0.9;
/** Fragments in place of a worker who has joined already. */
const FRAGMENTS_PER_DUPLICATE = 10;

const row = (): FarmWorkerDrawRow => cfg.get_farm_worker_draw_db(1)!;
export const getDrawCount = (): number => hands.record.drawCount;
export const getTenCount = (): number => hands.record.tenDrawCount;
export const getSinglePrice = (): number => row().singlePrice;
export const getTenPrice = (): number => row().tenDrawPrice * (getTenCount() === 0 ? FIRST_TEN_FACTOR : 1);

export const singleDraw = (): Drawn[] | undefined => draw(POOL, 1, getSinglePrice());
export const tenDraw = (): Drawn[] | undefined => draw(POOL, TEN, getTenPrice());

export function draw(poolId: number, count: number, price: number): Drawn[] | undefined {
  const pool = hands.poolDatas[poolId];
  if (!pool?.length) {
    game.mgrTip.showMsgTip('配置异常!');
    return undefined;
  }
  if (!game.mgrBag.pay(price)) {
    game.mgrTip.showMsgTip('金钱不足!');
    return undefined;
  }
  if (count === TEN) hands.record.tenDrawCount += 1;
  const picked = new Map<number, number>();
  const drawn: Drawn[] = [];
  for (let i = 0; i < count; i++) {
    hands.record.drawCount += 1;
    const one = randomOne(candidates(pool, picked));
    if (!one) continue;
    picked.set(one.id, (picked.get(one.id) ?? 0) + 1);
    for (const entry of game.mgrDrop.drop(one.dropId)) {
      exchange2fragment(entry);
      drawn.push({ ...entry });
      game.mgrBag.addItemAmount(entry.itemId, entry.amount, '');
    }
  }
  hands.save();
  game.mgrTask.commitData('MSG_FARMWORKER_DRAW', 1);
  return drawn;
}
/** Returns what can be drawn now, all with the same chance. A guaranteed worker comes alone. */
function candidates(pool: readonly FarmWorkerDrawPoolRow[], picked: ReadonlyMap<number, number>): FarmWorkerDrawPoolRow[] {
  const open = pool.filter(({ id, condition }) => Condition.holds(condition, `the draw ${id}`));
  const due = open.find(({ randomCount }) => randomCount <= 0);
  return due ? [due] : open.filter(({ id, randomCount }) => (picked.get(id) ?? 0) < randomCount);
}
/** Lets a drawn worker join at once, or turns one who has joined already into fragments. */
export function exchange2fragment(entry: Drawn): void {
  const workerId = hands.item2WorkerId[entry.itemId];
  if (!workerId) return;
  if (getWorkerByWorkerId(workerId))
    Object.assign(entry, { itemId: cfg.get_farm_worker_db(workerId)!.fragmentItemId, amount: FRAGMENTS_PER_DUPLICATE * entry.amount });
  else addNewWorker(workerId);
}

/** Returns the id of the worker for whom an item stands; 0 for none. */
export const getWorkerOfCard = (itemId: number): number => hands.item2WorkerId[itemId] ?? 0;
/** Returns the workers whom a draw could still bring. */
export const getWorkersToCome = (): number[] => Object.values(hands.item2WorkerId).filter((workerId) => !getWorkerByWorkerId(workerId));
/** Returns the progress towards the next guaranteed worker, or a text on what to expect until then. */
export function getGuaranteeText(): string {
  const { minimumCondition, minimumGuarantee, minimumGuaranteeDesc, minimumDesc } = row();
  if (!Condition.holds(minimumCondition, 'the guarantee of the draws')) return minimumDesc;
  return minimumGuaranteeDesc.replace('%c', `${getDrawCount() % minimumGuarantee}/${minimumGuarantee}`);
}
