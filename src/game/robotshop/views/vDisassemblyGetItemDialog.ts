import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import type { GotMaterial } from '../mgrDisassemblyRegroup';
import type prefab from './vDisassemblyGetItemDialog.prefab';

interface Context {
  itemInfos: readonly GotMaterial[];
  /** The thing that was taken apart: row of `second_hand_item_db`. */
  disassemblyItme: number;
  /** Whether the buttons are shown from the start. */
  bShowButton?: boolean;
}
const AGAIN = AD_EVENT_DB_ID.kvideo_disassembly_get_material;
const [POP, EACH, FADE] = [0.3, 0.1, 0.3];
/** Seconds in which the thing flies apart, and until the player's answer appears. */
const [OPEN_SECONDS, ANSWER_DELAY] = [0.5, 1.1];

/** Shows the materials of a second-hand thing, and the animal that lived in it. */
export class vDisassemblyGetItemDialog extends dialog<typeof prefab, Context>() {
  private get cells(): readonly Node[] {
    return [this.nodeItem1, this.nodeItem2, this.nodeItem3, this.nodeItem4, this.nodeItem5];
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuccess });
    this.buttonSure.node.active = this.buttonAdd.node.active = false;
    this.openIt();
    this.fillCells();
  }

  private openIt(): void {
    const guest = cfg.get_disassembly_guest_db(this.context.disassemblyItme);
    this.figureRobot.show('NPCJiqirenXiaoGuang', 'talk');
    this.figurePlayer.show(game.mgrGameRole.figure, 'think');
    this.nodeSays.active = this.nodeAnswer.active = guest !== undefined;
    if (guest) {
      this.spriteBack.node.color = this.spriteFront.node.color = guest.shell;
      this.spriteGuest.loadSpriteFrameAdaptDouble(guest.picture);
      this.labelSays.string = guest.says;
      this.labelAnswer.string = guest.answer;
      this.nodeAnswer.opacity = 0;
      tween(this.nodeAnswer).delay(ANSWER_DELAY).to(FADE, { opacity: 255 }).start();
    }
    // All parts begin in the middle and fly apart.
    const middle = this.nodeGuest.x;
    for (const node of [this.nodeBack, this.nodeBoard, this.nodeCoil, this.nodeFront]) {
      const { x } = node;
      node.x = middle;
      tween(node).to(OPEN_SECONDS, { x }, ease.backOut).start();
    }
    this.nodeGuest.scale = 0;
    tween(this.nodeGuest)
      .delay(OPEN_SECONDS * 0.6)
      .to(POP, { scale: 1 }, ease.backOut)
      .start();
  }

  private fillCells(): void {
    const { cells } = this;
    const sprites = [this.sprite1, this.sprite2, this.sprite3, this.sprite4, this.sprite5];
    const faces = [this.face1, this.face2, this.face3, this.face4, this.face5];
    const labels = [this.label1, this.label2, this.label3, this.label4, this.label5];
    const shown = this.context.itemInfos.slice(0, cells.length);
    this.nodeGot.active = shown.length > 0;
    this.nodeEmpty.active = shown.length === 0;
    for (const [i, cell] of cells.entries()) {
      const got = shown[i];
      cell.active = got !== undefined;
      if (!got) continue;
      sprites[i]!.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(got.itemId)!.icon);
      labels[i]!.string = `x${got.amount}`;
      faces[i]!.scale = 0.1;
      tween(faces[i]!)
        .delay(EACH * i)
        .to(POP, { scale: 1 }, ease.backOut)
        .call(() => i === shown.length - 1 && this.showButtons(true))
        .start();
    }
    if (this.context.bShowButton || shown.length === 0) this.showButtons(false);
  }
  private showButtons(bFade: boolean): void {
    const bOffered = this.context.itemInfos.length > 0 && game.mgrAd.preCheckAdNoCd(AGAIN);
    if (bOffered) game.mgrSdk.statisVideoPointEvent(AGAIN, 1);
    for (const [{ node }, on] of [
      [this.buttonSure, true],
      [this.buttonAdd, bOffered],
    ] as const) {
      node.active = on;
      if (!bFade) continue;
      node.opacity = 0;
      tween(node).to(FADE, { opacity: 255 }).start();
    }
  }
  private onMsgAdvSuccess({ adEventId }: VideoSeen): void {
    if (adEventId !== AGAIN || this.bClosing) return;
    game.mgrDisassemblyRegroup.gainDisassemblyMaterialAgein(this.context.disassemblyItme);
    this.closeDialog();
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
  onTouchButtonAdd(): void {
    game.mgrAd.triggerAdEvent(AGAIN, {}, true);
  }
}
