import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { GameController } from '@/world/control/GameController';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

const CLINIC = 'Buildinglinic';
const FADE = 0.5;
/** Near enough to help. */
const REACH = 60;
const TREATMENT_SECONDS = 1;
/** He leaves nobody below this. */
const WELL = 60;

/** Runs from the clinic to the player, puts him on his feet, and runs back. `treated` is called when he has done what he can. */
export class FirstAidDoctor extends NPCBase {
  private phase: 'run' | 'treat' | 'back' = 'run';
  private readonly way = new PathWalk();
  private treating = 0;

  constructor(
    name: string,
    id: number,
    parent: Node,
    private readonly treated: () => void,
  ) {
    super(name, id, parent);
  }

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(72, 115);
    // He must arrive also from far away.
    this.bGlobalUpdate = true;
    Object.assign(this, game.mgrGame.getPathPointData(CLINIC));
    this.opacity = 0;
    tween(this as { opacity: number })
      .to(FADE, { opacity: 255 })
      .start();
  }
  override get moveSpeed(): number {
    return 500;
  }
  override updateLazy(): void {}

  override update(dt: number): void {
    const patient = GameController.ins?.role;
    if (!patient) return;
    if (this.phase === 'run') {
      const near = Math.hypot(patient.x - this.x, patient.y - this.y) < REACH;
      if (near || this.way.step(this, patient.position, dt, true) !== 'walking') this.treat();
    } else if (this.phase === 'treat') {
      this.treating += dt;
      if (this.treating >= TREATMENT_SECONDS) this.leave();
    } else if (this.way.step(this, game.mgrGame.getPathPointData(CLINIC) ?? this.position, dt, true) !== 'walking') this.vanish();
  }

  private treat(): void {
    this.phase = 'treat';
    this.playAnim('bz', 0, true);
    this.playBubble('张嘴。咽下去。别谢我！');
    const { mgrPlayerState: body } = game;
    const { feel, full, healthy } = E_PLAYER_STATE;
    for (const type of [feel, full]) body.setStateByType(type, Math.max(WELL, body.getStateNumByType(type)));
    body.addStateByType(healthy, 100);
    MsgHandler.sendMsg('MSG_EAT_SOMETHING');
  }
  private leave(): void {
    this.phase = 'back';
    this.way.begin();
    this.treated();
  }
  private vanish(): void {
    this.update = () => {};
    tween(this as { opacity: number })
      .to(FADE, { opacity: 0 })
      .call(() => GameController.ins?.removeActor(this))
      .start();
  }
}
