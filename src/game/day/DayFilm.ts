import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { answer } from './answer';

/** Records each day if the host can film the screen, and offers the recording for sharing in the evening. */
export class DayFilm {
  /** A screenshot of the town in the evening. */
  private readonly renderTexture = DayFilm.isThere() && GameController.ins ? game.mgrTip.screenShot(GameController.ins.node) : null;

  static begin(): void {
    game.mgrVideoRecorder.startRecordGameVideo(game.mgrVideoRecorder.maxRecordTime);
  }
  private static isThere(): boolean {
    return game.mgrChannel.canUseVideoRecord() && game.mgrVideoRecorder.canVideoShare();
  }

  async offer(): Promise<void> {
    game.mgrVideoRecorder.stopRecordGameVideo();
    if (!DayFilm.isThere()) return;
    const { renderTexture } = this;
    await answer((done) => game.mgrDirector.openDialog('vShareDialog', { renderTexture, fOnDialogClose: () => done() }));
  }
}
