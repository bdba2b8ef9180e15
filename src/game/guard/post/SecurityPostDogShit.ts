/*
 * Keeps a mess on the ground until the guard standing near taps its marker or its time runs out.
 * In the second case the panel is charged a fine first, and then both ways meet in `setLeave`,
 * which fades the node, tells the panel and destroys it.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/words';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import type { vSecurityPostDialog } from '../views/vSecurityPostDialog';

const REACH = 100;
const FADE = 0.3;

/** A dog's mess. After some time it costs a fine, unless the guard takes it away. */
export class SecurityPostDogShit extends Node {
  private readonly waitTime: number;
  private leftTime = 0;
  private bLeaving = false;
  private readonly title: TapMarker;

  constructor(
    private readonly panel: vSecurityPostDialog,
    layer: Node,
    at: Point,
  ) {
    super('dogShit');
    this.setContentSize(63, 62).setAnchorPoint(0.5, 0);
    this.waitTime = cfg.get_security_post_base_config_db(1)?.shitDuration || 20;
    this.addChild(picture('game/guard/mess', { x: 0, y: 14 }).build());
    this.position = at;
    // A lower position gets a higher order: y -120 gives 120, y -50 gives 50.
    layer.addChild(this, Math.round(-at.y));
    this.title = new TapMarker(panel.nodeMarks, '拾取', () => this.setLeave(), { above: 36 });
  }

  tryUpate(dt: number): void {
    const { x, y } = this.panel.getRole();
    this.title.follow(this, !this.bLeaving && Math.hypot(x - this.x, y - this.y) < REACH);
    // Time stops counting once the mess is leaving, so no fine can follow during the fade.
    if (this.bLeaving) return;
    this.leftTime += dt;
    if (this.leftTime >= this.waitTime) this.punish();
  }
  private punish(): void {
    const fine = cfg.get_security_post_base_config_db(1)?.shitFine || 20;
    this.panel.fine(fine, ITEM_REASON_DB_ID.guardMessFine, this);
    game.mgrTip.showMsgTip(`因为卫生问题被处以罚款${fine}!`);
    this.setLeave();
  }
  /** Removes the mess without a fine. */
  setLeave(): void {
    // A second call would start another fade and report the removal to the panel twice.
    if (this.bLeaving) return;
    this.bLeaving = true;
    this.title.remove();
    tween(this as Node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        this.panel.removeDogShit();
        this.destroy();
      })
      .start();
  }
}
