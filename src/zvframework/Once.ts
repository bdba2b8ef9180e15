import type { DialogBase } from './view/DialogBase';

/** Lets an action run a single time: a second tap, or a tap on a closing view, does nothing. */
export class Once {
  private over = false;

  constructor(private readonly view?: Pick<DialogBase, 'bClosing' | 'isValid'>) {}

  run(action: () => void): boolean {
    if (this.over || this.view?.bClosing || this.view?.isValid === false) return false;
    this.over = true;
    action();
    return true;
  }
  /** Allows another try after the action has failed. */
  again(): void {
    this.over = false;
  }
}
