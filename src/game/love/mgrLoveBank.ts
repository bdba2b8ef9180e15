import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

const GOLD = ItemConst.ITEM_ID_GOLD;
/**
 * `maxDepositAmount`: 元 that fit into the jar. `playerMaxDeposit`: lowest and highest amount that the player can put in on one day. `HERS`: 元 that 婷儿
 * puts in every day.
 */
const LIMITS = { maxDepositAmount: 20_000, playerMaxDeposit: [1, 300] as const };
const HERS = 20;

interface Jar {
  his: number;
  hers: number;
  /** 元 from the player by day, for today and yesterday. */
  days: Record<number, number>;
  /** The last day on which 婷儿 put money in; 0 if there is no jar yet. */
  day: number;
}
const empty = (): Jar => ({ his: 0, hers: 0, days: {}, day: 0 });

/** The savings jar of 婷儿 and the player. */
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
  /** Adds 婷儿's money for the days since the last look, as long as there is room. */
  private static catchUp(): void {
    const { jar, today } = mgrLoveBank;
    const days = jar.day === 0 ? 1 : Math.max(0, today - jar.day);
    if (days === 0) return;
    jar.hers += Math.max(0, Math.min(days * HERS, LIMITS.maxDepositAmount - jar.his - jar.hers));
    jar.day = today;
    for (const day of Object.keys(jar.days)) if (Number(day) < today - 1) delete jar.days[Number(day)];
    mgrLoveBank.saveRecord();
  }

  /** Returns the money in the jar, without 婷儿's share of the days since the last look. */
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
  /** Puts the player's money in. Returns false if they don't have enough. */
  static toDepositByPlayer(amount: number): boolean {
    const { jar, today } = mgrLoveBank;
    if (!(amount > 0) || !game.mgrBag.pay(amount, ITEM_REASON_DB_ID.savingsJar)) return false;
    jar.his += amount;
    jar.days[today] = (jar.days[today] ?? 0) + amount;
    mgrLoveBank.saveRecord();
    return true;
  }
  /** Pays out the whole jar for the wedding, or the player's share when they leave 婷儿. */
  static payOut(what: 'whole' | 'his'): void {
    if (mgrLoveBank.jar.day === 0) return;
    const amount = what === 'whole' ? mgrLoveBank.getCurDepositInfor(LOVER_NPC_ID.TingEr) : mgrLoveBank.jar.his;
    // 婷儿's money for today has just been paid out, so she puts in more only tomorrow.
    mgrLoveBank.jar = { ...empty(), day: what === 'whole' ? mgrLoveBank.today : 0 };
    mgrLoveBank.saveRecord();
    if (amount > 0) game.mgrBag.giveAndShow([[GOLD, amount]], ITEM_REASON_DB_ID.withdrawal);
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Pays out the whole savings jar. */
    'love.jar': { who?: string };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLoveBank: typeof mgrLoveBank;
  }
}
