import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { cover, fill, picture, words } from '@/kit/build';
import { bar } from '@/kit/controls';
import { piece } from '@/kit/piece';

/** Kinds of brick that one basket wants at most. */
const KINDS = 3;

const called = <T extends Node>(name: string, node: T, x = 0, y = 0): T => {
  node.name = name;
  node.setPosition(x, y);
  return node;
};

/** Height of the sign over the basket. */
export const SIGN = 122;

/** An entry of the sign: how many bricks of one kind are missing. */
const line = piece(() => {
  const node = called('line', new Node());
  node.addChild(called('icon', picture('game/bricks/brick1')));
  node.addChild(called('label', words('0', 'number', { size: 20 }).node));
  node.active = false;
  return fill(node, 'row', [], { gap: 5 });
});

/** Builds a basket with the names by which `HangingBasket` finds its parts. `type`: 1 for a basket with a time limit. */
export function basketNode(type: number): Node {
  const look = type === 1 ? 'hurried' : 'basket';
  // Within this size arms can reach the basket, also from in front of its planks.
  const node = new Node('basket').setContentSize(180, 170);
  // The hook gives way a little under each brick.
  const hook = node.addChild(called('hook', new Node()));
  hook.addChild(picture(`game/bricks/${look}Back`)).setPosition(0, 46);
  hook.addChild(called('root', new Node(), 0, 10));
  hook.addChild(picture(`game/bricks/${look}Front`)).setPosition(0, 2);

  const bubble = called('bubble', new Node(), 0, SIGN);
  // The sign hangs over the heads of people who stand in front of the basket.
  const layout = called('layout', new Node());
  cover(layout, 'speech');
  const lines = called('lines', new Node());
  const kinds = Array.from({ length: KINDS }, () => line);
  layout.addChild(fill(lines, 'column', kinds, { gap: 3 }));
  const money = called('moneyNode', new Node());
  money.addChild(picture('icon/coin', { width: 20, height: 20 }));
  money.addChild(called('labelMoney', words('0', 'number').node));
  layout.addChild(fill(money, 'row', [], { gap: 3 }));
  bubble.addChild(fill(layout, 'row', [], { gap: 9, padding: { left: 10, right: 10, top: 8, bottom: 10 } }));
  // The clock is above the sign, where no helmet covers it.
  const clock = called('progressBar', bar('progressBar', { width: 96, height: 12 }).build(), 0, 30);
  clock.children[0]!.name = 'bar';
  bubble.addChild(clock);
  node.addChild(bubble);

  // A basket blocks the way only while it hangs still, and can be passed on every side.
  const body = called('rigibodyNode', new Node());
  const box = body.addComponent(BoxCollider);
  Object.assign(box, { solid: true, size: { width: 64, height: 8 } });
  body.active = false;
  node.addChild(body);
  return node;
}
