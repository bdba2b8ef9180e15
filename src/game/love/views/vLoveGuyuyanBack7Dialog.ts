/*
 * Plays the shared ride home with its own story; on arrival it resets the state and then reports
 * the finished search to the tasks.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { WayHome } from '../scenes/wayHome';

/** The bus ride home with 雨烟. */
export class vLoveGuyuyanBack7Dialog extends WayHome {
  protected readonly storyId = 19026160;

  protected arrived(): void {
    MsgHandler.sendMsg('MSG_RESET_STATE');
    game.mgrTask.commitData('MSG_FINISH_GUYUYAN_BACK', 1);
  }
}
