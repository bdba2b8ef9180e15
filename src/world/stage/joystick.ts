import type { Node } from '@/engine/node';
import { type Piece, piece } from '@/kit/piece';
import { area, deco, group } from '@/kit/words';
import { ComRocker } from '@/world/control/ComRocker';

/** The stick of a game on a stage: it comes to the thumb that touches the left half of the screen. */
export const joystick = <const N extends string>(
  field: N,
  msgMove: string,
  msgEnd: string,
  Rocker: typeof ComRocker = ComRocker,
): Piece<{ [K in N]: Node }> =>
  piece(() => {
    const node = group(field, area({ width: 460, height: 400 }, []), { x: -282, y: -88, anchor: 'LLB' }).build();
    const [bg, bar] = [deco('joystick', { x: -126, y: -96 }).build(), deco('joystickKnob', { x: -126, y: -96 }).build()];
    node.addChild(bg);
    node.addChild(bar);
    Object.assign(node.addComponent(Rocker), { bg, bar, checkArena: node, msgMove, msgEnd });
    return node;
  }) as Piece<{ [K in N]: Node }>;
