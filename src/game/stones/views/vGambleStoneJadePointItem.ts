import { cfg } from '@/cfg';
import type { Rect } from '@/engine/geometry';
import { Mask } from '@/engine/mask';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { JadeiteInfor } from '../RawStones';
import { GAMBLE_STONES_FLAW_TYPE } from '../rows';
import type prefab from './vGambleStoneJadePointItem.prefab';

export interface JadePoint {
  id: number;
  /** Whether the lamp has found it. */
  bClick: boolean;
}

/** A point that shines by lamplight. With jade behind it, its colour can be seen; a false one disappears. */
export class vGambleStoneJadePointItem extends view<typeof prefab>() {
  private point: JadePoint = { id: 0, bClick: false };
  private stone: Node | null = null;

  override onResourceLoaded(): void {
    this.nodeMask.addComponent(Mask).stencil = this.spriteShape.node;
  }
  get bTrue(): boolean {
    return cfg.get_gamble_stone_flaw_db(this.point.id)?.type === GAMBLE_STONES_FLAW_TYPE.REAL_POINT;
  }

  /** `held`: the jade of a stone that isn't in the shop. */
  @requireResourceLoaded
  fillData(point: JadePoint, stone: Node, shopIndex: number, held?: JadeiteInfor | null): void {
    this.point = point;
    this.stone = stone;
    const jade = shopIndex < 0 ? held : game.mgrGambleStones.getDailySellStoneInfor(shopIndex).stoneInfor?.jadeite;
    const picture = jade && game.mgrGambleStones.getJadeDataByJadeTypeAndColor(jade.typeId, jade.colourId);
    if (picture) this.spriteColor.loadSpriteFrame(picture.colorTex);
    this.refreshState();
  }
  @requireResourceLoaded
  refreshState(bShowAll = false): void {
    const { bTrue } = this;
    const { bClick } = this.point;
    this.nodeMask.active = this.nodeLens.active = bClick && bTrue;
    this.spritePoint.node.active = !this.nodeMask.active;
    this.active = bShowAll ? !bClick || bTrue : bClick && bTrue;
  }
  /** Whether this light finds the point. False for one that was found before. */
  calcItemShowInMask(light: Rect): boolean {
    if (this.point.bClick || !this.stone) return false;
    const { width, height } = this.spritePoint.node;
    const { x, y } = this.stone.toLocal(this.toWorld());
    return x + width / 2 > light.x && x - width / 2 < light.x + light.width && y + height / 2 > light.y && y - height / 2 < light.y + light.height;
  }
}
