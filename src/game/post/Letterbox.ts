/*
 * Keeps the player's letters in one record, keyed by uid, and moves each from new to taken, with a
 * star as a separate mark. The lists are computed from the flags and times in that record at each
 * call, so changing a flag is enough to move a letter between them. Taking items marks and saves
 * the letters first, then fills the bag, shows one tip and sends a message, and finally trims the
 * opened letters.
 */
import { cfg } from '@/cfg';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { PostInfo } from './letter';
import { MailService } from './MailService';
import type { PostboxRecord } from './postRecord';
import type { PostboxConfigRow } from './rows';

/**
 * Letter times are in seconds and keep their fraction, whereas `feastTime` counts milliseconds:
 * 1500 becomes 1.5.
 */
export const nowSeconds = (): number => feastTime() / 1000;

/** The player's letters: new ones, those whose items were taken, and starred ones. */
export class Letterbox extends MailService {
  static record: PostboxRecord;
  static config: PostboxConfigRow;

  static getPostInfoByUid(uid: number): PostInfo | undefined {
    return game.mgrPostbox.record.allPostInfos[uid];
  }
  /**
   * Sorts the latest time first, and equal times by the higher uid. Letters 1, 2 and 3 with times
   * 50, 70 and 70 give 3, 2, 1.
   */
  private static uids(fits: (info: PostInfo) => boolean, time: (info: PostInfo) => number): number[] {
    return Object.values(game.mgrPostbox.record.allPostInfos)
      .filter(fits)
      .sort((a, b) => time(b) - time(a) || b.uid - a.uid)
      .map(({ uid }) => uid);
  }
  /** Returns the letters whose items weren't taken yet. All three lists begin with the newest. */
  static getPostArrNew(): number[] {
    return Letterbox.uids(
      ({ bTaked }) => !bTaked,
      ({ receiveTime }) => receiveTime,
    );
  }
  static getPostArrLooked(): number[] {
    return Letterbox.uids(
      ({ bTaked }) => bTaked,
      ({ lookTime }) => lookTime,
    );
  }
  static getPostArrStar(): number[] {
    return Letterbox.uids(
      ({ bStar }) => bStar,
      ({ starTime }) => starTime,
    );
  }
  /** Whether an item lies in a letter from which the player has taken nothing yet. */
  static isInNewPost(itemId: number): boolean {
    const things = game.mgrPostbox.getPostArrNew().flatMap((uid) => game.mgrPostbox.getPostInfoByUid(uid)!.base.items);
    return things.some(([id, amount]) => amount > 0 && cfg.get_postbox_send_item_db(id)?.itemId === itemId);
  }
  static doLookPost(uid: number): void {
    const info = game.mgrPostbox.getPostInfoByUid(uid);
    // A second look returns here, so the record is saved once per letter. `lookTime` isn't set
    // here but when the items are taken.
    if (!info || info.bLooked) return;
    info.bLooked = true;
    game.mgrPostbox.saveRecord();
  }
  /** Takes the items out of a letter, once. */
  static doTakePost(uid: number): boolean {
    return Letterbox.takePosts([uid]);
  }
  /** Takes the items out of all letters, and lists them in one message. */
  static doTakeAllPost(): boolean {
    return Letterbox.takePosts(game.mgrPostbox.getPostArrNew());
  }
  private static takePosts(uids: readonly number[]): boolean {
    // Unknown uids and letters already taken drop out, so taking a letter again returns false and
    // gives nothing.
    const infos = uids.flatMap((uid) => game.mgrPostbox.getPostInfoByUid(uid) ?? []).filter(({ bTaked }) => !bTaked);
    if (infos.length === 0) return false;
    const things = new Map<number, number>();
    for (const info of infos) {
      Object.assign(info, { bTaked: true, bLooked: true, lookTime: nowSeconds() });
      for (const [id, amount] of info.base.items) {
        // Gives no id if the amount isn't positive or the row is unknown, and the entry is
        // skipped. Amounts of one item are added up: 2 in one letter and 3 in another become a
        // single 5.
        const itemId = amount > 0 && cfg.get_postbox_send_item_db(id)?.itemId;
        if (itemId) things.set(itemId, (things.get(itemId) ?? 0) + amount);
      }
    }
    game.mgrPostbox.saveRecord();
    for (const [itemId, amount] of things) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemsTip([...things].map(([itemId, amount]) => ({ itemId, amount })));
    MsgHandler.sendMsg('MSG_POST_TAKED');
    game.mgrPostbox.tryDeletePostLooked();
    game.mgrPostbox.tryDoAddTempPost();
    return true;
  }
  static doDeletePost(uid: number): void {
    delete game.mgrPostbox.record.allPostInfos[uid];
    game.mgrPostbox.saveRecord();
  }
  /** Deletes the oldest opened letters if there are too many, but never a starred one. */
  static tryDeletePostLooked(): void {
    const looked = game.mgrPostbox.getPostArrLooked();
    // Starred letters count towards the limit but are passed over below. With a limit of 50 and 53
    // opened letters, the three oldest without a star go, or fewer if fewer have none.
    const excess = looked.length - game.mgrPostbox.config.lookedPostLimit;
    if (excess <= 0) return;
    for (const uid of looked
      .reverse()
      .filter((one) => !game.mgrPostbox.getPostInfoByUid(one)!.bStar)
      .slice(0, excess)) {
      console.log('tryDeletePostLooked 删除过多已查看邮件', uid);
      game.mgrPostbox.doDeletePost(uid);
    }
  }
  static checkStarPost(uid: number, bShowTip = false): boolean {
    const info = game.mgrPostbox.getPostInfoByUid(uid);
    // The limit itself is already full: with a limit of 20, the twentieth star is granted and the
    // next is refused.
    const full = game.mgrPostbox.getPostArrStar().length >= game.mgrPostbox.config.starPostLimit;
    const why = !info ? '没有找到邮件' : info.bStar ? '已经星标' : full ? '已达星标邮件上限' : '';
    if (why && bShowTip) game.mgrTip.showMsgTip(why);
    return !why;
  }
  static doStarPost(uid: number): void {
    if (!game.mgrPostbox.checkStarPost(uid, true)) return;
    Object.assign(game.mgrPostbox.getPostInfoByUid(uid)!, { bStar: true, starTime: nowSeconds() });
    game.mgrPostbox.saveRecord();
  }
}
