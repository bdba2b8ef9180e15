import { platform } from '@/engine/platform/platform';
import { DialogBase, type DialogContext } from './DialogBase';
import { fetchDialog } from './registry';

/**
 * Takes the place of a dialog whose class is still loading: the clock stands still, taps reach nothing below, and closing this one closes the dialog.
 */
export class ComingDialog extends DialogBase {
  private dialog: DialogBase | null = null;

  constructor(
    context: DialogContext,
    private readonly make: () => DialogBase,
  ) {
    super(context);
  }

  protected override loadResource(): void {
    const until = platform.ticks() + this.patience;
    fetchDialog(
      this._viewName,
      (error) => {
        if (!this.isValid || this.bClosing) return;
        if (error) this.onMissing(error);
        else this.giveWay();
      },
      () => this.isValid && platform.ticks() < until,
    );
  }

  /** Closes the real dialog if it has loaded, because the caller that has opened it knows only this one. */
  override closeDialog(flag = false): void {
    if (this.dialog) this.dialog.closeDialog(flag);
    else super.closeDialog(flag);
  }

  private giveWay(): void {
    let dialog: DialogBase;
    try {
      dialog = this.make();
    } catch (error) {
      this.onMissing(error as Error);
      return;
    }
    this.dialog = dialog;
    // The real dialog also takes this one's place in the list of open dialogs.
    DialogBase.opened = DialogBase.opened.filter((one) => one !== dialog).map((one) => (one === this ? dialog : one));
    dialog.joinBelow(this);
    this.destroy();
  }
}
