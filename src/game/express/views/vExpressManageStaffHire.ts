/*
 * Shows one applicant with name, description and hiring cost, and passes a touch on the button to
 * the owner of the list. The id is used for both the person's row and the role's row.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type prefab from './vExpressManageStaffHire.prefab';

/** An applicant. */
export class vExpressManageStaffHire extends view<typeof prefab, { fOnClick?: (id: number) => void }>() {
  private id = 0;

  fillData(id: number, fOnClick: (id: number) => void): void {
    this.id = id;
    // Replaced on each filling together with the id, so a reused cell reports the applicant it
    // shows now.
    this.context.fOnClick = fOnClick;
    this.waitLoadingFinished(() => {
      const { name, headIcon } = cfg.get_express_npc_db(id)!;
      const { desc, hireCost } = cfg.get_express_staff_role_db(id)!;
      show(this.spriteHead, headIcon);
      this.labelName.string = `姓名:${name}`;
      this.labelDesc.string = `员工介绍:${desc}`;
      this.labelHire.string = `招聘[${formatNumToStr(hireCost)}]`;
    });
  }
  onTouchButtonHire(): void {
    this.context.fOnClick?.(this.id);
  }
}
