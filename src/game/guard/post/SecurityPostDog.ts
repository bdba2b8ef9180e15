/*
 * Runs a stray dog through the gate scene as a state machine. It enters at an edge, runs from one
 * random stop to the next and rests at each, until the third rest either ends in a mess or is cut
 * short by the guard's tap; then it runs off and is destroyed. `runTo` stores the target and what
 * follows on arrival, and the shared move state carries that out. `bInShit` marks the only time in
 * which the dog can be stopped. The panel must call `tryUpate` to keep it going.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { StageWalker } from '@/world/stage/StageWalker';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { vSecurityPostDialog } from '../views/vSecurityPostDialog';
import { edgeOf } from './ways';

const ST_INIT = 1;
const ST_MOVE = 6;
const ST_IDLE = 7;
const ST_LEAVE = 8;
const SCALE = 0.46;

/** A stray dog. At its third stop it leaves its mess, unless the guard stops it. */
export class SecurityPostDog extends StageWalker {
  override moveSpeed = 100;
  protected override readonly looks = 1;
  readonly maxIdleCount = 3;
  private curIdleCount = 0;
  private waitDuration = 2;
  private curWaitTime = 0;
  private bInShit = false;
  private readonly FSM = new SFSM();
  private readonly dogShut: TapMarker;

  constructor(
    private readonly panel: vSecurityPostDialog,
    layer: Node,
  ) {
    super('dog');
    this.setContentSize(63, 62).setAnchorPoint(0.5, 0);
    layer.addChild(this);
    this.wear('gou_gray', SCALE);
    this.position = edgeOf(layer);
    this.dogShut = new TapMarker(panel.nodeMarks, '制止', () => this.stop(), { urgent: true, above: 70 });
    this.FSM.rgState(
      ST_INIT,
      () => {
        this.look(this.x > 0 ? -1 : 1);
        this.runTo(panel.randomGetOutPos(), () => this.FSM.setNextState(ST_IDLE));
      },
      null,
      null,
    );
    this.FSM.rgState(
      ST_MOVE,
      () => {
        this.look(this.targetPos.x > this.x ? 1 : -1);
        this.play('run');
      },
      (dt) => this.goOn(dt),
      null,
    );
    this.FSM.rgState(
      ST_IDLE,
      () => this.rest(),
      (dt) => this.wait(dt),
      null,
    );
    this.FSM.rgState(ST_LEAVE, () => this.runTo(panel.randomGetOutLeavePos(), () => this.destroy()), null, null);
    this.FSM.setNextState(ST_INIT);
  }
  private runTo(target: Point, arrived: () => void): void {
    // The target has to be set before the state changes, because the move state reads it on entry
    // to turn the dog the right way.
    this.targetPos = target;
    this.targetFunc = arrived;
    this.FSM.setNextState(ST_MOVE);
  }

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    // The update may have brought the dog to the end of its way, where it is destroyed along with
    // its marker.
    if (!this.isValid) return;
    this.sortIn();
    this.dogShut.follow(this, this.bInShit);
  }
  private rest(): void {
    this.curWaitTime = 0;
    this.play('wo');
    // With a maximum of 3, the counts 1 and 2 return here and leave the rest at 2 seconds. Count 3
    // goes on, so the guard gets 5 seconds to act.
    if (++this.curIdleCount < this.maxIdleCount) return;
    this.bInShit = true;
    this.waitDuration = 5;
  }
  private wait(dt: number): void {
    this.curWaitTime += dt;
    if (this.curWaitTime < this.waitDuration) return;
    if (!this.bInShit) {
      this.runTo(this.panel.randomGetOutPos(), () => this.FSM.setNextState(ST_IDLE));
      return;
    }
    this.bInShit = false;
    this.panel.generateDogShit(this.position);
    this.FSM.setNextState(ST_LEAVE);
  }
  /** Stops the dog, from any distance. */
  private stop(): void {
    // The reward is paid once at most, since the first tap clears the flag, and so does the mess
    // when the time is up.
    if (!this.bInShit) return;
    this.bInShit = false;
    this.dogShut.follow(this, false);
    // With `||`, a configured 0 counts as missing too and gives 10.
    const reward = cfg.get_security_post_base_config_db(1)?.stopShitReward || 10;
    this.panel.earn(reward, ITEM_REASON_DB_ID.guardDog, this);
    game.mgrTip.showMsgTip(`成功制止了狗狗拉屎,获得奖金${reward}!`);
    this.FSM.setNextState(ST_LEAVE);
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.dogShut.remove();
    this.panel.removeDog();
    super.destroy();
  }
}
