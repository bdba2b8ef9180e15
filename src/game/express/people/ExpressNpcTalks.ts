import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { ExpressNpcBase } from './ExpressNpcBase';

/** A customer with a question, which the player or an employee answers. */
export class ExpressNpcTalks extends ExpressNpcBase {
  /** Whether the customer has been at the shelf already. */
  bTaked = false;
  protected bSettled = false;

  override isNeedService(staffId: number): boolean {
    return !this.bLeaveing && !this.bSettled && (this.serviceStaffId === staffId || (this.serviceStaffId === 0 && this.isCircleShowIng()));
  }
  override staffBeginHandle0(): void {
    this.hideCircle();
    this.attend(true);
  }
  /** Employees always know the right answer. */
  override staffEndHandle0(): void {
    this.attend(false);
    this.doSuc();
  }
  override staffCancel(): void {
    super.staffCancel();
    this.attend(false);
    this.showCircle();
  }
  protected attend(on: boolean): void {
    this.ai.database?.setData('bStaffHandle', on);
  }

  /** Opens a conversation. If it closes without an answer, the customer waits on. */
  protected talk(dialog: ViewName, context: object): void {
    this.outGoods();
    const fOnDialogClose = () => {
      if (this.isValid && !this.bLeaveing && !this.bSettled) this.showCircle();
    };
    game.mgrDirector.openDialog(dialog, { ...context, fOnDialogClose });
  }

  doSuc(bubble = () => this.playBubbleSuc()): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.gameCtl.serve(this);
    bubble();
    this.toLeave();
  }
  doFail(bubble = () => this.playBubbleFail()): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.toLeave();
    this.addAnger();
    this.gameCtl.disappoint(this);
    bubble();
  }
}
