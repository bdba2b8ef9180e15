/*
 * Lays out one order card for the phone's list, with parts for both an offer and an accepted
 * order; the view shows those that fit.
 */
import { area, bubble, group, icon, okButton, roundButton, row, say, text } from '@/kit/words';

/**
 * The order list on the phone page has cells of the same size, so both must change together.
 */
const size = { width: 280, height: 74 } as const;
/**
 * All three signs lie in the same place, so no more than one may be active.
 */
const sign = <const N extends string>(name: N, which: string) => group(name, icon(which, 32), { x: -120, y: 20 });

/**
 * nodeLayout2 needs the strip in which the two buttons lie, so it must not be shown together with
 * them.
 */
export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  sign('nodeType1', 'steaming-bowl'),
  sign('nodeType2', 'bento-box'),
  sign('nodeType3', 'takeout-box'),
  row([text('labelStart', 'label'), say('至', 'note'), text('labelEnd', 'label')], { gap: 4, width: 236, justify: 'start', x: 18, y: 23 }),
  text('labelReward', 'number', { width: 66, overflow: 'shrink', x: -98, y: -14 }),
  group('nodeLayout1', row([text('labelDuration1', 'number'), say('分钟', 'note')], { gap: 3, width: 70, justify: 'start' }), { x: -22, y: -14 }),
  group(
    'nodeLayout2',
    row([say('还剩', 'note'), text('labelLeft', 'number'), say('分钟，限', 'note'), text('labelDuration2', 'note')], {
      gap: 3,
      width: 170,
      justify: 'start',
    }),
    { x: 28, y: -14 },
  ),
  okButton('buttonReceive', '接单', { width: 66, height: 44, size: 17, x: 48, y: -13 }),
  roundButton('buttonDelete', 'cross-mark', '', { size: 48, x: 112, y: -13 }),
]);
