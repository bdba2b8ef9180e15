import { cfg } from '@/cfg';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, say } from '@/kit/words';

const backs = ['card', 'cardOn', 'badgeSun'] as const;

/** A prize from the machine. `bTold`: with its name and description, for dialogs that have room for them. */
export const capsuleCard = (width = 104, bTold = false): Piece =>
  piece(() => {
    const height = bTold ? 92 : 124;
    const node = area({ width, height }, []).build();
    for (const [i, back] of backs.entries()) {
      const ground = node.addChild(bubble(back, [], { width, height }).build());
      ground.name = `bg${i + 1}`;
    }
    const icon = node.addChild(picture('', { width: 60, height: 60 }));
    icon.name = bTold ? 'sprite' : 'icon';
    icon.setPosition(bTold ? 48 - width / 2 : 0, bTold ? 0 : 14);
    const put = (name: string, label: Node, x: number, y: number, anchor = 0.5): void => {
      label.name = name;
      label.setAnchorPoint(anchor, 0.5);
      node.addChild(label).setPosition(x, y);
    };
    if (bTold) {
      put('name', words('', 'title').node, 90 - width / 2, 26, 0);
      put('desc', words('', 'note', { width: width - 104 }).node, 90 - width / 2, -8, 0);
    } else put('count', words('', 'number').node, 0, -42);
    for (const [grade, word] of [
      [2, '好货'],
      [3, '镇馆'],
    ] as const) {
      const tag = bubble('ribbon', [say(word, 'note', { color: 0xffffff, size: 13 })], { padding: { left: 7, right: 7, top: 2, bottom: 2 } }).build();
      tag.name = `tag${grade}`;
      node.addChild(tag).setPosition(width / 2 - 26, height / 2 - 6);
    }
    return node;
  });

export function fillCapsule(card: Node, itemId: number, amount = 1): void {
  const prop = cfg.get_happy_fight_prop_db(itemId);
  const item = cfg.get_item_template_db(itemId);
  const grade = prop?.grade ?? 1;
  const part = (name: string) => card.getChildByName(name);
  for (const n of [1, 2, 3]) part(`bg${n}`)!.active = n === grade;
  for (const n of [2, 3]) part(`tag${n}`)!.active = n === grade;
  (part('icon') ?? part('sprite'))!.getComponent(Sprite)!.loadSpriteFrame(item?.icon ?? '');
  const write = (name: string, words: string): void => {
    const label = part(name)?.getComponent(Label);
    if (label) label.string = words;
  };
  write('count', `${amount}`);
  write('name', item?.name ?? '');
  write('desc', item?.desc ?? '');
}
