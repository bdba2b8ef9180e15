import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row } from '@/kit/words';
import { dialog } from '@/zvframework/view/view';

/** The result of the game 顶门, told by 葛老爷子. */
export const doorEnd = (title: string, says: string, face: 'happy' | 'wow', next: string) =>
  windowDialog({ title, width: 600, closable: false, gap: 14 }, [
    meeting('ge', { who: 'NPCGodizhulaotou', says, face, at: 'street' }, { width: 560, height: 230 }, []),
    row([plainButton('buttonExit', '歇一会儿', { width: 150, height: 54 }), mainButton('buttonNext', next, { width: 180, height: 54 })], { gap: 16 }),
  ]);

/** The base of the dialogs for a win and for a loss. Only the first tap counts, even if two fingers tap. */
export abstract class DoorEnd extends dialog<ReturnType<typeof doorEnd>, { callback(bNext: boolean): void }>() {
  private answer(bNext: boolean): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    this.context.callback(bNext);
  }
  onTouchButtonExit(): void {
    this.answer(false);
  }
  onTouchButtonNext(): void {
    this.answer(true);
  }
}
