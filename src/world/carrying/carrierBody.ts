import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { RigidBody } from '@/engine/physics/rigidBody';
import { Sprite } from '@/engine/sprite';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { heelDust } from '@/world/actors/heelDust';
import { thought, toolMarks } from '../stage/thought';
import type { Carrier, CarryingTool } from './Carrier';

/** Order of drawing: before everything on the stage. */
const FRONT = 1000;

/** Gives a carrier what they need on a stage: a body that walls stop, dust at the heels, and hints. `full`: the hint for full hands. */
export function carrierBody<Tool extends CarryingTool>(role: Carrier<Tool>, full: string): void {
  const { node } = role;
  role.rigibody = node.addComponent(RigidBody);
  Object.assign(node.addComponent(BoxCollider), { solid: true, friction: 0, size: { width: 44, height: 16 }, offset: { x: 0, y: 6 } });

  role.accelarateEffect = node.addChild(heelDust(), -1);

  // Hints are drawn over whatever stands or hangs before the carrier.
  role.thoughts = node.parent!.addChild(new Node('thoughts'), FRONT);
  const load = thought(role.thoughts, 158, full, { color: color.tomatoDark });
  role.fullWeightTip = load.node;
  role.fullWeightLabel = load.label;
  const why = thought(role.thoughts, 196);
  role.whyTip = why.node;
  role.whyLabel = why.label;

  const ring = node.addChild(picture('2d/ui/kit/round48-plain'), 5).setPosition(0, 170);
  role.eatProgressNode = ring;
  role.eatProgressSprite = ring.addChild(picture('2d/ui/kit/round48-ok')).getComponent(Sprite)!;
  Object.assign(role.eatProgressSprite, { type: 'filled', fill: { kind: 'radial', start: 0.25, range: 0 } });
  ring.active = false;

  Object.assign(role, toolMarks(node, 176));
}
