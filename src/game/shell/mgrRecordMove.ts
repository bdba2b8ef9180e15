import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { type MessageWith, MsgHandler } from '@/zvframework/MsgHandler';

const nothing = {
  bCdkExchange: false,
  bRequest: false,
  bVerify: false,
  bTaked: false,
  /** The account that was asked for its save: only its answer counts. */
  requestedUuid: '',
};

/** Progress of moving a save from one account to another. The flags are set step by step, and never reset. */
export class mgrRecordMove extends GameManager {
  static override readonly RECORD_KEY = 'mgrRecordMove';
  static record = { ...nothing };

  static override onLoad(): void {
    mgrRecordMove.loadRecord();
  }
  static loadRecord(): void {
    mgrRecordMove.record = mgrRecordMove.read(nothing);
  }
  static saveRecord(): void {
    mgrRecordMove.save(mgrRecordMove.record);
  }

  static isCdkExchange(): boolean {
    return mgrRecordMove.record.bCdkExchange;
  }
  static isRequested(): boolean {
    return mgrRecordMove.record.bRequest;
  }
  static isVerify(): boolean {
    return mgrRecordMove.record.bVerify;
  }
  static isTaked(): boolean {
    return mgrRecordMove.record.bTaked;
  }
  static doMarkCdkExchange(): void {
    mgrRecordMove.mark('bCdkExchange', 'MSG_RECORD_MOVE_CDK_EXCHANGE');
  }
  static doMarkRequest(uuid: string): void {
    mgrRecordMove.record.requestedUuid = uuid;
    mgrRecordMove.mark('bRequest', 'MSG_RECORD_MOVE_REQUEST');
    mgrRecordMove.saveRecord();
  }
  static doMarkVerify(): void {
    mgrRecordMove.mark('bVerify', 'MSG_RECORD_MOVE_VERIFY');
  }
  static doMarkTaked(): void {
    mgrRecordMove.mark('bTaked', 'MSG_RECORD_MOVE_TAKED');
  }
  private static mark(flag: 'bCdkExchange' | 'bRequest' | 'bVerify' | 'bTaked', message: MessageWith<undefined>): void {
    if (!mgrRecordMove.record[flag]) {
      mgrRecordMove.record[flag] = true;
      mgrRecordMove.saveRecord();
    }
    MsgHandler.sendMsg(message);
  }
  /** Called when the save has arrived: all steps are done. */
  static doRecordMoveEnter(): void {
    Object.assign(mgrRecordMove.record, { bCdkExchange: true, bRequest: true, bVerify: true, bTaked: true });
    mgrRecordMove.saveRecord();
  }

  /** The account's id for a move: players copy and paste it, and the letters of the move are sent to it. */
  static getUuid(): string {
    return `${game.mgrChannel.copChannelId}|${game.mgrSdk.uuid}`;
  }
  /** Whether the save of an account may be moved away. The table has user and channel in the opposite order. */
  static checkUuid(user: string): boolean {
    return Object.values(cfg.get_record_move_out_uuid_db_map()).some(({ uuid }) => uuid === user);
  }
  static checkMoveId(moveId: string): boolean {
    const [channel, user] = moveId.split('|');
    return mgrRecordMove.checkUuid(`${user}_${channel}`);
  }
  static isMoveIn(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('record_move_in') === 1;
  }
  static isMoveOut(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('record_move_out') === 1;
  }
  static isOffered(): boolean {
    return mgrRecordMove.isMoveIn() || (mgrRecordMove.isMoveOut() && mgrRecordMove.checkMoveId(mgrRecordMove.getUuid()));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrRecordMove: typeof mgrRecordMove;
  }
}
