import { StaffNewsDialog } from './StaffNewsDialog';

export class vExpressStaffTrainFailDialog extends StaffNewsDialog {
  protected readonly face = 0;
  protected tell(): void {
    this.nodeChange.active = false;
    this.labelNews.string = `${this.staffName}把书还回来了，中间那页折着。再培训一回吧。`;
  }
}
