/*
 * Offers a random price for the collected rubbish and pays if the player agrees. A tap fixes the
 * sum in `allSum` and holds the buyer idle while the dialog is open. Agreeing, refusing or letting
 * the wait run out sends him off.
 */
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { ExpressActIdle } from './actions';
import { leaving, plant, steps, strolling, together, waiting, when } from './blocks';
import { ExpressNpcBase } from './ExpressNpcBase';

/** The buyer of waste paper. Cockroaches don't scare him away. */
export class ExpressNpc99 extends ExpressNpcBase {
  bAskingRecycle = false;
  allSum = 0;

  protected override createAiTree(): void {
    const giveUp = () => {
      this.toLeave();
      this.playBubbleCircleRunEnd();
    };
    plant(this, [
      ...leaving(this, () => {}),
      ...steps(
        when(() => this.bAskingRecycle),
        new ExpressActIdle(this),
      ),
      ...together(null, waiting(this, giveUp), strolling(this)),
    ]);
  }

  override clickNpcCircle(): void {
    this.hideCircle();
    this.bAskingRecycle = true;
    const [min, max] = game.mgrExpress.config.recyclePrice;
    const count = this.gameCtl.recycle.getRubbishPutInCount();
    // Draws in tenths: for a range of 1 to 2, a draw of 15 gives 1.5, and 4 pieces then bring 6.
    const price = random(10 * min, 10 * max) / 10;
    this.allSum = price * count;
    game.mgrDirector.openDialog('vExpressOptionDialog', {
      npc: this,
      price,
      count,
      all: formatNumToStr(this.allSum),
      fOnClickRight: () => this.doClickRecycle(),
      fOnClickWrong: () => this.doClickRefuse(),
      // Without this reset, a buyer whose dialog closes without an answer would stand idle for
      // good.
      fOnDialogClose: () => {
        this.bAskingRecycle = false;
      },
    });
  }
  doClickRecycle(): void {
    // A buyer already on the way out no longer pays, so a second call can't add the sum twice.
    if (this.bLeaveing) return;
    this.toLeave();
    this.gameCtl.recycle.doRecycle();
    this.gameCtl.addEarnings('succeed', this.allSum);
    this.gameCtl.showAddCoin(this.npcId);
    this.playBubbleSuc();
  }
  doClickRefuse(): void {
    this.toLeave();
  }
}
