import { color } from '@/kit/style';
import { area, bubble, group, icon, image, say, text, touchable } from '@/kit/words';

type Place = 1 | 2 | 3;
const size = { width: 262, height: 358 } as const;

/** The card of a heroine. */
const card = <const K extends Place>(k: K) =>
  touchable(
    `buttonCard${k}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      image(`spriteCard${k}`, { width: 240, height: 140 }, { x: 0, y: 98 }),
      group(
        `nodeShow${k}`,
        area(size, [
          image(`spriteHead${k}`, 40, { x: -100, y: 4 }),
          text(`labelName${k}`, 'name', { width: 96, textAlign: 'left', x: -26, y: 4 }),
          image(`spriteTag${k}`, 24, { x: 36, y: 4 }),
          text(`labelTag${k}`, 'note', { width: 76, textAlign: 'left', x: 90, y: 4 }),
          say('个人独白:', 'note', { x: -80, y: -28 }),
          text(`labelIntroduce${k}`, 'label', { width: 230, height: 74, textAlign: 'left', x: 0, y: -74 }),
          bubble('inset', [], { width: 234, height: 46, x: 0, y: -142 }),
          say('是否心仪她?', 'title', { x: -26, y: -141 }),
          icon('white-heart', 26, { x: 68, y: -141 }),
          group(`nodeHeart${k}`, icon('red-heart', 40), { x: 68, y: -141, hidden: true }),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        `nodeBreakUp${k}`,
        area({ width: 240, height: 60 }, [icon('broken-heart', 44, { x: -50, y: 0 }), say('已经分手', 'name', { color: color.ink2, x: 24, y: 0 })]),
        {
          x: 0,
          y: 98,
          hidden: true,
        },
      ),
      group(`nodeLock${k}`, area(size, [icon('locked', 56, { x: 0, y: -40 }), say('还没认识', 'title', { color: color.ink2, x: 0, y: -94 })]), {
        x: 0,
        y: 0,
        hidden: true,
      }),
    ]),
    { x: (k - 2) * 282, y: 0 },
  );

export default area({ width: 860, height: 370 }, [card(1), card(2), card(3)]);
