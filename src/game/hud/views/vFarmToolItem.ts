import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { FarmCell } from '../pieces/farmCell';

const [SOUND, WORN] = ['2d/ui/bagDialog/art12', '2d/ui/bagDialog/art13'];

/** A farm tool, with a bar for its wear. */
export class vFarmToolItem extends FarmCell {
  declare nodeBar: Node;
  declare progressBar: ProgressBar;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    const tool = cfg.get_farm_tool_db(itemId);
    this.fill(itemId, selectedId, tool?.icon);
    this.nodeBar.active = tool !== undefined;
    const left = tool?.durability ? (game.mgrBag.getItemData(itemId)?.param?.durability ?? 0) / tool.durability : 1;
    this.progressBar.progress = left;
    show(this.progressBar.bar!.getComponent(Sprite)!, left > 0.5 ? SOUND : WORN);
  }
}
