import { color } from '@/kit/style';
import { area, flat, group } from '@/kit/words';
import { slotCell } from '../slotCell';

const mark = <const S extends string, const H extends string, const N extends string>(slot: S, have: H, none: N, x: number) =>
  group(
    slot,
    area({ width: 14, height: 14 }, [
      group(none, flat(color.edge, { width: 12, height: 7 }), { x: 0, y: 0 }),
      group(have, flat(color.leaf, { width: 12, height: 7 }), { x: 0, y: 0 }),
    ]),
    { x, y: -29 },
  );

export default slotCell([
  mark('nodeSlot1', 'nodeHave1', 'nodeNull1', -17),
  mark('nodeSlot2', 'nodeHave2', 'nodeNull2', 0),
  mark('nodeSlot3', 'nodeHave3', 'nodeNull3', 17),
]);
