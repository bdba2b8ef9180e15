import { game } from '@/zvframework/game';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { attended, leavingWithRubbish, plant, queueing, sauntering, scared, toTheShelf } from './blocks';
import { ExpressNpcTalks } from './ExpressNpcTalks';

const COMPLAINTS = 1;

/** A customer who fetches the parcel, finds a dent in it and complains. */
export class ExpressNpc5 extends ExpressNpcTalks {
  readonly queueId = COMPLAINTS;

  protected override childInit(): void {
    this.goodsNeeds = randomGotArrayDatas(this.gameCtl.shelves.getCanUseGrids(), 1);
    this.addAllGoodsConnect();
  }

  protected override createAiTree(): void {
    const release = () => {
      this.gameCtl.shelves.deleteConnect(this.npcId);
      this.gameCtl.exitQueue(this.queueId, this.npcId);
    };
    plant(this, [
      ...scared(this),
      ...leavingWithRubbish(this, release),
      ...attended(this),
      ...toTheShelf(this, () => this.fetch()),
      ...sauntering(this),
      ...queueing(this, this.queueId),
    ]);
  }
  private fetch(): void {
    const grid = this.getCurGoodsNeed();
    if (grid === undefined) return;
    this.takeGridGoods(grid);
    game.mgrExpress.signFor(grid, this.npcId);
  }

  override clickNpcCircle(): void {
    this.talk('vExpressOptionDialog', { npc: this, fOnClickWrong: () => this.doClick1(), fOnClickRight: () => this.doClick2() });
  }
  /** Called when the player chooses to stand firm. */
  doClick1(): void {
    this.clickType(1);
  }
  /** Called when the player chooses to explain. */
  doClick2(): void {
    this.clickType(2);
  }
  /** Gives the customer one of the two answers. Each customer is content with only one of them. */
  clickType(answer: 1 | 2): void {
    if (answer === this.npcData.optionRight) this.doSuc();
    else this.doFail();
  }
}
