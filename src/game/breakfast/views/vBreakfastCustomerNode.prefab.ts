import { area, callSign, column, group, icon, spot, touchable } from '@/kit/words';
import { wishCard } from '@/world/stage/stall';

/** A place for one ordered food on the card. */
const wish = <const N extends 1 | 2>(n: N) => group(`nodeFood${n}`, column([], { gap: -5 }));

/** The node's position is at the customer's feet. */
export default area({ width: 0, height: 0 }, [
  spot('nodeSpine', { x: 0, y: 0 }),
  spot('nodeLayout', { x: 0, y: 66 }),
  // The customer and the speech sign beside them.
  touchable('buttonClick', area({ width: 112, height: 130 }, []), { x: -16, y: 62 }),
  wishCard('nodeFood', 'progressBar', [wish(1), wish(2)], { x: 0, y: 116, hidden: true }),
  group('nodeAnger', icon('anger-symbol', 30), { x: 34, y: 108, hidden: true }),
  group('nodeMark', callSign('talk'), { x: -48, y: 100, hidden: true }),
]);
