import { platform } from '@/engine/platform/platform';
import { Const } from '../Const';

export type UpdaterMessage =
  | 'UPDATER_UI_MSG_GET_VERSION'
  | 'UPDATER_UI_MSG_DOWNLOAD_PROGRESS'
  | 'UPDATER_UI_MSG_DOWNLOAD_SUCCESS'
  | 'UPDATER_UI_MSG_PLAY_LOGO_BEGIN'
  | 'UPDATER_UI_MSG_PLAY_LOGO_END'
  | 'UPDATER_UI_MSG_ENTER_NEXT_SCENE';

/** The update check before the game starts. A web page is always the newest version, so the game simply starts, once. */
export class UpdaterScript {
  private started = false;

  constructor(private readonly onUiMsg: (message: UpdaterMessage, payload?: object) => void) {}

  startUpdate(): void {
    console.log('patch_info.json未找到，直接进入游戏');
    this.startGame();
  }
  onTimeout(): void {
    this.startGame();
  }
  startGame(): void {
    if (this.started) {
      console.warn('vUpdataerSceneBase.startGame already started!');
      return;
    }
    this.started = true;
    platform.storage.remove(Const.FORCE_PATCH_CHANNEL_NAME_KEY);
    this.onUiMsg('UPDATER_UI_MSG_ENTER_NEXT_SCENE');
  }
}
