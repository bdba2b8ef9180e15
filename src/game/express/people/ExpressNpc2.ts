import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { ExpressNpcType } from '../kinds';
import { ExpressActIdle, ExpressActMoveWithTarget, ExpressActPause } from './actions';
import { attended, call, leavingWithRubbish, plant, queueing, sauntering, scared, steps, together, toTheShelf, waiting, when } from './blocks';
import { ExpressNpcTalks } from './ExpressNpcTalks';

const BILLS = 1;
const figures = (count: number): string => Array.from({ length: count }, () => random(0, 9)).join('');

/** A customer who has taken a parcel from the shelf and shows the waybill. If they name another number, the parcel isn't theirs. */
export class ExpressNpc2 extends ExpressNpcTalks {
  readonly queueId = BILLS;
  /** Whether the player has let the customer through to the scanner. */
  bReleased = false;

  protected override childInit(): void {
    this.goodsNeeds = randomGotArrayDatas(this.gameCtl.shelves.getCanUseGrids(), 1);
    this.addAllGoodsConnect();
  }

  protected override createAiTree(): void {
    const { machine } = this.gameCtl;
    const release = () => {
      this.gameCtl.shelves.deleteConnect(this.npcId);
      this.gameCtl.exitQueue(this.queueId, this.npcId);
      machine.unbindNpcUseing(this);
    };
    const stepIn = () => {
      this.gameCtl.exitQueue(this.queueId, this.npcId);
      machine.bindNpcUseing(this);
      this.setMoveTarget(this.getParent().toLocal(machine.getNodeNpcStandWp()));
    };
    plant(this, [
      ...scared(this),
      ...leavingWithRubbish(this, release),
      ...attended(this),
      ...steps(
        when(() => this.bReleased && (machine.isCanUse() || machine.npcUseing === this)),
        call(stepIn),
        new ExpressActMoveWithTarget(this),
        call(() => this.scan()),
        new ExpressActPause(),
      ),
      // The scanner is in use, or broken.
      ...together(
        when(() => this.bReleased),
        waiting(this),
        [new ExpressActIdle(this)],
      ),
      ...toTheShelf(this, () => this.fetch()),
      ...sauntering(this),
      ...queueing(this, this.queueId),
    ]);
  }
  private getParent() {
    return this.gameCtl.getNodeRoot();
  }
  private fetch(): void {
    const grid = this.getCurGoodsNeed();
    if (grid !== undefined) this.takeGridGoods(grid);
  }

  override clickNpcCircle(): void {
    if (this.bReleased) {
      game.mgrTip.showMsgTip(game.mgrExpress.isMachineDamage() ? '机器坏了，请修复' : '扫描仪正忙，稍等一下');
      return;
    }
    const phone = figures(4);
    const said = this.typeId === ExpressNpcType.takeAndCode ? phone : this.misread(phone);
    this.talk('vExpressMessageDialog', {
      npcId: this.npcId,
      desc1: this.npcData.name,
      desc2: `FN${figures(8)}`,
      desc3: randomOne(Object.values(cfg.get_express_remark_db_map()))?.text ?? '',
      desc4: cfg.get_express_area_db(this.npcData.areaId)?.name ?? '',
      phone1: `1${figures(2)}****${phone}`,
      phone2: `我手机尾号${said}`,
      fOnBtn1: () => this.doRefuse(),
      fOnBtn2: () => this.doRelease(),
    });
  }
  /** Swaps the last two figures or changes one, so that the player has to look closely. */
  private misread(phone: string): string {
    const [a, b, c, d] = phone;
    return c === d ? `${a}${b}${c}${(Number(d) + 1) % 10}` : `${a}${b}${d}${c}`;
  }

  /** A customer on the way to the scanner needs no employee any more. */
  override isNeedService(staffId: number): boolean {
    return !this.bReleased && super.isNeedService(staffId);
  }
  override staffEndHandle0(): void {
    this.attend(false);
    this.outGoods();
    if (this.typeId === ExpressNpcType.takeAndCode) this.doRelease();
    else this.doRefuse();
  }

  doRelease(): void {
    if (this.typeId === ExpressNpcType.takeAndCode) {
      this.bReleased = true;
      return;
    }
    // The customer is pleased, and goes home with another customer's parcel. Its owner will come and ask.
    this.bSettled = true;
    this.playBubbleSuc();
    this.toLeave();
    const [grid] = this.goodsNeeds;
    game.mgrExpress.signFor(grid!, this.npcId);
    this.gameCtl.expectOwner(grid!);
  }
  /** Puts the parcel back, which is right only if it belongs to another customer. */
  doRefuse(): void {
    const [grid] = this.goodsNeeds;
    for (const node of this.nodeGoodses) this.gameCtl.shelves.giveBackGridGoods(this.npcId, grid!, node);
    this.nodeGoodses = [];
    this.refreshGoodsHand();
    if (this.typeId === ExpressNpcType.takeWrong) this.doSuc();
    else this.doFail();
  }

  private scan(): void {
    const parcel = this.nodeGoodses.pop();
    if (!parcel || !this.gameCtl.machine.tryBeginScanGoods()) {
      this.pass();
      return;
    }
    this.refreshGoodsHand();
    this.gameCtl.machine.doScanGoods(parcel);
  }
  /** Called when the scanned parcel is back in the customer's hands. */
  override takeGridGoodsOver(): void {
    if (this.bReleased) this.pass();
  }
  private pass(): void {
    game.mgrExpress.signFor(this.goodsNeeds[0]!, this.npcId);
    this.doSuc(() => this.react('scanned'));
  }
}
