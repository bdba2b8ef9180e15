import { PATH_POINT_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { WayHome } from '../scenes/wayHome';

/** The bus ride home with 七月. */
export class vLoveQiyueBack5Dialog extends WayHome {
  protected readonly storyId = 19026550;

  protected arrived(): void {
    MsgHandler.sendMsg('MSG_RESET_QIYUE_STATE');
    game.mgrTask.commitData('MSG_FINISH_QIYUE_BACK', 1);
    GameController.ins?.transmitToFunc(PATH_POINT_DB_ID.kNPCqiaoqiyue);
  }
}
