import { POST_TITLE_TYPE } from '#content/town/letters';
import { tween } from '@/engine/tween';
import type { ReceivedMail } from '@/game/post/mgrPostbox';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { packText } from '@/zvframework/record/compress';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRecordMoveDialog.prefab';

interface MoveLetter {
  sendUid: string;
  receiveUid: string;
  recordStr?: string;
}

/** The host's ranking that lists accounts whose save was taken. It prevents that a save is moved twice. */
const REGISTER = '6';
const WAITING = 'recordMoveGetEmail';
const FOUND = 1;

/** Both sides of moving a save: one account asks for it, the other gives it. */
export class vRecordMoveDialog extends dialog<typeof prefab>() {
  private letter: MoveLetter | null = null;

  override onResourceLoaded(): void {
    const pulse = this.buttonCopy.node.children[0];
    if (pulse) tween(pulse).to(0.5, { color: 0xffef7b }).to(0.5, { color: 0xffffff }).repeat().start();
    const refresh = () => this.refresh();
    MsgHandler.registerListeners(this, {
      MSG_RECORD_MOVE_CDK_EXCHANGE: refresh,
      MSG_RECORD_MOVE_REQUEST: refresh,
      MSG_RECORD_MOVE_VERIFY: refresh,
      MSG_RECORD_MOVE_TAKED: refresh,
      MSG_POST_GET_MAILS_SUC: this.onMails,
      SDK_GET_RANK_USER_INFO_RESULT: this.onRegister,
    });
    // On the title screen the bag and the letters may not be loaded yet.
    game.mgrGameRole.prepareLife(() => this.isValid && this.refresh());
  }

  private get hasVoucher(): boolean {
    return game.mgrGameTimer.loadedRoleId > 0 && game.mgrBag.getItemAmount(Const.ITEM_ID_RECORD_MOVE) > 0;
  }
  private refresh(): void {
    const { mgrRecordMove } = game;
    const into = mgrRecordMove.isMoveIn();
    const out = mgrRecordMove.isMoveOut();
    const voucher = this.hasVoucher;
    this.labelUuid.string = `存档迁移uuid:${mgrRecordMove.getUuid()}`;
    this.nodeUuid.active = out;
    this.buttonCdk.node.active = into && !voucher;
    this.buttonRequest.node.active = into && voucher;
    this.buttonTake.node.active = into && voucher && mgrRecordMove.isRequested();
    this.buttonVerify.node.active = out;
    this.nodeRequested.active = into && mgrRecordMove.isRequested();
    this.nodeTaked.active = into && mgrRecordMove.isTaked();
    this.nodeVerifyPass.active = (out && mgrRecordMove.isVerify()) || (into && mgrRecordMove.isTaked());
  }

  onTouchButtonCopy(): void {
    game.mgrSdk.setClipboardData(game.mgrRecordMove.getUuid());
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
  onTouchButtonCdk(): void {
    game.mgrDirector.openDialog('vRecordMoveCdkDialog');
  }
  onTouchButtonRequest(): void {
    if (this.hasVoucher) game.mgrDirector.openDialog('vRecordMoveRequestDialog');
    else game.mgrTip.showMsgTip('暂未拥有存档迁移凭证');
  }
  onTouchButtonTake(): void {
    if (!this.hasVoucher) {
      game.mgrTip.showMsgTip('暂未拥有存档迁移凭证');
      return;
    }
    game.mgrTip.alertLoss('提示', '是否尝试领取【迁移存档】？ 如果领取成功, 【当前存档】将会被覆盖！', '再想想', '领取', () =>
      this.fetch('开始请求', POST_TITLE_TYPE.recordMoveReturn),
    );
  }
  onTouchButtonVerify(): void {
    this.fetch('开始验证', POST_TITLE_TYPE.recordMoveRequest);
  }

  private fetch(tip: string, type: number): void {
    const over = () => game.mgrTip.hideLoadingTip(WAITING);
    game.mgrTip.showMsgTip(tip);
    game.mgrTip.showLoadingTip(WAITING);
    game.mgrPostbox.httpGetEmail(game.mgrRecordMove.getUuid(), type, over, () => {
      over();
      game.mgrTip.showMsgTip('验证失败');
    });
  }

  // ——— letters about the transfer

  private onMails({ type, mails }: { type: number; mails: readonly ReceivedMail[] }): void {
    if (type === POST_TITLE_TYPE.recordMoveReturn) this.onReturned(mails);
    else if (type === POST_TITLE_TYPE.recordMoveRequest) this.onRequested(mails);
  }
  private onReturned(mails: readonly ReceivedMail[]): void {
    const say = (text: string) => game.mgrTip.showMsgTip(text);
    const { mgrRecordMove } = game;
    // Anybody can write in anybody's name, so only a letter from the account that was asked counts.
    const asked = mgrRecordMove.record.requestedUuid;
    const letters = mails.map(readLetter).filter((letter) => letter.receiveUid === mgrRecordMove.getUuid() && (!asked || letter.sendUid === asked));
    const letter = letters[0];
    if (!letter) say('暂未收到任何存档');
    else if (letter.sendUid.split('|').length !== 2) say('已收到返回存档，对方uuid格式不正确，请正确复制并粘贴uuid');
    else if (!mgrRecordMove.checkMoveId(letter.sendUid)) say('已收到返回存档，但对方不是可迁出用户');
    else {
      say('已收到返回存档，正在检查合法性');
      this.letter = letter;
      this.askRegister(letter.sendUid, { bTake: true });
    }
  }
  private onRequested(mails: readonly ReceivedMail[]): void {
    const own = game.mgrRecordMove.getUuid();
    const letter = mails.map(readLetter).find(({ receiveUid }) => receiveUid === own);
    if (!letter) game.mgrTip.showMsgTip('暂未收到任何验证');
    else if (!game.mgrRecordMove.checkMoveId(own)) game.mgrTip.showMsgTip('已收到迁移请求，但自己不是可迁出用户');
    else {
      game.mgrTip.showMsgTip('已收到迁移请求，正在检查合法性');
      this.askRegister(own, { bRequest: true, sendUid: letter.sendUid });
    }
  }
  private askRegister(uid: string, userData: object): void {
    game.mgrTip.showLoadingTip(WAITING);
    game.mgrSdk.getUserInfoByIdInRank(REGISTER, uid, JSON.stringify(userData));
  }
  private onRegister({ code, rankId, userData }: { code: number; rankId?: string; userData?: string }): void {
    if (rankId !== undefined && String(rankId) !== REGISTER) return;
    game.mgrTip.hideLoadingTip(WAITING);
    let asked: { bTake?: boolean; bRequest?: boolean; sendUid?: string };
    try {
      asked = JSON.parse(userData ?? '');
    } catch {
      return;
    }
    if (!asked.bTake && !asked.bRequest) return;
    if (Number(code) === FOUND) {
      game.mgrTip.showMsgTip('检查不通过，此存档已被使用');
      this.letter = null;
    } else if (asked.bTake) this.take();
    else if (asked.sendUid) this.askBeforeGiving(asked.sendUid);
  }

  private take(): void {
    const { letter } = this;
    if (!letter?.recordStr) return;
    game.mgrTip.showMsgTip('检查通过，开始载入存档');
    game.mgrTip.showLoadingTip(WAITING);
    Timer.callLater(
      2,
      () => {
        game.mgrTip.hideLoadingTip(WAITING);
        // If the save can't be taken over, the voucher isn't used up and the other account may still give its save.
        if (!game.mgrRecord.doRecordMoveEnter(letter.recordStr!)) return;
        game.mgrRecordMove.doRecordMoveEnter();
        game.mgrBag.addItemAmount(Const.ITEM_ID_RECORD_MOVE, -1, '');
        game.mgrSdk.reportUserInfoInRank(REGISTER, { uid: letter.sendUid, score: '1' });
      },
      this,
    );
  }

  /** Shows the receiver's name before the whole game is handed over. */
  private askBeforeGiving(receiver: string): void {
    game.mgrTip.alertPrompt2('提示', `把整份存档发给「${receiver}」吗？`, '再想想', '发送', null, () => this.give(receiver));
  }
  private give(receiver: string): void {
    const key = 'recordMoveReturn';
    const letter: MoveLetter = {
      sendUid: game.mgrRecordMove.getUuid(),
      receiveUid: receiver,
      recordStr: packText(JSON.stringify(game.mgrRecord.getAllRecord())),
    };
    const over = (tip: string) => {
      game.mgrTip.hideLoadingTip(key);
      game.mgrTip.showMsgTip(tip);
    };
    game.mgrTip.showLoadingTip(key);
    game.mgrPostbox.httpSendEmail(
      { userIds: [receiver], title: JSON.stringify({ type: POST_TITLE_TYPE.recordMoveReturn }), content: JSON.stringify(letter) },
      () => {
        over('返回存档请求成功');
        game.mgrRecordMove.doMarkVerify();
      },
      () => over('返回存档请求失败'),
    );
  }
}

function readLetter({ content }: ReceivedMail): MoveLetter {
  const nobody = { sendUid: '', receiveUid: '' };
  try {
    return { ...nobody, ...(JSON.parse(content) as Partial<MoveLetter>) };
  } catch {
    return nobody;
  }
}
