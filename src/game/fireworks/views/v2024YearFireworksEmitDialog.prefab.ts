/*
 * Lays out the rack dialog: six tubes with a place for their slots above, then the list of
 * fireworks or a hint in its place, then the two buttons. The slots themselves are added at run
 * time.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, color, group, mainButton, picture, plainButton, row, say, spot, text } from '@/kit/words';

/** Design units from one tube to the next. */
const STEP = 93;
/**
 * The type parameter keeps the field's literal name, so the dialog class gets a typed field for
 * each tube. Subtracting 2.5 centres the six tubes: they run from -232.5 to 232.5, red and blue in
 * turn.
 */
const tube = <const N extends string>(field: N, i: number) =>
  group(field, picture(`game/fireworks/tube${i % 2 ? 'Blue' : 'Red'}`), { x: (i - 2.5) * STEP, y: -14 });

/** A rack of six tubes. The leftmost launches first. */
export default windowDialog({ title: '烟花架', red: true, width: 720, gap: 12 }, [
  area({ width: 660, height: 206 }, [
    tube('nodeTube1', 0),
    tube('nodeTube2', 1),
    tube('nodeTube3', 2),
    tube('nodeTube4', 3),
    tube('nodeTube5', 4),
    tube('nodeTube6', 5),
    picture('game/fireworks/rack', { x: 0, y: -70 }),
    spot('nodeSlots', { x: 0, y: 64 }),
    text('labelHum', 'note', { x: 0, y: 92, color: color.sunDark, hidden: true, first: '嗡……' }),
  ]),
  area({ width: 676, height: 124 }, [
    group('nodeHaveItem', list('nodeList', { width: 672, height: 122, cell: [104, 116], rows: 1, gap: 6 }), { x: 0, y: 0 }),
    group('nodeNoItem', say('口袋里没有能上架的烟花。老轰那儿有，敲敲摊子底下。', 'label'), { x: 0, y: 0, hidden: true }),
  ]),
  row([plainButton('buttonClear', '都拿出来', { width: 140, height: 56 }), mainButton('buttonLaunch', '点 火', { width: 220, height: 56 })], {
    gap: 16,
  }),
]);
