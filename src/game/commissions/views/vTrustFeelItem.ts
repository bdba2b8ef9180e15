import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import { tween } from '@/engine/tween';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type prefab from './vTrustFeelItem.prefab';

const GOLD = 0xf5c54f;
const GREY = 0xa59d99;

/** Flies across the screen when a neighbour likes the player more or less than before. */
export class vTrustFeelItem extends view<typeof prefab, { npcId: number; changeNum: number }>() {
  private bFlies = false;

  override onResourceLoaded(): void {
    const { npcId, changeNum } = this.context;
    const better = changeNum >= 0;
    this.spriteIconHead.loadSpriteFrameAdaptDouble(cfg.get_trust_npc_db(npcId)?.header ?? '');
    this.nodeUp.active = better;
    this.nodeDown.active = !better;
    this.labelFeelAmout.string = `好感${better ? '+' : ''}${changeNum}`;
    this.labelFeelAmout.node.color = better ? GOLD : GREY;
    this.opacity = 0;
  }
  /** Waits until the player has read the reward. */
  override update(): void {
    if (this.bFlies || !this.isResourceLoaded() || DialogBase.opened.some(({ bReadAlone }) => bReadAlone)) return;
    this.bFlies = true;
    this.play();
  }

  /** Flies from the right to the middle, and on to the left. */
  private play(): void {
    const { width, height } = engine;
    this.setPosition(0.4 * width, 0.1 * height);
    tween<vTrustFeelItem>(this).to(0.15, { opacity: 255 }, ease.in(2)).delay(0.45).to(0.3, { opacity: 0 }).start();
    tween<vTrustFeelItem>(this)
      .to(0.3, { x: 0 }, ease.out(1.2))
      .delay(0.3)
      .to(0.3, { x: -0.4 * width }, ease.in(1.2))
      .removeSelf()
      .start();
  }
}
