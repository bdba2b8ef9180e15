import { color } from '@/kit/style';
import { area, deco, group, icon, say, spot, touchable } from '@/kit/words';
import { wishCard } from '@/world/stage/stall';

/** Room for one thing on the card. */
const wish = <const N extends 1 | 2>(n: N) => spot(`nodeFood${n}`, { width: 46, height: 44 });

/** Stands at the feet. */
export default area({ width: 0, height: 0 }, [
  spot('nodeSpine', { x: 0, y: 0 }),
  spot('nodeLayout', { x: 0, y: 66 }),
  // Him, and the sign beside him
  touchable('buttonClick', area({ width: 112, height: 130 }, []), { x: -16, y: 62 }),
  wishCard('nodeFood', 'progressBar', [wish(1), wish(2)], { x: 0, y: 116, hidden: true }),
  group('nodeAnger', icon('anger-symbol', 30), { x: 34, y: 108, hidden: true }),
  // As over everybody in town who has something to say
  group('nodeMark', area({ width: 34, height: 42 }, [deco('callTalk', { x: 0, y: 0 }), say('…', 'name', { color: color.white, x: 0, y: 5 })]), {
    x: -48,
    y: 100,
    hidden: true,
  }),
]);
