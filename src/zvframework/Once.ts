import type { DialogBase } from './view/DialogBase';

/** Lets something happen a single time: a second tap, or one on a view that is closing, does nothing. */
export class Once {
  private over = false;

  constructor(private readonly view?: Pick<DialogBase, 'bClosing' | 'isValid'>) {}

  run(action: () => void): boolean {
    if (this.over || this.view?.bClosing || this.view?.isValid === false) return false;
    this.over = true;
    action();
    return true;
  }
  /** What was begun came to nothing, and may be tried again. */
  again(): void {
    this.over = false;
  }
}
