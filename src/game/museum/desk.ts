import { here } from '@/kit/here';
import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

/** The keeper at the museum's desk. */
export const KEEPER = 'NPCMuseum';

/** A cell of the museum's lists: an icon with an amount. */
export const deskCell = (width: number, height: number, icon: number) =>
  area({ width, height }, [
    touchable(
      'buttonItem',
      area({ width: width - 6, height: height - 6 }, [
        bubble('card', [], { width: width - 6, height: height - 6, ...here }),
        chosen({ width: width - 6, height: height - 6 }),
        image('spriteIcon', icon, here),
        text('labelCount', 'number', { x: width / 2 - 24, y: 18 - height / 2 }),
      ]),
      here,
    ),
  ]);
