/*
 * Builds the card of one stage from named parts, so that the dialog can fill in icon and name and
 * switch the groups on and off. The group for a stage still to come has a face of the card's full
 * size with its own text.
 */
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { color } from '@/kit/style';
import { area, bubble, group, image, say, text } from '@/kit/words';

const size = { width: 182, height: 150 } as const;
/**
 * The four state labels share this place, so no more than one of them should be active at a time.
 */
const state = { x: 42, y: 42 } as const;

/** The card of a stage, in the row below the street. */
export const roadCard = () =>
  partsOf(
    area(size, [
      bubble('card', [], { ...size, ...here }),
      group('active', bubble('cardOn', [], size), here),
      image('icon', 52, { x: -56, y: 40 }),
      text('name', 'name', { size: 21, width: 164, x: 0, y: -4, textAlign: 'left', overflow: 'shrink' }),
      group('finished', say('完成', 'name', { color: color.tomato, size: 22 }), state),
      group('curTask', say('进行中', 'label', { color: color.plate }), state),
      group('notFinish', say('未开始', 'label', { color: color.ink2 }), state),
      group('washedOut', say('水擦掉了', 'label', { color: color.ink2 }), state),
      group(
        'waiting',
        area(size, [
          bubble('cardOff', [], { ...size, ...here }),
          text('beyond', 'label', { color: color.ink2, width: 130, textAlign: 'center', ...here }),
        ]),
        here,
      ),
    ]),
  );
export type RoadCard = ReturnType<typeof roadCard>;
