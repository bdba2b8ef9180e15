/*
 * Builds the ring as one node and hands its parts to the fight's controller. `signs` runs once for
 * each side and stores every effect in a controller field that begins with `my` or `enemy`, so the
 * controller has to exist first. Effects that belong to no side are added afterwards, and the root
 * is returned as `nodeRoot`.
 */
import { Node } from '@/engine/node';
import { name, picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { Spine } from '@/zvframework/Spine';
import { HappyFighterController } from './HappyFighterController';

/** `SIDE`: map units from the middle to each robot. `FEET`: height at which the robots stand. */
const [SIDE, FEET] = [250, -118];
/**
 * Moves the whole ring, so that the feet stand at −118 − 86 = −204 for the parent.
 */
const DOWN = -86;
const art = (which: string): Node => picture(`game/robotfight/${which}`);

function signs(root: Node, controller: HappyFighterController, side: 'my' | 'enemy'): void {
  const x = side === 'my' ? -SIDE : SIDE;
  // Places a node relative to the robot's feet: the player's quilt, at 58 and 66, lands at −192
  // and −52.
  const put = <T extends Node>(node: T, dx: number, y: number, z = 10): T => {
    root.addChild(node, z).setPosition(x + dx, FEET + y);
    return node;
  };
  // The pictures are drawn for the left side.
  const mirrored = (node: Node): Node => {
    // Flips the present scale instead of setting −1, which keeps the picture's size.
    if (side === 'enemy') node.scaleX = -node.scaleX;
    return node;
  };
  const damage = words('', 'bigNumber', { size: 34, color: 0xffd76a, outline: { color: 0x3b2a5f, width: 4 } });
  controller[`${side}BuffEffBack`] = put(art('buffBack'), 0, 0);
  controller[`${side}DebuffEffBack`] = put(art('debuffBack'), 0, 0);
  controller[`${side}BuffEffFront`] = put(art('buffFront'), 0, 0);
  controller[`${side}DebuffEffFront`] = put(art('debuffFront'), 0, 0);
  controller[`${side}AttackSk`] = put(new Spine('robotSpark'), 0, 90);
  controller[`${side}Bati`] = put(art('armour'), 0, 80);
  controller[`${side}Smoke`] = put(art('dust'), 0, 70);
  // The bed lies at −5 and the quilt at 5, which leaves room between them, below the other effects
  // at 10.
  controller[`${side}Bed`] = put(mirrored(art('bed')), 0, 50, -5);
  controller[`${side}Quilt`] = put(mirrored(art('quilt')), side === 'my' ? 58 : -58, 66, 5);
  controller[`${side}YinFu`] = put(new Spine('robotNotes'), 0, 0);
  controller[`${side}Money`] = put(art('money'), 0, 0);
  controller[`${side}Delivery`] = put(art('parcel'), 0, 420);
  controller[`${side}Dodge`] = put(art('dodge'), side === 'my' ? -60 : 60, 200);
  // The controller gets the label, while the node around it is what stands in the ring.
  controller[`${side}Damage`] = damage.label;
  put(damage.node, 0, 180);
  controller[`${side}SkillName`] = put(picture('game/robotfight/name-fish'), side === 'my' ? 90 : -90, 300);
}

/** The ring with all effects that the robots borrow. */
export const ringStage: Piece<{ nodeRoot: Node }> = piece(() => {
  const root = new Node().setContentSize(1024, 576).setPosition(0, DOWN);
  const controller = root.addComponent(HappyFighterController);
  signs(root, controller, 'my');
  signs(root, controller, 'enemy');
  controller.knowledge = root.addChild(new Spine('knowledge'), 10);
  // Larger than the ring and at 25, so it covers the effects at 10.
  controller.nodeBlack = root.addChild(picture('2d/ui/_common/singleColor', { width: 2400, height: 1200 }, 'sliced'), 25);
  controller.nodeBlack.color = 0x120c22;
  return name(root, 'nodeRoot', root);
});
