import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { Condition } from '@/world/condition/Condition';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { Tools } from '@/zvframework/Tools';
import type { LightEventTentRow } from '../rows';
import type prefab from './vLightEventAfterCataclysmDialog.prefab';

const [TO_THE_DOOR, LOOKS_BACK, SKIPS_AFTER] = [7, 3, 3];
const FULL = 2;

/** A thought of tonight, or what came of it: one of those that fit. */
function draw(type: LightEventTentRow['type']): LightEventTentRow | undefined {
  const fitting = Object.values(cfg.get_light_event_tent_db_map()).filter(
    (row) => row.type === type && Condition.holds(row.condition, `light_event_tent_db ${row.id}`),
  );
  return fitting.length > 0 ? Tools.randomOne(fitting) : undefined;
}

/** The way to the last tent, with a washbasin under his arm. Then one line about the night, and what it did to him. */
export class vLightEventAfterCataclysmDialog extends playlet<typeof prefab, { fOnFinished?: () => void }>() {
  private bSettled = false;

  protected override buildUi(): void {
    this.castPlayer(this.nodeRole);
    this.look(this.nodeRole, 'right');
    this.act(this.goToBed());
    this.act(this.offerToSkip());
  }
  private *goToBed(): Script {
    this.act(this.think());
    yield this.go(this.nodeRole, this.nodeDoor.position, TO_THE_DOOR, ['ty_tf_walk', 'ty_tf_idle']);
    this.settle();
  }
  private *think(): Script {
    yield this.wait(1);
    const thought = draw(0);
    if (thought) yield (done) => this.showDialogue(this.nodeRole, thought.value, 4.3, 0, 112, done);
  }
  private *offerToSkip(): Script {
    yield this.wait(SKIPS_AFTER);
    if (this.bSettled) return;
    const { node } = this.buttonSkip;
    Object.assign(node, { active: true, opacity: 0 });
    tween(node).to(0.5, { opacity: 255 }).start();
  }
  onTouchButtonSkip(): void {
    this.settle();
  }

  /** Once a night, however one comes to it. */
  private settle(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    game.mgrPlayerState.sleep();
    this.buttonSkip.node.active = false;
    const { nodeSplash, labelSplashTip } = this;
    const night = draw(1);
    for (const [i, change] of (night?.stateChange ?? []).entries()) {
      const type = (i + 1) as 1 | 2 | 3;
      game.mgrPlayerState.addStateByType(type, type === FULL ? game.mgrGameVip.settlement('HOTEL_FULL', change) : change);
    }
    labelSplashTip.string = night?.value ?? '';
    Object.assign(nodeSplash, { active: true, opacity: 0 });
    tween(nodeSplash).to(0.5, { opacity: 255 }, ease.sineOut).start();
    this.act(this.sleep());
  }
  private *sleep(): Script {
    yield this.wait(LOOKS_BACK);
    this.context.fOnFinished?.();
    this.closeDialog(true);
  }
}
