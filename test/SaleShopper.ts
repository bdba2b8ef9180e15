import type { vBigFlashSaleDialog } from '@/game/flashsale/views/vBigFlashSaleDialog';

type Rack = vBigFlashSaleDialog['gameController']['shelves'][number];

const FIELDS = [1, 2, 3, 4, 5, 6] as const;
/** A rack with this many units left counts as empty. */
const EMPTY_RACK = 6;

/** The part of the role that the stick on the screen moves. */
interface Stick {
  move(direction: { x: number; y: number }): void;
  stand(): void;
}
interface Manners {
  /** Fields touched in a second. */
  taps: number;
  /** Whether the player goes to the fullest rack, not to the nearest. */
  sees: boolean;
  /** Whether the player uses skills and helpers where they help. */
  thinks: boolean;
}

/** A player at a sale, with one thumb on the stick and the other on the racks. */
export class SaleShopper {
  private rack: Rack | null = null;
  private untilTap = 0;
  private next = 0;
  private moving = false;

  constructor(
    private readonly view: vBigFlashSaleDialog,
    private readonly manners: Manners,
  ) {}

  private get sale() {
    return this.view.gameController;
  }
  private worth(rack: Rack): number {
    const { sale } = this;
    const way = Math.abs(rack.node.x - sale.bigFlashSaleRoleController.node.x) / 100;
    const crowd = sale.getUsedPosNum(rack.shelvesId);
    const comes = this.manners.thinks && sale.getNextReplenishShelvesId() === rack.shelvesId ? 40 : 0;
    return this.manners.sees ? rack.getItemAmount() + comes - 3 * way - 4 * crowd : (rack.getItemAmount() > 0 ? 100 : 0) - way;
  }
  private choose(): Rack {
    return this.sale.shelves.reduce((best, rack) => (this.worth(rack) > this.worth(best) ? rack : best));
  }

  play(dt: number): void {
    const rack = this.rack;
    if (!rack || (rack.getItemAmount() < (this.manners.sees ? EMPTY_RACK : 1) && !rack.bInPut)) this.rack = this.choose();
    this.steer();
    if (this.manners.thinks) this.think();
    this.untilTap -= dt;
    if (this.untilTap > 0 || !this.rack?.bSelfInTakeArea) return;
    this.untilTap = 1 / this.manners.taps;
    for (let i = 0; i < FIELDS.length; i++) {
      const field = FIELDS[this.next++ % FIELDS.length]!;
      if (this.rack.goods[field]!.amount <= 0 || this.rack.clickCdInfos[field]!.cd > 0) continue;
      this.rack.selfTakeGoods(field, false);
      return;
    }
  }
  private steer(): void {
    const { node } = this.sale.bigFlashSaleRoleController;
    const [dx, dy] = [this.rack!.node.x - node.x, this.rack!.node.y - 90 - node.y];
    const way = Math.hypot(dx, dy);
    const stick = this.sale.bigFlashSaleRoleController as unknown as Stick;
    if (way > 60) stick.move({ x: dx / way, y: dy / way });
    else if (this.moving) stick.stand();
    this.moving = way > 60;
  }
  /** Uses a skill at a rack with many goods where other customers take them. One skill at a time. */
  private think(): void {
    const { rack, view, sale } = this;
    if (!rack?.bSelfInTakeArea || rack.bInWarning || rack.getItemAmount() < 30) return;
    if (sale.rollRole?.isInRolling() || sale.bigFlashSaleRoleController.bInDrumming) return;
    const crowd = sale.npcs.filter((npc) => !npc.friendInfo && npc.bookedshelvesInfo?.bookedshelvesId === rack.shelvesId).length;
    if (crowd < 2) return;
    const ready = [...view.skillInfos].find(([, { button }]) => button.cd <= 0);
    if (ready) view.useSkill(ready[0]);
  }
}
