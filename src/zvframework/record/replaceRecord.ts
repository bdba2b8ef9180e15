import { platform } from '@/engine/platform/platform';
import { game } from '../game';
import type { GameRecord } from './recordLayouts';

/**
 * Replaces the whole save, unless another window has taken over: then the player is told so, and the result is false. The title screen
 * comes first, so that no world runs on changed ground, and shows the lives of the new save.
 */
export function replaceRecord(key: string, record: GameRecord, doneTip: string): boolean {
  if (!platform.seat.isOurs()) {
    platform.seat.leave();
    return false;
  }
  const fOnLoadFinished = () => {
    game.mgrTip.showMsgTip('存档载入中...如有卡顿请耐心等待!');
    game.mgrRecord.setWholeSingleRecordDivideKey(record, (bWritten) => {
      game.mgrTip.hideLoadingTip(key);
      if (bWritten) game.mgrTip.showMsgTip(doneTip);
      else game.mgrTip.alertPrompt('还没存下', '浏览器的存储空间满了。清理出地方，就会自己存上；现在关掉页面，回来还是原来的日子。', '知道了');
      game.mgrRecord.automaticUpload();
    });
  };
  game.mgrTip.showLoadingTip(key, undefined, 150, 0);
  game.mgrDirector.warpSceneWithEffect('vHubScene', { fOnLoadFinished });
  return true;
}
