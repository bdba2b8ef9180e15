import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import type prefab from './vGameRaisePigUi.prefab';

/** The camera in the village looks closer than usual. */
const NEAR = { up: 96, zoom: 1.22 } as const;
/** Place of the gong: under the thumb, or beside the large button while that is shown. */
const [BY_THE_THUMB, ASIDE] = [
  { x: 0, scale: 1 },
  { x: -118, scale: 0.74 },
] as const;

/** The gong, which calls the pigs, and the broom, which drives them away. */
export class vGameRaisePigUi extends hudPart<typeof prefab>() {
  protected override refresh(): void {
    const world = GameController.ins;
    if (world) world.wantedView = NEAR;
    const place = game.mgrHud.action ? ASIDE : BY_THE_THUMB;
    const gong = this.buttonAggregate.node;
    Object.assign(gong, place);
    this.buttonDrive.node.x = place.x - 98 * place.scale - 6;
  }
  protected override leave(): void {
    GameController.ins?.lookAsUsual();
  }

  onTouchButtonAggregate(): void {
    game.mgrSound.play(SOUND.dinnerGong);
    CustomTween.scaleElastic(this.buttonAggregate.node);
    game.mgrPig.doRoleClickAggregate();
    GameController.ins?.after(0.5, () => game.mgrSound.play(SOUND.stampede));
  }
  onTouchButtonDrive(): void {
    game.mgrSound.play(SOUND.stampede);
    MsgHandler.sendMsg(MESSAGE.MSG_PIG_DIRVE_AWAY);
  }
}
