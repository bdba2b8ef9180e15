/*
 * Runs a dropped thing from the throw to its end. It jumps to a random place, counts down on the
 * floor and fades out, each stage starting the next through the state machine. A tap on its marker
 * cuts the countdown short and sets bDealed, which decides at the end whether a complaint follows.
 * The countdown and the marker move on only through tryUpate.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';

const ST_INIT = 1;
const ST_IDLE = 2;
const ST_DISAPPEAR = 3;

const REACH = 100;
const SIZE = { width: 40, height: 40 } as const;
const [JUMP, FADE] = [0.3, 0.3] as const;
const FIND = 2;

/** A dropped thing on the floor, with the seconds until it brings a complaint. */
export class SubwayCheckProp extends Node {
  bDealed = false;
  waitDuration = 5;
  curWaitTime = 0;
  private labelCountDown: Label | null = null;
  private readonly FSM = new SFSM();
  private readonly title: TapMarker;

  constructor(
    readonly propId: number,
    private readonly panel: vSubwayCheckDialog,
    layer: Node,
    from: Point,
  ) {
    super('prop');
    const { icon, title, duration } = cfg.get_subway_check_prop_db(propId)!;
    this.addChild(picture(icon, SIZE)).setPosition(0, SIZE.height / 2);
    layer.addChild(this).setPosition(from.x, from.y);
    this.title = new TapMarker(panel.nodeMarks, title, () => this.take(), { above: 46 });
    this.FSM.rgState(
      ST_INIT,
      () => {
        // Replaces the field's 5 seconds with the row's own duration before the countdown can
        // start.
        this.waitDuration = duration;
        this.jump(panel.randomThrowPos());
      },
      null,
      null,
    );
    this.FSM.rgState(
      ST_IDLE,
      () => this.count(),
      (dt) => this.wait(dt),
      null,
    );
    this.FSM.rgState(ST_DISAPPEAR, () => this.vanish(), null, null);
    this.FSM.setNextState(ST_INIT);
  }

  private jump(to: Point): void {
    tween(this as Node)
      .jump(JUMP, to, 50)
      .call(() => this.FSM.setNextState(ST_IDLE))
      .start();
  }
  private count(): void {
    const { node, label } = this.panel.getCountDown();
    this.addChild(node).setPosition(0, -14);
    this.labelCountDown = label;
    // Writes the full time on the label at once, without using up any of it.
    this.wait(0);
  }
  private wait(dt: number): void {
    this.curWaitTime += dt;
    // Rounded up: with a duration of 5, the label still shows 5s after 0.2 seconds, when 4.8 are
    // left. Math.max keeps a long last frame from giving a negative number.
    const left = Math.max(0, Math.ceil(this.waitDuration - this.curWaitTime));
    if (this.labelCountDown) this.labelCountDown.string = `${left}s`;
    if (this.curWaitTime >= this.waitDuration) this.FSM.setNextState(ST_DISAPPEAR);
  }

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    // Once end has run, the marker is removed and must not be told to follow any more.
    if (!this.active) return;
    this.zIndex = Math.round(-this.y);
    const { x, y } = this.panel.getRole();
    this.title.follow(this, this.FSM.curState !== ST_INIT && !this.bDealed && Math.hypot(x - this.x, y - this.y) <= REACH);
  }
  private take(): void {
    this.bDealed = true;
    this.FSM.setNextState(ST_DISAPPEAR);
  }
  private vanish(): void {
    tween(this as Node)
      .to(FADE, { opacity: 0 }, ease.linear)
      .call(() => this.end())
      .start();
  }
  private end(): void {
    this.active = false;
    this.title.remove();
    const { type, money } = cfg.get_subway_check_prop_db(this.propId)!;
    // A thing that was taken brings no complaint. Only type 2 then opens the scan dialog and adds
    // its money; rubbish that was taken just disappears.
    if (!this.bDealed) this.panel.complain('没有及时清理地面的垃圾');
    else if (type === FIND) {
      game.mgrDirector.openDialog('vSubwayScanDialog', { propId: this.propId });
      this.panel.addTotalWinningAmount(money);
    }
  }
}
