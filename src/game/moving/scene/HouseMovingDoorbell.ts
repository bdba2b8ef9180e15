import { cfg } from '@/cfg';
import type { Collider } from '@/engine/physics/collider';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { HouseMovingController } from './HouseMovingController';
import { FloorLight, watchRole } from './lights';

/** Story that is played at the door if the family's row names none. */
const USUAL_QUESTION = 1;

/** The doorbell, and the light at the door that leads inside after the right password. */
export class HouseMovingDoorbell extends FloorLight {
  /** The area in which the bell can be rung. */
  colliderPaoPao!: Collider;
  taskId = 0;
  override bFirstInLight = true;
  private bell: TapMarker | null = null;
  private bNear = false;

  override start(): void {
    const { controller } = this;
    if (!controller) return;
    this.nodeLight.active = false;
    this.bell = new TapMarker(controller.panel.nodeClickRoot, '按门铃', () => this.ring(), { above: 46 });
    watchRole(this.colliderPaoPao, (bThere) => {
      this.bNear = bThere;
    });
    MsgHandler.registerListeners(this, { MSG_HOUSE_MOVING_IN_CODE_RIGHT: this.onMsgHouseMovingCodeRight });
  }
  private get controller(): HouseMovingController | null {
    return HouseMovingController.instance;
  }
  override update(): void {
    this.bell?.follow(this.colliderPaoPao.node, this.bNear && !this.controller?.bCodeSuccess);
  }
  private ring(): void {
    game.mgrSound.play(SOUND.shiftBell);
    game.mgrStory.playStory(cfg.get_house_moving_task_db(this.taskId)?.storyId || USUAL_QUESTION, null, null, () => {});
  }

  onMsgHouseMovingCodeRight(): void {
    if (!this.controller || this.controller.bCodeSuccess) return;
    this.controller.bCodeSuccess = true;
    this.nodeLight.active = true;
    this.startAnim();
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_HOUSE');
  }
  /** Leads the player into the house, unless they are carrying pieces out of the flat. */
  protected enter(): boolean {
    if (!this.controller?.bCodeSuccess || this.controller.houseMovingRoleController?.isHaveItem()) return false;
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_HOUSE');
    return true;
  }
}
