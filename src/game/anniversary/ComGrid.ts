/*
 * Draws one square of the dice board from the record that the millionaire manager keeps. On
 * loading it takes its number from the node's name, offers its own settings as the first record
 * and draws itself; a message makes it draw again. `use` must have handed over the parts before
 * that, because `fillData` writes to them.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { type GridType, millionaire_grid_type } from './board';

const looks = '2d/ui/anniversaryActivity/millionaire';

/** A square of the dice board. Its node is called `grid` and its number; blank and gift squares follow the record. */
export class ComGrid extends Component {
  gridType: GridType = millionaire_grid_type.none;
  moveStep = 0;
  doorGroupId = 0;
  id = 0;
  private parts!: { grid: Sprite; icon: Sprite; amount: Label };

  use(parts: ComGrid['parts']): void {
    this.parts = parts;
  }
  override onLoad(): void {
    // A node called `grid12` gets id 12.
    this.id = Number(this.node.name.replace('grid', ''));
    // Comes before `fillData`, which returns early if the square has no record.
    game.mgrMillionaire.tryInitMillionaireGridInfo(this.id, this.gridType, this.moveStep, this.doorGroupId);
    this.fillData();
    MsgHandler.registerListeners(this, { MSG_REFRESH_MILLIONAIRE_GRID: this.fillData });
  }
  fillData(): void {
    const info = game.mgrMillionaire.getMillionaireGridInfo(this.id);
    // Squares of a type that can't change keep the look they were built with.
    if (!info || !game.mgrMillionaire.isCanGridChangeType(info.type)) return;
    this.gridType = info.type;
    const { grid, icon, amount } = this.parts;
    const item = info.type === millionaire_grid_type.item ? cfg.get_item_template_db(info.itemId) : undefined;
    // An unknown item is reported, then drawn as a blank square, since `item` stays undefined.
    if (info.type === millionaire_grid_type.item && !item) console.error(`不存在物品id${info.itemId}`);
    show(grid, `${looks}/${item ? 'art5' : 'art4'}`);
    icon.node.active = amount.node.active = item !== undefined;
    if (!item) return;
    icon.loadSpriteFrameAdaptDouble(item.icon);
    amount.string = `x${info.amount}`;
  }
}
