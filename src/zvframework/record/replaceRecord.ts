import { platform } from '@/engine/platform/platform';
import { game } from '../game';
import type { GameRecord } from './recordLayouts';

/**
 * Replaces the whole save. If another window has taken over the game, nothing is replaced, the player is told so, and the result is false. The title
 * screen opens first, so that no world runs while its save changes, and shows the lives of the new save.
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
