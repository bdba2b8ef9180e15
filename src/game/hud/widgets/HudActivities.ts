import { game } from '@/zvframework/game';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { vHud } from '../views/vHud';

interface Panel extends ViewBase {
  doShowOrBack(): void;
}

/** The button behind which the town's events fold away. */
export class HudActivities {
  constructor(private readonly hud: vHud) {
    const panel = game.mgrDirector.createView('vGameActivity') as unknown as Panel;
    hud.nodeActivity.addChild(panel);
    hud.buttonActivity.setActionEnable(false);
    hud.buttonActivity.registerOnTouchCallback((touch) => touch.isClick() && panel.doShowOrBack());
  }
  refresh(): void {
    const { node } = this.hud.buttonActivity;
    node.active = game.mgrNewActivity.getActivityAmount() > 0;
    game.mgrTip.setCountBadgeValue(node, game.mgrNewActivity.getRedPointCount());
  }
}
