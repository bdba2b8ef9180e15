import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { ExpressTitleRow } from '../rows';
import { type ExpressRecord, mended, newRecord } from './record';

/** The station's money, and the level of its reputation. */
export class StationBook extends GameManager {
  static override readonly RECORD_KEY = 'mgrExpress';
  protected static record: ExpressRecord;
  protected static bJobIng = false;

  static override onLoad(): void {
    this.bJobIng = false;
    this.loadRecord();
  }
  /** Settles a shift that was cut off when the game was closed, before anything else happens. */
  static override onStart(): void {
    this.book();
  }
  static loadRecord(): void {
    this.record = mended(this.read(newRecord()));
  }
  static saveRecord(): void {
    this.save(this.record);
  }

  // ——— money

  /** Returns the 元 that can be spent: those in the purse, and what this shift has brought so far. */
  static getCurGoldNum(): number {
    return game.mgrBag.gold + this.record.unbooked;
  }
  static changeCurGoldNum(amount: number): void {
    this.record.unbooked += amount;
    this.saveRecord();
    if (!this.bJobIng) this.book();
    MsgHandler.sendMsg('MSG_EXPERSS_REFRESH_GOLD');
  }
  static getUnbooked(): number {
    return this.record.unbooked;
  }
  /** Moves what the shift has earned or cost so far to the purse. */
  static book(): void {
    const { unbooked } = this.record;
    if (unbooked === 0) return;
    this.record.unbooked = 0;
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, unbooked, PAID_FOR.express);
    this.saveRecord();
  }
  /** Pays, unless `bFree` is set. The caller has checked that there is enough money. */
  protected static pay(cost: number, bFree: boolean): void {
    if (!bFree && cost > 0) this.changeCurGoldNum(-cost);
  }

  // ——— level

  static getCurLv(): number {
    return this.record.curLv;
  }
  static getCurExp(): number {
    return this.record.curExp;
  }
  protected static get title(): ExpressTitleRow {
    return cfg.get_express_title_db(this.record.curLv)!;
  }
  static getExpMax(): number {
    return this.title.levelUpNeed;
  }
  /** Percent on top of the experience for a customer, by the player's skill. */
  static getSkillExpAdd(): number {
    return game.mgrPlayerAttribute.getAttri(game.mgrPlayerAttribute.PLAYER_ATTRI.skill);
  }
  /** Adds experience. One call raises the level by one at most, and the rest counts for the next level. */
  static addExp(amount: number): void {
    const exp = this.record.curExp + amount;
    const { levelUpNeed } = this.title;
    if (exp < levelUpNeed || !cfg.get_express_title_db(this.record.curLv + 1)) {
      this.record.curExp = exp;
      this.saveRecord();
    } else this.rise(exp - levelUpNeed);
  }
  /** Reaches the next level at once, for a video. The experience on the new level begins at 0. */
  static addLevel(): void {
    if (cfg.get_express_title_db(this.record.curLv + 1)) this.rise(0);
  }
  private static rise(rest: number): void {
    this.record.curExp = rest;
    this.record.curLv++;
    const { skill } = this.title;
    game.mgrSdk.statisCommonEvent(76_010 + this.record.curLv, '');
    if (skill > 0) game.mgrPlayerAttribute.addAttri(game.mgrPlayerAttribute.PLAYER_ATTRI.skill, skill);
    this.saveRecord();
    MsgHandler.sendMsg('MSG_EXPERSS_LV_UP');
  }
  /** Returns the rows of all levels reached so far. */
  protected static titlesSoFar(): ExpressTitleRow[] {
    return Object.values(cfg.get_express_title_db_map()).filter(({ id }) => id <= this.record.curLv);
  }
  static isOpenRecycle(): boolean {
    return this.titlesSoFar().some(({ bUnlockRecycle }) => bUnlockRecycle);
  }
}
