/*
 * Builds a prize slot with a picture, an amount and a ribbon, and fills it from a pair of item id
 * and amount. Building gives the nodes their names; filling looks them up by these names and
 * throws if one is missing.
 */
import { cfg } from '@/cfg';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, deco, say } from '@/kit/words';

/** A place for a prize. Its parts are `sprite`, `labelCount` and `firstTag`, which marks a prize for the first win. */
export const prizeSlot = (): Piece =>
  piece(() => {
    const node = area({ width: 88, height: 92 }, [deco('slot', { width: 82, height: 82, x: 0, y: 0 })]).build();
    const sprite = node.addChild(picture('', { width: 52, height: 52 }));
    sprite.name = 'sprite';
    sprite.y = 6;
    const count = words('', 'number', { size: 15, outline: { color: 0xffffff, width: 3 } }).node;
    count.name = 'labelCount';
    node.addChild(count).setPosition(20, -29);
    const tag = bubble('ribbon', [say('首胜', 'note', { color: 0xffffff, size: 13 })], { padding: { left: 8, right: 8, top: 2, bottom: 3 } }).build();
    tag.name = 'firstTag';
    node.addChild(tag).setPosition(-22, 38);
    return node;
  });

/**
 * Sets all three parts each time, so a slot can be used again: bFirst false hides a ribbon left
 * from an earlier prize. The pair [7, 3] shows item 7 with x3.
 */
export function fillPrize(slot: Node, [itemId, amount]: readonly [number, number], bFirst: boolean): void {
  slot
    .getChildByName('sprite')!
    .getComponent(Sprite)!
    .loadSpriteFrame(cfg.get_item_template_db(itemId)?.icon ?? '');
  slot.getChildByName('labelCount')!.getComponent(Label)!.string = `x${amount}`;
  slot.getChildByName('firstTag')!.active = bFirst;
}
