import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { vStallDialog } from '../views/vStallDialog';

export const POSITIONS = [1, 2, 3, 4, 5] as const;
export type Position = (typeof POSITIONS)[number];

/**
 * Returns the cost on the cardboard of the piece that is sold next; 0 for one that was found. Presents have a cost too, because the player haggles by
 * it.
 */
export const costOf = (itemId: number): number => game.mgrItems.getItemDatas(itemId, 1)?.[0]?.itemStruct.param?.price ?? 0;
/** Returns what the player has really paid for the pieces that are sold next. Presents count as 0. */
export const paidFor = (itemId: number, pieces: number): number =>
  (game.mgrItems.getItemDatas(itemId, pieces) ?? [])
    .filter(({ itemStruct }) => !itemStruct.param?.bPresent)
    .reduce((sum, { itemStruct, amount }) => sum + amount * (itemStruct.param?.paid ?? itemStruct.param?.price ?? 0), 0);
const held = (itemId: number): number => Math.floor(game.mgrBag.getItemAmount(itemId));

/** The five boxes of the stall. Each shows a kind of goods, and its pieces stay in the bag until they are sold. */
export class StallTable {
  /** Position → item; 0 for an empty box. */
  readonly pos2ItemId: Record<Position, number> = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };

  constructor(private readonly panel: vStallDialog) {
    // Goods stand on their foot, on which they swing in the wind.
    for (const pos of POSITIONS) {
      const { node } = this.panel[`spriteStall${pos}`];
      node.setAnchorPoint(0.5, 0);
      node.y -= node.height / 2;
    }
  }

  isStallPosHaveItem(pos: Position): boolean {
    return this.pos2ItemId[pos] !== 0 && held(this.pos2ItemId[pos]) >= 1;
  }
  isStallPosBargin(pos: Position): boolean {
    return this.pos2ItemId[pos] !== 0 && this.panel.getBargainedItemId() === this.pos2ItemId[pos];
  }
  isFree(pos: Position): boolean {
    return game.mgrStall.isUnlockStallPos(pos) && !this.isStallPosBargin(pos);
  }
  get stocked(): Position[] {
    return POSITIONS.filter((pos) => this.isStallPosHaveItem(pos));
  }
  posOf(itemId: number): Position | undefined {
    return POSITIONS.find((pos) => this.pos2ItemId[pos] === itemId);
  }
  posAt(at: Point): Position | undefined {
    return POSITIONS.find((pos) => this.nodeOf(pos).hitTest(at));
  }
  nodeOf(pos: Position): Node {
    return this.panel[`nodeStall${pos}`];
  }
  iconOf(pos: Position): Node {
    return this.panel[`spriteStall${pos}`].node;
  }

  /** Puts a good on a box. What was there before goes back into the bag. */
  put(pos: Position, itemId: number): void {
    this.pos2ItemId[pos] = itemId;
    this.redraw(pos);
  }
  clear(pos: Position): void {
    this.put(pos, 0);
  }
  move(from: Position, to: Position): void {
    const itemId = this.pos2ItemId[from];
    this.clear(from);
    this.put(to, itemId);
  }

  /** `bAim`: whether the next good that is tapped in the bag comes here. */
  redraw(pos: Position, bAim = false): void {
    const { panel } = this;
    const bUnlocked = game.mgrStall.isUnlockStallPos(pos);
    const bStocked = bUnlocked && this.isStallPosHaveItem(pos);
    const bBargained = bStocked && this.isStallPosBargin(pos);
    panel[`nodeAdUnlock${pos}`].active = !bUnlocked && panel.bTriggerAdUnlockPos;
    panel[`nodeAdd${pos}`].active = bUnlocked && !bStocked;
    panel[`nodeStallRes${pos}`].active = bStocked;
    panel[`nodeStallSelect${pos}`].active = bBargained || (bAim && !bStocked);
    panel[`nodePriceBgStall${pos}`].active = bBargained;
    if (!bStocked) return;
    const itemId = this.pos2ItemId[pos];
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    show(this.iconOf(pos).getComponent(Sprite)!, icon);
    panel[`labelNameStall${pos}`].string = name;
    panel[`labelKindStall${pos}`].string = cfg.get_stall_item_db(itemId)!.typeUse[0]!;
    panel[`labelPriceStall${pos}`].string = `进价:${formatNumToStr(costOf(itemId))}`;
    panel[`labelAmountStall${pos}`].string = `×${held(itemId)}`;
  }
}
