import { COP_DB_ID } from '@/cfgIds';
import { engine } from '@/engine/engine';
import { eye } from '@/engine/text/legible';
import { KEEPER_HEIGHT, keeper } from '@/kit/people';
import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { lookLike } from '@/kit/words';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { PromptContext } from '@/zvframework/mgrTip';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { followNativeBanner } from '@/zvframework/view/followNativeBanner';
import { catchPressedTwice } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPromptDialog.prefab';

const NAME = 'vPromptDialog';
/** Design units by which the dialog is lower if the host wants it near the lower edge. */
const LOWERED_BY = 140;
/** Where a person looks over the edge of the sheet, left of the title. */
const ASIDE = -152;
/** From `MANY` lines on a text is a list, on a sheet of width `WIDE`. On a small screen it is `WIDER`, because the letters are larger. */
const [MANY, WIDE, WIDER, MARGIN] = [4, 520, 700, 34];
/** Gap between a high sheet and the edge of the screen. */
const EDGE = 8;
/** Smallest distance of two lines, as a factor of the letter size. */
const CLOSE = 1.1;
const cop = (key: string): number => game.mgrSdk.getCopNumberValueByKey(key);

/** A question with one or two answers. */
export class vPromptDialog extends dialog<typeof prefab, PromptContext>() {
  protected override readonly bHoldsClock = true;
  private readonly isLow = cop(COP_DB_ID.kb_special_show_bottom) === 1;

  /** The banner must know this dialog before it opens, because the banner reacts to every dialog. */
  protected override joinScreen(): void {
    if (this.isLow) game.mgrBannerInt.addCustomDisableBannerViewName(NAME);
    super.joinScreen();
  }
  override onResourceLoaded(): void {
    const { title, content, btnTexts, horizontalAlign, bAd, bLeftInvites, bMayLeave } = this.context;
    this.labelTitle.string = title ?? '标题';
    this.labelContent.align = horizontalAlign ?? 'center';
    this.labelContent.string = content ?? '内容';
    if (this.labelContent.string.split('\n').length >= MANY) this.list();
    this.buttonClose.node.active = Boolean(bMayLeave);
    this.button1.node.active = btnTexts.length === 2;
    this.button2.node.active = btnTexts.length > 0;
    if (btnTexts.length === 2) this.labelBtn1.string = btnTexts[0]!;
    this.labelBtn2.string = btnTexts.at(-1) ?? '';
    this.spriteAd.node.active = Boolean(bAd);
    if (bLeftInvites) {
      lookLike(this.button1, 'main');
      lookLike(this.button2, 'plain');
    }
    this.buttonNativeBanner.node.active = false;
    if (cop(COP_DB_ID.kb_native_banner_button) === 1) followNativeBanner(this, [this.buttonNativeBanner]);
    if (this.context.keeper) this.stand(this.context.keeper);
    else this.tighten(engine.height - this.nodeTitlePlate.height - EDGE);
    if (this.isLow) this.standLow();
  }
  /** Shows the text as a list: it begins on the left, and each entry has room to stay on one line. */
  private list(): void {
    const width = eye.wants > 0 ? WIDER : WIDE;
    this.nodePanel.width = width;
    this.labelContent.node.width = width - 2 * MARGIN;
    this.labelContent.align = 'left';
  }
  /** Puts a person beside the title, at the upper edge of the sheet. */
  private stand(look: SpeakerLook): void {
    const { nodePanel } = this;
    const { behind, before, stand } = keeper(look);
    nodePanel.parent!.addChild(behind, nodePanel.zIndex - 1);
    for (const part of before) nodePanel.parent!.addChild(part);
    const room = engine.height - KEEPER_HEIGHT - EDGE;
    this.tighten(room);
    const place = () => {
      // However long the text is, the person and the buttons stay on the screen.
      nodePanel.scale = Math.min(nodePanel.scale, room / nodePanel.height);
      const height = nodePanel.height * nodePanel.scale;
      nodePanel.y = Math.max(-KEEPER_HEIGHT / 2, (height - engine.height) / 2 + EDGE);
      stand(ASIDE * nodePanel.scale, nodePanel.y + height / 2);
    };
    nodePanel.on('size-changed', place);
    place();
  }

  /** Brings the lines closer together before the letters get smaller. */
  private tighten(room: number): void {
    const { nodePanel, labelContent } = this;
    const tooHigh = Math.max(0, nodePanel.height - room);
    labelContent.lineHeight = Math.max(CLOSE * labelContent.drawnSize, labelContent.lineHeight - tooHigh / labelContent.lines.length);
  }

  /** Places the dialog low, near the thumb, until the banner needs the room. */
  private standLow(): void {
    this.nodePanel.y -= LOWERED_BY;
    const { mgrBannerInt, mgrGame } = game;
    const rested = mgrBannerInt.getLastRevertBannerTime() + cop(COP_DB_ID.kb_special_revert_cd) < time();
    const isAtHome = mgrGame && time() - mgrGame.inercialClickStartTime >= cop(COP_DB_ID.kb_special_revert_wait_time);
    if (random(0, 100) >= cop(COP_DB_ID.kb_special_revert_ratio) || !rested || !isAtHome) return;
    Timer.callLater(cop(COP_DB_ID.kb_special_revert_delay_time), () => this.makeRoom(), this);
  }
  private makeRoom(): void {
    game.mgrBannerInt.setLastRevertBannerTime();
    this.nodePanel.y += LOWERED_BY;
    game.mgrBannerInt.removeCustomDisableBannerViewName(NAME);
    const { globalDialogzIndex: zIndex = Const.GLOBAL_ORDER_DIALOG, bDisableInt } = this.context;
    MsgHandler.sendMsg('MSG_DIALOG_ONLOAD', { viewName: NAME, dialog: this, customUuid: this._customUuid, zIndex, bDisableInt });
  }

  onTouchButton1(): void {
    this.answer(0);
  }
  onTouchButton2(): void {
    this.answer(this.context.btnTexts.length - 1);
  }

  /** Closes first, because the answer may open the next question. A second tap doesn't press a button that lay below. */
  private answer(index: number): void {
    if (this.bClosing) return;
    const callback = this.context.callbacks[index];
    catchPressedTwice();
    this.closeDialog(true);
    callback?.();
  }
}
