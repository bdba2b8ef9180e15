import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import type { vHud } from '../views/vHud';

const POP = 0.2;
/** Positions of the bar and of the tip, from the end of the rod. */
const PROGRESS: Point = { x: 34, y: -35 };
const TIP: Point = { x: 90, y: 50 };

/** Shows the fishing buttons, and the progress of a fight with a big fish. */
export class HudFishing {
  private bFight = false;

  constructor(private readonly hud: vHud) {}

  /** Called in every frame, because a bite lasts only a second. */
  update(): void {
    const { hud } = this;
    const rod = GameController.ins?.role?.parts.fishing;
    const bFishing = rod?.canOperateFish() ?? false;
    hud.nodeFishing.active = bFishing;
    if (!rod || !bFishing) {
      if (this.bFight) this.showFight(false);
      return;
    }
    hud.buttonTossRod.node.active = rod.canTossRod();
    hud.buttonRetractRod.node.active = !rod.canTossRod();
    hud.buttonRetractRod.node.opacity = rod.canRetractRod() ? 255 : 150;
    hud.nodeFishBaitSwitch.active = rod.isUseBait();
    if (rod.canRetractRodQuickly() !== this.bFight) this.showFight(!this.bFight);
    if (!this.bFight) return;
    hud.barFish.progress = rod.getFishProgress();
    const at = rod.getTossNode().toWorld();
    this.place(hud.nodeFishProgress, at, PROGRESS);
    this.place(hud.nodeBigFishTip, at, TIP);
  }

  private place(node: Node, at: Point, from: Point): void {
    const { x, y } = node.parent!.toLocal(at);
    node.setPosition(x + from.x, y + from.y);
  }
  private showFight(on: boolean): void {
    this.bFight = on;
    for (const node of [this.hud.nodeFishProgress, this.hud.nodeBigFishTip]) {
      stopTweens(node);
      node.active = true;
      if (on) node.scale = 0;
      tween(node)
        .to(POP, { scale: on ? 1 : 0 }, on ? ease.backOut : ease.backIn)
        .call(() => {
          node.active = on;
        })
        .start();
    }
  }
}
