import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { dialog } from '@/zvframework/view/view';
import type { vExpressBubble } from './vExpressBubble';
import type prefab from './vExpressSendDialog.prefab';

const SIZE = 0.82;

/** Not everything may travel. */
export class vExpressSendDialog extends dialog<typeof prefab, { npcId: number; sendItemId: number; fSuc?: () => void; fFail?: () => void }>() {
  private spine!: Spine;
  _bubble: vExpressBubble | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { npcId, sendItemId } = this.context;
    const { spineId, idleAnim, height } = cfg.get_express_npc_db(npcId)!;
    const { icon, desc } = cfg.get_express_item_send_db(sendItemId)!;
    this.spriteIcon.loadSpriteFrame(icon);
    CustomTween.rotateForever(this.nodeLight);
    this.spine = this.nodeNpc.addChild(game.mgrPool.get('spine', spineId)!);
    this.spine.setPosition(0, -132);
    this.spine.scaleX = -SIZE;
    this.spine.scaleY = SIZE;
    this.spine.play(idleAnim);
    this._bubble = this.nodeNpc.addChild(game.mgrDirector.createView('vExpressBubble') as vExpressBubble);
    this._bubble.setStr(desc);
    this._bubble.setPosition(0, height * 2 * SIZE - 130);
    for (const node of [this.nodeRight1, this.nodeRight2, this.nodeWrong1, this.nodeWrong2]) node.scale = 0;
  }

  onTouchButton1(touch: Touch): void {
    if (touch.isClick()) this.clickType(1);
  }
  onTouchButton2(touch: Touch): void {
    if (touch.isClick()) this.clickType(2);
  }
  clickType(answer: 1 | 2): void {
    if (!this.button1.node.active || this.bClosing) return;
    this.button1.node.active = false;
    this.button2.node.active = false;
    const right = cfg.get_express_item_send_db(this.context.sendItemId)!.type === answer;
    const marks = { 1: [this.nodeWrong1, this.nodeRight1], 2: [this.nodeWrong2, this.nodeRight2] } as const;
    tween(marks[answer][Number(right)]!)
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(0.3)
      .call(() => {
        this.closeDialog(true);
        if (right) this.context.fSuc?.();
        else this.context.fFail?.();
      })
      .start();
  }
  protected override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    super.onDestroy();
  }
}
