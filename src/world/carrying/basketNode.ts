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

/** How high over the basket hangs what it wants. */
export const SIGN = 122;

/** What is missing of one kind. */
const line = piece(() => {
  const node = called('line', new Node());
  node.addChild(called('icon', picture('game/bricks/brick1')));
  node.addChild(called('label', words('0', 'number', { size: 20 }).node));
  node.active = false;
  return fill(node, 'row', [], { gap: 5 });
});

/** A basket of the crane, by the names under which `HangingBasket` finds its parts. 1 is the kind that does not wait. */
export function basketNode(type: number): Node {
  const look = type === 1 ? 'hurried' : 'basket';
  // So far arms reach over it, also those of somebody who stands before the planks.
  const node = new Node('basket').setContentSize(180, 170);
  // What hangs on the rope gives a little under each brick.
  const hook = node.addChild(called('hook', new Node()));
  hook.addChild(picture(`game/bricks/${look}Back`)).setPosition(0, 46);
  hook.addChild(called('root', new Node(), 0, 10));
  hook.addChild(picture(`game/bricks/${look}Front`)).setPosition(0, 2);

  const bubble = called('bubble', new Node(), 0, SIGN);
  // What it wants and what it pays hang over the heads of all who stand before it.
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
  // Above it, where no helmet reaches.
  const clock = called('progressBar', bar('progressBar', { width: 96, height: 12 }).build(), 0, 30);
  clock.children[0]!.name = 'bar';
  bubble.addChild(clock);
  node.addChild(bubble);

  // Only what hangs still stands in the way, and one slips past it on every side.
  const body = called('rigibodyNode', new Node());
  const box = body.addComponent(BoxCollider);
  Object.assign(box, { solid: true, size: { width: 64, height: 8 } });
  body.active = false;
  node.addChild(body);
  return node;
}
