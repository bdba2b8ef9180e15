import { windowDialog } from '@/kit/screens';
import { image, mainButton } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';

/**
 * Three pictures that explain a job before its first shift, and the button that begins it. Later the job's "?" shows them again.
 * @piece work
 */
export const workLesson = (title: string) =>
  windowDialog({ title, width: 792, padding: { left: 20, right: 20, top: 46, bottom: 24 } }, [
    image('spriteExplain', { width: 752, height: 300 }),
    mainButton('buttonBegin', '开工', { width: 200, label: 'labelBegin' }),
  ]);

export interface WorkLessonContext {
  /** Whether the player opened the explanation again during a shift. */
  bAgain?: boolean;
}

export abstract class WorkLesson extends dialog<ReturnType<typeof workLesson>, WorkLessonContext>() {
  /** Key of the pictures in `game_role_dif_res_db`: they show the player's own figure. */
  protected abstract readonly pictures: string;

  override onResourceLoaded(): void {
    const explained = game.mgrGameRole.getRoleRes(this.pictures);
    if (explained) this.spriteExplain.loadSpriteFrame(explained);
    if (this.context.bAgain) this.labelBegin.string = '接着干';
  }
  onTouchButtonBegin(): void {
    this.closeDialog();
  }
}
