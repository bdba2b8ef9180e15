import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** 元 that fit into it, that he may put in on one day, and that she puts in every day. */
const LIMITS = { maxDepositAmount: 20_000, playerMaxDeposit: [1, 300] as const };
const HERS = 20;

interface Jar {
  his: number;
  hers: number;
  /** Day → what he put in on it; older days are forgotten. */
  days: Record<number, number>;
  /** The last day on which she put something in. 0: there is no jar yet. */
  day: number;
}
const empty = (): Jar => ({ his: 0, hers: 0, days: {}, day: 0 });

/** A jar in which 婷儿 and the player save together. */
export class mgrLoveBank extends GameManager {
  static override readonly RECORD_KEY = 'mgrLoveBank';
  private static jar = empty();

  static readonly verbs: VerbsOf<'love.jar'> = { 'love.jar': { run: () => mgrLoveBank.payOut('whole') } };

  static override onLoad(): void {
    mgrLoveBank.jar = mgrLoveBank.read(empty());
  }
  static saveRecord(): void {
    mgrLoveBank.save(mgrLoveBank.jar);
  }
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }
  /** She never forgets, as long as there is room. */
  private static catchUp(): void {
    const { jar, today } = mgrLoveBank;
    const days = jar.day === 0 ? 1 : Math.max(0, today - jar.day);
    if (days === 0) return;
    jar.hers += Math.max(0, Math.min(days * HERS, LIMITS.maxDepositAmount - jar.his - jar.hers));
    jar.day = today;
    for (const day of Object.keys(jar.days)) if (Number(day) < today - 1) delete jar.days[Number(day)];
    mgrLoveBank.saveRecord();
  }

  /** Without her putting anything in: nobody has looked. */
  static getSaved(): number {
    return mgrLoveBank.jar.his + mgrLoveBank.jar.hers;
  }
  static getCurDepositInfor(_npcId: number): number {
    mgrLoveBank.catchUp();
    return mgrLoveBank.jar.his + mgrLoveBank.jar.hers;
  }
  static getGirlfriendDeposit(_npcId: number): number {
    return HERS;
  }
  static getPlayerYesterdayDeposit(_npcId: number): number {
    return mgrLoveBank.jar.days[mgrLoveBank.today - 1] ?? 0;
  }
  static getPlayerTodayDeposit(_npcId: number): number {
    return mgrLoveBank.jar.days[mgrLoveBank.today] ?? 0;
  }
  static getGirlfriendData(_npcId: number): typeof LIMITS {
    return LIMITS;
  }
  /** False when he hasn't got it. */
  static toDepositByPlayer(amount: number): boolean {
    const { jar, today } = mgrLoveBank;
    if (!(amount > 0) || !game.mgrBag.pay(amount, ITEM_REASON_DB_ID.savingsJar)) return false;
    jar.his += amount;
    jar.days[today] = (jar.days[today] ?? 0) + amount;
    mgrLoveBank.saveRecord();
    return true;
  }
  /** For the wedding everything, and when the two part what was his. */
  static payOut(what: 'whole' | 'his'): void {
    if (mgrLoveBank.jar.day === 0) return;
    const amount = what === 'whole' ? mgrLoveBank.getCurDepositInfor(LOVER_NPC_ID.TingEr) : mgrLoveBank.jar.his;
    mgrLoveBank.jar = empty();
    mgrLoveBank.saveRecord();
    if (amount > 0) game.mgrBag.giveAndShow([[GOLD, amount]], ITEM_REASON_DB_ID.withdrawal);
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** All that the two have saved. */
    'love.jar': { who?: string };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLoveBank: typeof mgrLoveBank;
  }
}
