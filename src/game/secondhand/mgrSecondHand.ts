import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { Condition } from '@/world/condition/Condition';
import { ITEM_DEDUCTION_TYPE, type ItemStack } from '@/world/items/ItemStack';
import type { ItemMark } from '@/world/items/marks';
import { isSistersLife } from '@/world/role/whoseLife';
import { mayWork } from '@/world/work/mayWork';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { wayTo } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomGotArrayDatas } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';

export const repairState = { notRepair: 1, repairSuccess: 2, repairFail: 3 } as const;
export type RepairState = (typeof repairState)[keyof typeof repairState];

/** An item that a neighbour sells: its flaws, and the price in 元 before any question. */
export interface Offer {
  flawIds: number[];
  originPrice: number;
}
export interface NpcOffers {
  itemInfo: Record<number, Offer>;
  /** Seconds of riding until the neighbour has other items. */
  restRefreshTime: number;
  /** Whether the player has looked at these items. */
  bSeen?: boolean;
}
/** The properties of one second-hand item. */
export interface SecondHandParam {
  uuid: number;
  secondItemId: number;
  purchasePrice: number;
  /** 元 that the item brings without a repair. */
  sellPrice: number;
  /** Chance that a repair succeeds, 0 to 1. */
  repairSuccessRatio: number;
  repairState: RepairState;
  marks: ItemMark[];
  /** Number of the round in which the item was bought, undefined in early saves. */
  round?: number;
}
export interface SecondHandThing extends ItemStack {
  param: SecondHandParam & NonNullable<ItemStack['param']>;
}

const [OPENS, DARK] = [7, 20.5];
const TOO_DARK = '天色已晚,明天再去收二手物品吧';
/** Price of a repair, as a share of the item's price today. */
const REPAIR_SHARE = 0.08;
/** Game day from which 谢师傅 offers the tricycle, in the son's life (1) and the sister's (2). */
const TRICYCLE_OFFER_DAY = { 1: 15, 2: 33 } as const;
const CART_PRICE = 300;
const CART_STORY = 328_001_010;
/** Step of the task card for the first round with the new tricycle. */
const FIRST_ROUND = 206_004_310;
/** Seconds since the tricycle's bell was last heard. */
const bell = slot.memory(() => ({ curSoundTime: 0 }));

const oldItem = { itemId: 0, purchasePrice: 0, sellPrice: 0, repairSuccessRatio: 0, repairState: repairState.notRepair as RepairState };
const fresh = () => ({
  npcSecondHandItemInfos: mapOf<NpcOffers>({ itemInfo: mapOf<Offer>({ flawIds: listOf(0), originPrice: 0 }), restRefreshTime: 0, bSeen: false }),
  secondHandItemBasePrice: { dayIndex: -1, basePriceInfo: mapOf(0) },
  /** Items in saves of earlier versions. */
  secondItems: mapOf(listOf(oldItem)),
  bHasCart: false,
  bAsked: false,
  /** Number of the last round with the tricycle. */
  round: 0,
  /** Number of the last round that counted as a shift. */
  soldRound: -1,
});

/** The trade in second-hand items: the player buys them from neighbours with a tricycle, has them repaired or not, and sells them. */
export class mgrSecondHand extends GameManager {
  static override readonly RECORD_KEY = 'mgrSecondHand';
  static readonly repairState = repairState;
  static readonly soundCd = 20;
  /** Most items that the tricycle carries. */
  static readonly MOST = 20;
  static bInSecondHand = false;
  private static record = fresh();

  static override onLoad(): void {
    mgrSecondHand.bInSecondHand = false;
    mgrSecondHand.record = mgrSecondHand.read(fresh());
    for (const { itemInfo } of Object.values(mgrSecondHand.record.npcSecondHandItemInfos))
      for (const id of Object.keys(itemInfo)) if (!cfg.get_second_hand_item_db(id)) delete itemInfo[Number(id)];
  }
  static override onStart(): void {
    mgrSecondHand.beginDay();
  }
  static saveRecord(): void {
    mgrSecondHand.save(mgrSecondHand.record);
  }
  static get npcSecondHandItemInfos(): Record<number, NpcOffers> {
    return mgrSecondHand.record.npcSecondHandItemInfos;
  }
  static get secondHandItemBasePrice(): { dayIndex: number; basePriceInfo: Record<number, number> } {
    return mgrSecondHand.record.secondHandItemBasePrice;
  }

  // ——— the tricycle

  static hasCart(): boolean {
    return mgrSecondHand.record.bHasCart;
  }
  static unlockSceondHandSystem(): void {
    mgrSecondHand.record.bHasCart = true;
    mgrSecondHand.saveRecord();
  }
  /** 谢师傅, who runs the repair shop, offers the tricycle once, on a quiet morning, when the player can pay for it. */
  static tryGetSecondHandCar(): void {
    const { record } = mgrSecondHand;
    if (record.bHasCart || record.bAsked || game.mgrGameTimer.getCurDayIndex() < TRICYCLE_OFFER_DAY[isSistersLife() ? 2 : 1]) return;
    if (game.mgrBag.gold < CART_PRICE || !Condition.holds('QUIET==1', 'the tricycle')) return;
    record.bAsked = true;
    mgrSecondHand.saveRecord();
    game.mgrStory.playStory(CART_STORY);
  }

  // ——— collecting

  static isInSecondHand(): boolean {
    return mgrSecondHand.bInSecondHand;
  }
  static changeSecondHandState(): void {
    if (mgrSecondHand.bInSecondHand) {
      mgrSecondHand.stopSecondHandState();
      return;
    }
    const says = { delivery: '当前正在外送工作中，无法进行二手销售！', patrol: '当前正在进行保安工作!' };
    if (mayWork({ from: OPENS, says, also: [[game.mgrGameTimer.getHour() > DARK, TOO_DARK]] })) mgrSecondHand.tryEnterSecondHandState();
  }
  static tryEnterSecondHandState(): void {
    mgrSecondHand.bInSecondHand = true;
    mgrSecondHand.record.round++;
    mgrSecondHand.initNpcSecondHandItemInfos();
  }
  static stopSecondHandState(): void {
    mgrSecondHand.bInSecondHand = false;
  }

  static initNpcSecondHandItemInfos(): void {
    cfg.forDb_second_hand_npc_db((npcId) => {
      mgrSecondHand.npcSecondHandItemInfos[Number(npcId)] ??= mgrSecondHand.drawOffers(Number(npcId));
    });
    mgrSecondHand.saveRecord();
  }
  static getNpcSecondHandItemInfo(npcId: number): NpcOffers | undefined {
    return mgrSecondHand.npcSecondHandItemInfos[npcId];
  }
  /** Marks the neighbour's present items as seen. The player is led there again only when there are other items. */
  static visit(npcId: number): void {
    const offers = mgrSecondHand.npcSecondHandItemInfos[npcId];
    if (offers) offers.bSeen = true;
    mgrSecondHand.saveRecord();
  }
  /** Returns the nearest seller with items that the player hasn't seen, and where to ask them. Shopkeepers are asked at their door. */
  static getNextSeller(): { npcTag: string; npcName: string } | undefined {
    const role = game.mgrGame.getRolePos();
    const waiting = Object.entries(mgrSecondHand.npcSecondHandItemInfos).flatMap(([id, { itemInfo, bSeen }]) => {
      const person = cfg.get_fix_NPC_feedback_db(id);
      if (!person || bSeen || Object.keys(itemInfo).length === 0) return [];
      const npcTag = person.keeps ?? person.npcTag;
      const place = game.mgrGame.isOpen(npcTag) ? wayTo(npcTag) : undefined;
      return place ? [{ npcTag, npcName: person.npcName, far: pDistance(place, role) }] : [];
    });
    return waiting.sort((a, b) => a.far - b.far)[0];
  }
  /** Whether a round can be worthwhile. Always true before the first one, because no items have been drawn yet. */
  static mayFindThings(): boolean {
    return Object.keys(mgrSecondHand.npcSecondHandItemInfos).length === 0 || mgrSecondHand.getNextSeller() !== undefined;
  }
  /** Returns when the next neighbour will have other items: "再转5小时", or "明早" if it gets dark before. A second of riding is a game minute. */
  static tellNextOffers(): string {
    const waiting = Object.values(mgrSecondHand.npcSecondHandItemInfos).map(({ restRefreshTime }) => restRefreshTime);
    const hours = Math.max(1, Math.ceil(Math.min(...waiting) / 60));
    return game.mgrGameTimer.getHour() + hours <= DARK ? `再转${hours}小时` : '明早';
  }
  /** Returns the id of the person who sells: at the door of a shop that is the shopkeeper. */
  private static sellerAt(npcId = 0): number {
    const door = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag ?? '';
    const sellers = Object.values(cfg.get_second_hand_npc_db_map());
    return sellers.find(({ id }) => cfg.get_fix_NPC_feedback_db(id)?.keeps === door)?.id ?? npcId;
  }
  private static drawOffers(npcId: number): NpcOffers {
    const kinds = randomGotArrayDatas(cfg.get_second_hand_npc_db(npcId)?.itemIdPool ?? [], random(0, 3));
    const itemInfo = Object.fromEntries(
      kinds.map((kind) => {
        const row = cfg.get_second_hand_item_db(kind)!;
        return [kind, { flawIds: randomGotArrayDatas(row.flawIds, 4), originPrice: random(...row.originPriceRange) }];
      }),
    );
    return { itemInfo, restRefreshTime: cfg.get_second_hand_base_config_db(1)!.refreshCd };
  }

  private static renewOffers(npcId: number): void {
    mgrSecondHand.npcSecondHandItemInfos[npcId] = mgrSecondHand.drawOffers(npcId);
    mgrSecondHand.saveRecord();
  }

  /** Called each frame. By day the neighbours' items change only while the player rides through the streets. */
  static tryUpdateNpcInfo(dt: number): void {
    if (bell.curSoundTime < mgrSecondHand.soundCd) bell.curSoundTime += dt;
    if (!mgrSecondHand.bInSecondHand || DialogBase.hasDialogExists()) return;
    if (game.mgrGameTimer.getHour() > DARK) {
      game.mgrTip.showMsgTip(TOO_DARK);
      mgrSecondHand.stopSecondHandState();
      return;
    }
    if (bell.curSoundTime >= mgrSecondHand.soundCd) {
      game.mgrSound.play(SOUND.cartBell);
      bell.curSoundTime = 0;
    }
    for (const [npcId, offers] of Object.entries(mgrSecondHand.npcSecondHandItemInfos)) {
      offers.restRefreshTime -= dt;
      if (offers.restRefreshTime <= 0) mgrSecondHand.renewOffers(Number(npcId));
    }
  }

  // ——— prices of the day

  static tryUpdateItemBasePrice(): void {
    mgrSecondHand.beginDay();
    mgrSecondHand.stopSecondHandState();
  }
  /** Draws the day's prices, and new items for neighbours whose items were seen or sold. Done once a day, so a restart changes nothing. */
  private static beginDay(): void {
    const { secondHandItemBasePrice: drawn } = mgrSecondHand;
    const dayIndex = game.mgrGameTimer.getCurDayIndex();
    const kinds = Object.values(cfg.get_second_hand_item_db_map());
    if (drawn.dayIndex === dayIndex && kinds.every(({ id }) => (drawn.basePriceInfo[id] ?? 0) > 0)) return;
    const basePriceInfo = Object.fromEntries(kinds.map(({ id, basePriceRange }) => [id, random(...basePriceRange)]));
    mgrSecondHand.record.secondHandItemBasePrice = { dayIndex, basePriceInfo };
    for (const [npcId, { itemInfo, bSeen }] of Object.entries(mgrSecondHand.npcSecondHandItemInfos))
      if (bSeen || Object.keys(itemInfo).length === 0) mgrSecondHand.renewOffers(Number(npcId));
    mgrSecondHand.saveRecord();
  }
  static getItemCurBasePrice(secondItemId: number): number {
    return mgrSecondHand.secondHandItemBasePrice.basePriceInfo[secondItemId] ?? 0;
  }

  // ——— the player's second-hand things

  static isCanBuySecondItem(): boolean {
    return mgrSecondHand.getThings().length < mgrSecondHand.MOST;
  }
  /** Returns the items of one kind, or of all. */
  static getThings(secondItemId?: number): SecondHandThing[] {
    const all = game.mgrItems.getAllItems([ItemConst.ITEM_FLAG_SECOND_HAND], false) as SecondHandThing[];
    return all.filter(({ amount, param }) => amount > 0 && param && (secondItemId === undefined || param.secondItemId === secondItemId));
  }
  /** Puts a bought item into the bag. The caller takes the money. `asked`: flaws that the player has asked about, which stay known. */
  static buySecondItem(npcId: number, secondItemId: number, price: number, asked: readonly number[] = []): void {
    const itemInfo = mgrSecondHand.npcSecondHandItemInfos[npcId]?.itemInfo;
    const flawIds = itemInfo?.[secondItemId]?.flawIds ?? [];
    if (itemInfo) delete itemInfo[secondItemId];
    const row = cfg.get_second_hand_item_db(secondItemId);
    if (!row) return;
    const { mgrItems, mgrNewItem, mgrTask } = game;
    const [least, most] = row.repairSuccessRatio;
    const ratio = random(Math.ceil(100 * least), Math.ceil(100 * most)) / 100;
    const param: SecondHandParam = {
      uuid: mgrItems.newUUId(),
      secondItemId,
      purchasePrice: price,
      sellPrice: mgrSecondHand.getItemCurBasePrice(secondItemId) * ratio * row.sellItemParam,
      round: mgrSecondHand.record.round,
      repairSuccessRatio: ratio,
      repairState: repairState.notRepair,
      marks: flawIds.map((id) => {
        const flaw = cfg.get_second_hand_item_flaw_db(id);
        const bDone = asked.includes(id);
        return { id, place: row.flawIds.indexOf(id), bBack: flaw?.bFlip ?? false, bDone, changePrice: bDone ? (flaw?.priceDeltaRatio ?? 0) : 0 };
      }),
    };
    mgrItems.addItemAmount(row.itemId, 1, '', true, { ...param });
    // Items that can be dismantled also count as electronics.
    if (Object.values(cfg.get_second_hand_item_disassembly_db_map()).some(({ itemId }) => itemId === secondItemId))
      mgrTask.commitData('MSG_GATHER_ELECTRONIC_SECOND_HAND_ITEM', 1);
    mgrTask.commitData('MSG_SECOND_HAND_RECYCLE', 1);
    mgrTask.commitData('MSG_FINISH_JOB_ANY', 1);
    mgrNewItem.newItemChanged(row.itemId, 1, mgrNewItem.ITEM_BAG_CATEGORY.NORMAL);
    mgrSecondHand.saveRecord();
  }

  /** Returns how many items of each kind there are, in the order of the rows. */
  static getItemInfoArr(): { itemId: number; count: number }[] {
    const things = mgrSecondHand.getThings();
    return Object.values(cfg.get_second_hand_item_db_map())
      .map(({ id }) => ({ itemId: id, count: things.filter(({ param }) => param.secondItemId === id).length }))
      .filter(({ count }) => count > 0);
  }
  /** Returns the item of this kind that was bought first. */
  static getItemInfo(secondItemId: number): SecondHandThing | undefined {
    return mgrSecondHand.getThings(secondItemId)[0];
  }
  /** Takes an item away; the caller pays for it. Returns false if it is already gone. */
  static sellItem({ itemId, param }: SecondHandThing): boolean {
    const held = game.mgrItems.getItemDataByItemIdAndUuid(itemId, param.uuid);
    if (!held || held.amount < 1) return false;
    return game.mgrItems.addItemAmount(itemId, -1, '', true, held.param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
  }
  /** Counts a round with the tricycle as a shift when its first item is sold. */
  static finishRound({ param: { round = 0 } }: SecondHandThing): void {
    const { record } = mgrSecondHand;
    if (round <= record.soldRound) return;
    record.soldRound = round;
    mgrSecondHand.saveRecord();
    game.mgrJob.finishedWork();
  }
  static repairSecondItem(thing: SecondHandThing, state: RepairState): void {
    const held = game.mgrItems.getItemDataByItemIdAndUuid(thing.itemId, thing.param.uuid);
    if (held) game.mgrItems.modifyItemParamValue(thing.itemId, held.param, ['repairState'], [state]);
    thing.param = { ...thing.param, repairState: state };
  }
  static calcRepairPrice(secondItemId: number, _thing?: SecondHandThing): number {
    return Math.ceil(REPAIR_SHARE * mgrSecondHand.getItemCurBasePrice(secondItemId));
  }
  static getItemIdBySecondItemId(secondItemId: number): number | undefined {
    return cfg.get_second_hand_item_db(secondItemId)?.itemId;
  }

  /** Moves the items of earlier saves into the bag, once. */
  static transformToMgrItems(): void {
    const { record } = mgrSecondHand;
    for (const [kind, things] of Object.entries(record.secondItems)) {
      const itemId = mgrSecondHand.getItemIdBySecondItemId(Number(kind));
      if (itemId === undefined) continue;
      for (const { itemId: secondItemId, ...facts } of things)
        game.mgrItems.addItemAmount(itemId, 1, '', true, { uuid: game.mgrItems.newUUId(), secondItemId, ...facts });
    }
    record.secondItems = {};
    mgrSecondHand.saveRecord();
  }

  static readonly verbs: VerbsOf<'secondHand.getCart' | 'secondHand.collect' | 'secondHand.ask'> = {
    'secondHand.getCart': {
      test: () => (mgrSecondHand.hasCart() ? '三轮车已经是你的了。' : null),
      run: () => {
        mgrSecondHand.unlockSceondHandSystem();
        game.mgrPlot.showNext(FIRST_ROUND);
      },
    },
    'secondHand.collect': { run: () => mgrSecondHand.changeSecondHandState() },
    'secondHand.ask': { run: (_, { npcId }) => game.mgrDirector.openDialog('vSecondHandBuyDialog', { npcId: mgrSecondHand.sellerAt(npcId) }) },
  };
}

declare module '@/game/options/rows' {
  interface Verbs {
    'secondHand.getCart': object;
    'secondHand.collect': object;
    /** Shows what a neighbour would sell. */
    'secondHand.ask': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrSecondHand: typeof mgrSecondHand;
  }
}
