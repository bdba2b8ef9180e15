import type { Node } from '@/engine/node';
import { Runner } from '@/world/control/Runner';
import { scene } from '@/world/scene';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Lowest mood and fullness after the doctor's visit. */
const MIN_AFTER_CURE = 60;

/** A doctor who runs to the player and cures them. */
export class FirstAidDoctor extends Runner {
  protected readonly home = 'Buildinglinic';

  constructor(
    name: string,
    id: number,
    parent: Node,
    leave: () => void,
    /** Called in the moment of the cure. */
    private readonly charge: () => void,
  ) {
    super(name, id, parent, leave);
  }

  /** Waits while the player sleeps, so that they know in the morning why they are well, and while a scene is played in the street. */
  override update(dt: number): void {
    if (!game.mgrDay.bInLight && scene.cast === null) super.update(dt);
  }

  protected meet(): void {
    this.playAnim('bz', 0, true);
    this.playBubble('张嘴。咽下去。别谢我！');
    const { mgrPlayerState: body } = game;
    const { feel, full, healthy } = E_PLAYER_STATE;
    for (const type of [feel, full]) body.setStateByType(type, Math.max(MIN_AFTER_CURE, body.getStateNumByType(type)));
    body.addStateByType(healthy, 100);
    this.charge();
    MsgHandler.sendMsg('MSG_EAT_SOMETHING');
  }
}
