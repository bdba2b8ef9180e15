/*
 * Builds a slot with an item's picture over a count such as 3/5, and fills it with data. The slot
 * is built with empty texts and its nodes get names; filling finds them again by these names, so a
 * name must be changed in both places. Each filling sets picture, texts and colour anew.
 */
import { cfg } from '@/cfg';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, row } from '@/kit/words';

const [ENOUGH, SHORT] = [0x3f9a2a, 0xe0503f];

/** An item that is asked for, with the player's amount and the wanted one. */
export const needSlot = (): Piece =>
  piece(() => {
    const node = area({ width: 60, height: 72 }, []).build();
    const icon = node.addChild(picture('', { width: 44, height: 44 }));
    icon.name = 'icon';
    icon.y = 12;
    const named = (name: string) =>
      piece(() => {
        const { node: label } = words('', 'number', { size: 15 });
        label.name = name;
        return label;
      });
    const count = row([named('countOwn'), named('countNeed')], { gap: 0 }).build();
    count.name = 'countLayout';
    node.addChild(count).y = -24;
    return node;
  });

/** `own`: the player's amount. It is shown as `need` at most. */
export function fillNeed(slot: Node, itemId: number, own: number, need: number): void {
  slot
    .getChildByName('icon')!
    .getComponent(Sprite)!
    .loadSpriteFrame(cfg.get_item_template_db(itemId)?.icon ?? '');
  const layout = slot.getChildByName('countLayout')!;
  const [has, wants] = ['countOwn', 'countNeed'].map((name) => layout.getChildByName(name)!.getComponent(Label)!);
  // With 7.8 of 5 wanted this gives 5 in green, with 4.9 it gives 4 in red: a part of an item
  // doesn't count.
  const whole = Math.min(need, Math.floor(own));
  has!.string = `${whole}`;
  has!.node.color = whole >= need ? ENOUGH : SHORT;
  wants!.string = `/${need}`;
}
