import { cfg } from '@/cfg';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, row } from '@/kit/words';

const [ENOUGH, SHORT] = [0x3f9a2a, 0xe0503f];

/** Something that is asked for: its picture, and how much of it there is, against how much is wanted. */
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

/** `own`: what there is to give. With enough it only says how much is wanted. */
export function fillNeed(slot: Node, itemId: number, own: number, need: number): void {
  slot
    .getChildByName('icon')!
    .getComponent(Sprite)!
    .loadSpriteFrame(cfg.get_item_template_db(itemId)?.icon ?? '');
  const layout = slot.getChildByName('countLayout')!;
  const [has, wants] = ['countOwn', 'countNeed'].map((name) => layout.getChildByName(name)!.getComponent(Label)!);
  const whole = Math.min(need, Math.floor(own));
  has!.string = `${whole}`;
  has!.node.color = whole >= need ? ENOUGH : SHORT;
  wants!.string = `/${need}`;
}
