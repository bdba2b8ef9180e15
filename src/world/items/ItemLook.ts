import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { ItemStack } from './ItemStack';

type JadeView = ViewBase & { fillTargetSize(width: number, height: number): void; fillJade(uuid: number): void };

type IconOf = (itemId: number) => string | undefined;
const changing: IconOf[] = [];
/**
 * Adds icons for items that don't always look the same, such as a vehicle with its level. `iconOf` returns the present icon, and nothing for all
 * other items.
 * @piece street
 */
export const addChangingIcon = (iconOf: IconOf): void => void changing.push(iconOf);

function iconOf(itemId: number): string {
  for (const now of changing) {
    const icon = now(itemId);
    if (icon) return icon;
  }
  return cfg.get_item_template_db(itemId)?.icon ?? '';
}
const jadeOf = ({ itemId, param }: ItemStack): number | undefined =>
  cfg.get_item_template_db(itemId)?.flag === ItemConst.ITEM_FLAG_JADEITE ? param?.uuid : undefined;

/** Shows in a sprite how an item looks now. Each jade has a picture of its own, as it was cut. */
export class ItemLook {
  private jade: JadeView | null = null;
  private readonly size: { width: number; height: number };

  constructor(private readonly sprite: Sprite) {
    const { width, height } = sprite.node;
    this.size = { width, height };
  }

  show(entry: ItemStack | null): void {
    const uuid = entry ? jadeOf(entry) : undefined;
    this.sprite.node.active = entry !== null && cfg.get_item_template_db(entry.itemId) !== undefined;
    if (this.jade) this.jade.active = uuid !== undefined;
    if (uuid !== undefined) this.showJade(uuid);
    else if (this.sprite.node.active) this.sprite.loadSpriteFrameAdaptDouble(iconOf(entry!.itemId));
  }
  private showJade(uuid: number): void {
    this.sprite.spriteFrame = null;
    this.jade ??= this.sprite.node.addChild(game.mgrDirector.createView('vGambleStoneJade') as JadeView);
    this.jade.fillTargetSize(this.size.width, this.size.height);
    this.jade.fillJade(uuid);
  }
}
