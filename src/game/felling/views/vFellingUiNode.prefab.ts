/*
 * Lays out the felling controls on a 1024 by 576 area: a list of tool cells on the left and a
 * column of round buttons on the right. Each video button shares a group with its film badge, so
 * that switching off the group hides both.
 */
import { list } from '@/kit/list';
import { area, group, icon, roundButton } from '@/kit/words';

const disc = { width: 60, height: 60 } as const;
const film = icon('video', 22, { x: 10, y: 26 });

/** The axes at the left edge, and buttons for helpful videos at the right edge. */
export default area({ width: 1024, height: 576 }, [
  list('nodeToolList', { width: 178, height: 190, cell: [172, 58], gap: 4, x: -410, y: 116, anchor: 'LLT' }),
  group('nodeAddSpeed', area(disc, [roundButton('buttonAddSpeed', 'high-voltage', '快腿', { size: 60, x: 0, y: 0 }), film]), {
    x: 474,
    y: 168,
    anchor: 'LRT',
  }),
  group('nodePowerfulAxe', area(disc, [roundButton('buttonPowerfulAxe', 'flexed-biceps', '大力', { size: 60, x: 0, y: 0 }), film]), {
    x: 474,
    y: 94,
    anchor: 'LRT',
  }),
  roundButton('buttonSuperMarket', 'shopping-bags', '超市', { size: 60, x: 474, y: 20, anchor: 'LRT' }),
]);
