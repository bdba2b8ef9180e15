import { PHONE_PAGE } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, blueButton, bubble, group, icon, picture, row, say, spot, text } from '@/kit/words';

/** Distance of the slider's ends from the middle. */
const SLIDER = 100;

/** The day's fortune, like a leaf of an almanac, with a slider that unlocks the phone. */
export const lockPage = group(
  'nodePageHome',
  area(PHONE_PAGE, [
    bubble(
      'panel',
      [
        text('labelPageHomeDate', 'note'),
        row(
          [
            text('labelPageHome1', 'name', { color: color.leafDark, lineHeight: 30 }),
            text('labelPageHome2', 'name', { color: color.tomatoDark, lineHeight: 30 }),
          ],
          { gap: 56, items: 'start' },
        ),
        text('labelPageHome3', 'label', { width: 220, textAlign: 'center' }),
        row([text('labelPageHome4', 'note'), text('labelPageHome5', 'number', { color: color.leafDark })], { gap: 6 }),
        group('nodePageHomeHolds', say('看见了才算，算到今天晚上', 'note', { width: 224, textAlign: 'center', evenly: true })),
        // The best paid job is named as well, because the lucky job of the day seldom is the best paid.
        group(
          'nodePageHomeEarn',
          row([text('labelPageHomeEarn', 'note', { width: 170 }), blueButton('buttonPageHomeEarn', '前往', { width: 76, height: 48 })], { gap: 6 }),
        ),
      ],
      { width: 272, gap: 6, padding: { left: 10, right: 10, top: 16, bottom: 18 }, x: 0, y: 40 },
    ),
    area({ width: 280, height: 64, x: 0, y: -176 }, [
      bubble('pill', [], { width: 264, height: 56, x: 0, y: 0 }),
      say('滑动解锁', 'note', { x: 0, y: 0 }),
      group('nodePageHomeEnd', icon('unlocked', 30), { x: SLIDER, y: 0, hidden: true }),
      group('nodePageHomeBegin', picture('game/phone/slide'), { x: -SLIDER, y: 0 }),
      group('nodePageHomeHandle', picture('game/phone/slide'), { x: -SLIDER, y: 0, hidden: true }),
      spot('nodePageHomeTouch', { width: 280, height: 64, x: 0, y: 0 }),
    ]),
  ]),
  { x: 0, y: 0, hidden: true },
);
