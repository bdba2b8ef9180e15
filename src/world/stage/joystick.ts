import type { Node } from '@/engine/node';
import { type Piece, piece } from '@/kit/piece';
import { area, deco, group } from '@/kit/words';
import { ComRocker, type Steers } from '@/world/control/ComRocker';
import type { MessageWith } from '@/zvframework/MsgHandler';

/** The lower edge of the screen. */
const BOTTOM = -288;
/** Where the joystick rests. */
const REST = { x: -126, y: -184 } as const;

/**
 * The joystick of a game on a stage. It moves to the thumb that touches the left half of the screen. `height`: how far up it takes touches, if there
 * is something else above. `right`: for the other thumb.
 * @piece stage
 */
export const joystick = <const N extends string>(
  field: N,
  msgMove: Steers,
  msgEnd: MessageWith<undefined>,
  { Rocker = ComRocker, height = 400, right = false } = {},
): Piece<{ [K in N]: Node }> =>
  piece(() => {
    const y = BOTTOM + height / 2;
    const side = right ? -1 : 1;
    const node = group(field, area({ width: 460, height }, []), { x: -282 * side, y, anchor: right ? 'LRB' : 'LLB' }).build();
    const place = { x: REST.x * side, y: REST.y - y };
    const [bg, bar] = [deco('joystick', place).build(), deco('joystickKnob', place).build()];
    node.addChild(bg);
    node.addChild(bar);
    Object.assign(node.addComponent(Rocker), { bg, bar, checkArena: node, msgMove, msgEnd });
    return node;
  }) as Piece<{ [K in N]: Node }>;
