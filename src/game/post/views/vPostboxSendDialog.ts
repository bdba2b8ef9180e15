/*
 * Collects the parts of a letter, each chosen in a dialog that answers through a callback. preId,
 * contentId, season, rank and slots hold the draft, and the show methods draw it and keep the look
 * of the send button up to date. Sending checks the draft, asks the player to confirm and leaves
 * the rest to mgrPostbox, whose callback starts the closing animation in post. When the dialog is
 * opened to reply, the writer's postal code is filled in at the start.
 */
import { POST_TYPE1, POST_TYPE2 } from '#content/town/letters';
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show, words } from '@/kit/build';
import { TypedLine } from '@/kit/TypedLine';
import { lookLike } from '@/kit/words';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { boxSays, smells } from '../boxSays';
import { bodyOf, FADED, INK } from '../sheet';
import { emptySlots, filledOf, type Slots } from '../slots';
import type prefab from './vPostboxSendDialog.prefab';
import type { vPostboxSendItem } from './vPostboxSendItem';

/**
 * Digits in a whole postal code: the first SEASON of them are the season, the other six the rank.
 */
const PLACES = 9;
const SEASON = 3;
const WRITER = 1.3;
/** Seconds until the next character of the letter appears. */
const SECONDS_PER_CHARACTER = 0.035;
/** Position of the postbox's mouth, from the middle of the screen. */
const MOUTH = { x: 356, y: -96 } as const;

/** The player writes a letter here, and the postbox reads along. */
export class vPostboxSendDialog extends dialog<typeof prefab, { replyPostId?: number }>() {
  /**
   * In these four numbers 0 means not chosen yet; whyNot, showButton and onTouchButtonSend rely on
   * that.
   */
  private preId = 0;
  private contentId = 0;
  private season = 0;
  private rank = 0;
  private slots: Slots = emptySlots();
  /**
   * Both lines are created in onResourceLoaded before the first showPre and showContent, which
   * write through them.
   */
  private title!: TypedLine;
  private body!: TypedLine;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // The text grows downwards from its first line.
    this.labelContent.node.setAnchorPoint(0.5, 1);
    this.title = new TypedLine(this.labelPre, SECONDS_PER_CHARACTER);
    this.body = new TypedLine(this.labelContent, SECONDS_PER_CHARACTER);
    this.labelMyAccount.string = game.mgrAccount.getFullAccountIdZero();
    this.nodeList.setCells('vPostboxSendItem', (item: vPostboxSendItem, idx: number) => {
      item.context.fOnClick = () => this.chooseItems(idx);
      item.fillData(this.slots[idx] ?? null);
    });
    this.nodeList.setDatas([0, 1, 2]);
    const asked = game.mgrPostbox.getPostInfoByUid(this.context.replyPostId ?? 0);
    // The player can still change this code, so onTouchButtonSend compares the receiver with the
    // writer again.
    if (asked) [this.season, this.rank] = game.mgrAccount.splitAccountFullToSeasonAndRank(asked.base.sendUserId);
    // The player stands at the left and points the pencil at the paper.
    addPlayer(this.nodeSpine, WRITER).play('point');
    this.nodeSpine.scaleX = -1;
    this.nodePencil.angle = 64;
    this.showPre();
    this.showContent();
    this.showAccount();
    this.showCounts();
    Timer.callLoop(0.2, () => this.showCounts(), this);
    Timer.callLoop(3, () => this.blink(), this);
    this.say(randomOne(asked ? boxSays.reply : boxSays.begin)!);
  }

  // ——— text on the sheet

  private showPre(): void {
    this.write(this.title, cfg.get_postbox_send_pre_db(this.preId)?.desc, '请选择称呼');
  }
  private showContent(): void {
    this.write(this.body, bodyOf(this.contentId), '请选择正文内容');
  }
  /**
   * Types the text out, or shows the hint in a faded color if there is none. A running line is
   * stopped before the hint is set, or its next characters could overwrite the hint. The pencil's
   * two moves cancel each other out, so it ends where it began.
   */
  private write(line: TypedLine, text: string | undefined, hint: string): void {
    const { node } = line === this.title ? this.labelPre : this.labelContent;
    node.color = text ? INK.color : FADED;
    if (text) {
      line.say(text);
      tween(this.nodePencil).by(0.12, { angle: 9, x: 6 }).by(0.12, { angle: -9, x: -6 }).repeat(4).start();
    } else {
      line.stop();
      (line === this.title ? this.labelPre : this.labelContent).string = hint;
    }
    this.showButton();
  }
  private showAccount(): void {
    const { season, rank } = this;
    const bSet = season > 0 || rank > 0;
    this.labelAccount.string = bSet ? game.mgrAccount.changeAccountToZeroBySeasonAndRank(season, rank) : '点击输入对方邮政编码';
    // Season 7 and rank 1234 become '007' and '001234', nine digits in all. The slices, -3 and -6,
    // keep the last digits of a number that is too long. With no code set there are no digits.
    const digits = bSet
      ? [
          ...String(season).padStart(SEASON, '0').slice(-SEASON),
          ...String(rank)
            .padStart(PLACES - SEASON, '0')
            .slice(SEASON - PLACES),
        ]
      : [];
    this.showButton();
    // The former digits have to go first, or the new ones would be laid over them.
    this.nodeDigits.removeAllChildren();
    for (const [i, digit] of digits.entries()) {
      const { node } = words(digit, 'number', { size: 21 });
      // Digits stand 33 apart, with 18 more between season and rank: i = 2 lies at 44 + 66 - 185 =
      // -75, and i = 3 at 44 + 99 + 18 - 185 = -24.
      this.nodeDigits.addChild(node).setPosition(44 + i * 33 + (i >= SEASON ? 18 : 0) - 185, 0);
    }
  }
  private showCounts(): void {
    const { mgrPostbox, mgrBag } = game;
    this.labelEnvelope.string = String(mgrBag.getItemAmount(ItemConst.ITEM_ID_POST_ENVELOPE));
    // A todaySendNum below 0 is shown as 0.
    this.labelToday.string = `${Math.max(0, mgrPostbox.record.todaySendNum)}/${mgrPostbox.calcSendPostLimit()}`;
  }

  // ——— the postbox's speech and eyes

  private say(line: string): void {
    this.labelSays.string = line;
    this.nodeSays.scale = 0.8;
    tween(this.nodeSays).to(0.2, { scale: 1 }, ease.backOut).start();
  }
  /**
   * Any node sends the eyes to the same point, x -12 - 2 = -14 and y 64. The -2 and 70 repeat
   * their resting place in the prefab, so a change there is needed here too.
   */
  private look(at: Node | null): void {
    const x = at ? -12 : 0;
    tween(this.nodeEyes)
      .to(0.18, { x: x - 2, y: at ? 64 : 70 }, ease.quadOut)
      .start();
  }
  private blink(): void {
    this.nodeLids.active = true;
    Timer.callLater(0.12, () => Object.assign(this.nodeLids, { active: false }), this);
  }

  // ——— buttons

  onTouchButtonAccount(): void {
    const onSureCb = (season: number, rank: number) => {
      [this.season, this.rank] = [season, rank];
      this.showAccount();
    };
    game.mgrDirector.openDialog('vPostboxSendAccountDialog', { accountSeason: this.season, accountRank: this.rank, onSureCb });
  }
  onTouchButtonPre(): void {
    const onChooseCb = (id: number) => {
      // The choice dialog reports a sentence when it is selected and again when it is confirmed.
      // Without this check the second report would type the line out once more.
      if (id === this.preId) return;
      this.preId = id;
      this.showPre();
    };
    // Passing this as the sheet lets the choice dialog close itself when the letter closes.
    game.mgrDirector.openDialog('vPostboxSendChooseDialog', { bPre: true, preId: this.preId, onChooseCb, sheet: this });
  }
  onTouchButtonContent(): void {
    const onChooseCb = (id: number) => {
      // As in onTouchButtonPre, and here the check also keeps the postbox from making a second
      // remark.
      if (id === this.contentId) return;
      this.contentId = id;
      this.showContent();
      this.say(randomOne(boxSays.reads)!);
    };
    game.mgrDirector.openDialog('vPostboxSendChooseDialog', { bContent: true, contentId: this.contentId, onChooseCb, sheet: this });
  }
  onTouchButtonRandom(): void {
    [this.season, this.rank] = game.mgrPostbox.randomSimulateAccount();
    this.showAccount();
    this.say(randomOne(boxSays.anybody)!);
  }
  private chooseItems(idx: number): void {
    this.look(this.nodeList);
    const onSureCb = (slots: Slots) => {
      this.slots = slots;
      this.nodeList.refreshActiveCells();
      this.showButton();
      // The last filled slot decides the remark, whichever slot was pressed. Its item id is looked
      // up in smells first, with a random line as the fallback. With no items left, the mouth
      // returns to its usual picture and nothing is said.
      const smelt = filledOf(slots).at(-1);
      show(this.spriteMouth, `game/post/${smelt ? 'hungry' : 'slot'}`);
      if (smelt) this.say(smells[smelt[0]] ?? randomOne(boxSays.smells)!);
    };
    game.mgrDirector.openDialog('vPostboxSendItemDialog', { idx, chooseItems: this.slots, bGet: false, onSureCb });
  }

  /** Returns what the letter still lacks, '' for nothing. */
  private whyNot(): string {
    // The order decides which tip the player sees first. The postal code is left out here, so
    // showButton and onTouchButtonSend test season and rank themselves.
    if (!this.preId) return '请填写称呼';
    if (!this.contentId) return '请填写正文内容';
    return filledOf(this.slots).length === 0 ? '请选择邮寄物品' : '';
  }
  private showButton(): void {
    lookLike(this.buttonSend, this.whyNot() || !this.season || !this.rank ? 'off' : 'main');
  }
  onTouchButtonSend(): void {
    if (this.bClosing) return;
    const { mgrPostbox, mgrAccount, mgrTip } = game;
    const items = filledOf(this.slots);
    const why = this.whyNot();
    if (why) {
      mgrTip.showMsgTip(why);
      return;
    }
    if (!mgrPostbox.checkSendItems(items, true)) return;
    if (!this.season || !this.rank) {
      mgrTip.showMsgTip('请完整填写邮政编码');
      return;
    }
    const receiveUserId = mgrAccount.jointFullAccountBySeasonAndRank(this.season, this.rank);
    // It counts as a reply only while the code is still the writer's. After a change of receiver,
    // the letter goes out as a simple one.
    const bReply = mgrPostbox.getPostInfoByUid(this.context.replyPostId ?? 0)?.base.sendUserId === receiveUserId;
    const type2 = bReply ? POST_TYPE2.reply : POST_TYPE2.simple;
    const mail = { type1: POST_TYPE1.simple, type2, receiveUserId, titleId: this.preId, contentId: this.contentId, items };
    // This is only a remark; the letter still goes on to the check below.
    if (receiveUserId === mgrAccount.getFullAccountId()) this.say(randomOne(boxSays.oneself)!);
    if (!mgrPostbox.checkSendAll(mail, true)) return;
    const text = `确认要消耗一个信封，给邮政编码为${mgrAccount.changeAccountToZeroByFull(receiveUserId)}的玩家寄出邮件吗`;
    // Sending waits for the player's answer to the prompt, and post runs only as the callback of
    // doSendPost.
    mgrTip.alertPrompt2('提示', text, '再想想', '确定', null, () => mgrPostbox.doSendPost(mail, true, false, () => this.post(bReply)));
  }
  /** Folds the letter and lets the postbox swallow it. */
  private post(bReply: boolean): void {
    // Noted before the check below, so that the reply is recorded even if this dialog has closed
    // in the meantime.
    if (bReply) game.mgrPostbox.noteReply(this.context.replyPostId!);
    if (!this.isValid || this.bClosing) return;
    // closeDialog comes only at the end of the animation, so the button is hidden now to prevent a
    // second sending until then.
    this.buttonSend.node.active = false;
    this.nodeSheet.active = false;
    this.nodeFolded.active = true;
    // The folded letter grows a little, then shrinks on its way into the mouth. The dialog closes
    // after 0.2 + 0.45 + 0.9 + 0.35 = 1.9 seconds, and the delays leave time to see the postbox
    // swallow and read its remark.
    tween(this.nodeFolded)
      .to(0.2, { scale: 1.15 }, ease.quadOut)
      .to(0.45, { ...MOUTH, scale: 0.35, angle: -24 }, ease.quadIn)
      .call(() => {
        this.nodeFolded.opacity = 0;
        show(this.spriteMouth, 'game/post/swallow');
        this.say(randomOne(boxSays.sent)!);
        tween(this.nodeBox).to(0.1, { scaleX: 1.06, scaleY: 0.95 }).to(0.25, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
      })
      .delay(0.9)
      .call(() => show(this.spriteMouth, 'game/post/slot'))
      .delay(0.35)
      .call(() => this.closeDialog())
      .start();
  }
}
