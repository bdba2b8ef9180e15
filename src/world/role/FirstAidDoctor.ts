import type { Node } from '@/engine/node';
import { Runner } from '@/world/control/Runner';
import { scene } from '@/world/scene';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** The health below which the doctor leaves nobody. */
const WELL = 60;

/** Puts the player on his feet. */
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

  /** A player who sleeps is found in the morning: nobody gets well in the dark without knowing how. And on a stage nobody looks ill. */
  override update(dt: number): void {
    if (!game.mgrDay.bInLight && scene.cast === null) super.update(dt);
  }

  protected meet(): void {
    this.playAnim('bz', 0, true);
    this.playBubble('张嘴。咽下去。别谢我！');
    const { mgrPlayerState: body } = game;
    const { feel, full, healthy } = E_PLAYER_STATE;
    for (const type of [feel, full]) body.setStateByType(type, Math.max(WELL, body.getStateNumByType(type)));
    body.addStateByType(healthy, 100);
    this.charge();
    MsgHandler.sendMsg('MSG_EAT_SOMETHING');
  }
}
