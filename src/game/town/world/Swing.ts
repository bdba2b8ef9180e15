import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { InteractiveDecorate } from '@/world/actors/InteractiveDecorate';
import { GameController } from '@/world/control/GameController';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** `ROPE`: from the bar to the board. `BOARD`: height of the board above the ground. */
const ROPE = 116;
const BOARD = 34;
/** Height at which the player sits, so that the feet don't reach the ground. */
const SEAT = 22;
/** `ROUND`: seconds for one swing there and back. `START`: seconds until the player swings as high as possible. */
const ROUND = 2;
const START = 5;
/** Seen from the front, the player rises at both ends (`RISE`), and looks larger when nearer (`NEARER`, as a part). */
const RISE = 15;
const NEARER = 0.09;
/** `MOOD_INTERVAL`: seconds for a point of mood. `MAX_MOOD`: mood from which on the swing doesn't help. */
const MOOD_INTERVAL = 8;
const MAX_MOOD = 70;

/** A swing in the park. It slowly lifts the mood, for free. */
class Swing extends InteractiveDecorate {
  private seat: Node | null = null;
  private time = 0;
  private joy = 0;

  private get bTaken(): boolean {
    return game.mgrQiuQian.getInQiuQianUid() === this.uuid;
  }

  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      const seat = new Node('seat');
      seat.addComponent(Sprite).loadSpriteFrame('map/swingSeat');
      seat.setAnchorPoint(0.5, 1);
      this.seat = this.resNode!.addChild(seat, 1).setPosition(0, BOARD + ROPE);
    }, 1);
  }
  override updateInSight(): void {
    const reach = this.bTaken ? 0 : 90;
    this.showSpecialInteractiveTitle({
      label: '荡秋千',
      kind: 'talk',
      deed: 'swing',
      place: { interactiveDisX: reach, interactiveDisY: 70, titleOffsetX: 0, titleOffsetY: 160 },
      onClick: () => this.sit(),
    });
  }

  private sit(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    role.move2Pos({ x: this.x, y: this.y - 4 }, () => {
      this.time = 0;
      this.joy = 0;
      game.mgrGame.setVehicleNoneTag('swing', true);
      game.mgrQiuQian.sitDown(this);
      role.ring.active = false;
      // The camera rests on the swing instead of following the player.
      if (GameController.ins) GameController.ins.cameraFollowTarget = { x: this.x, y: this.y };
    });
  }
  /** Lets the player get up, in front of the swing. */
  leave(): void {
    const role = GameController.ins?.role;
    game.mgrGame.setVehicleNoneTag('swing', false);
    if (this.seat) this.seat.scaleY = 1;
    if (!role) return;
    role.scale = 1;
    role.ring.active = true;
    if (GameController.ins) GameController.ins.cameraFollowTarget = null;
    role.setPosition(this.x, this.y - 6);
  }

  override update(dt: number): void {
    super.update(dt);
    const role = GameController.ins?.role;
    if (!this.bTaken || !role) return;
    this.time += dt;
    const swing = Math.sin((this.time / ROUND) * 2 * Math.PI) * Math.min(1, 0.25 + this.time / START);
    // Highest at both ends, a little higher behind.
    const lift = RISE * swing ** 2 - 4 * swing;
    role.scale = 1 + NEARER * swing;
    role.x = this.x;
    role.y = this.y + SEAT + lift;
    role.zIndex = this.zIndex + 1;
    if (this.seat) this.seat.scaleY = 1 - lift / ROPE;
    this.cheerUp(dt);
  }
  private cheerUp(dt: number): void {
    this.joy += dt;
    if (this.joy < MOOD_INTERVAL) return;
    this.joy = 0;
    const { feel } = E_PLAYER_STATE;
    if (game.mgrPlayerState.getStateNumByType(feel) < MAX_MOOD) game.mgrPlayerState.addStateByType(feel, 1);
  }
}

BuildingBase.registerNpcLogicEntity('BuildingQiuqian', Swing);

trips.add({ name: 'swing', isOn: () => game.mgrQiuQian.getInQiuQianUid() !== 0, end: () => game.mgrQiuQian.endQiuqian() });
roleWays.add({ name: 'swing', isOn: () => game.mgrQiuQian.getInQiuQianUid() !== 0, idle: 'qiuqian2' });
