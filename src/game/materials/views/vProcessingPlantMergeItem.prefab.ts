/*
 * Lays out one card of a recipe list as a tree of named nodes, with its states stacked on top of
 * each other. The layers for a chosen card, a recipe to come, the lock and the buttons start
 * hidden, and the view that uses this layout switches them by name. Positions count from the
 * middle of the card with y growing upwards, so the title is at 44 and the buttons are at -52.
 */
import { area, bubble, group, icon, image, okButton, row, text, touchable } from '@/kit/words';

const [WIDTH, HEIGHT] = [196, 164];
/**
 * Holds size and place together, because the layers that cover the whole card take the same object
 * as an area's dimensions and as a bubble's options.
 */
const size = { width: WIDTH, height: HEIGHT, x: 0, y: 0 } as const;

/** A material of the recipe, or a question mark while it is unknown. */
const piece = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeMaterial${n}`,
    area({ width: 42, height: 44 }, [
      group(`none${n}`, icon('red-question-mark', 28), { x: 0, y: 0 }),
      image(`icon${n}`, 34, { x: 0, y: 4 }),
      text(`label${n}`, 'note', { x: 0, y: -18 }),
    ]),
  );

/** A recipe. When it is chosen, it also has the buttons to use or to learn it. */
export default touchable(
  'nodeBg',
  area({ width: WIDTH, height: HEIGHT }, [
    bubble('card', [], size),
    group('nodeSelect', area(size, [bubble('cardOn', [], size), group('sprite', icon('pushpin', 30), { x: 0, y: 76 })]), {
      x: 0,
      y: 0,
      hidden: true,
    }),
    group('nodeNull', icon('hourglass-not-done', 52), { x: 0, y: 20, hidden: true }),
    image('spriteIcon', 50, { x: -62, y: 44 }),
    text('labelName', 'title', { width: 118, textAlign: 'center', overflow: 'shrink', x: 32, y: 44 }),
    group('nodeLock', icon('locked', 26), { x: -38, y: 26, hidden: true }),
    group(
      'nodeDetail',
      area(size, [
        okButton('buttonPut', '放进去', { width: 140, height: 44, x: 0, y: -52 }),
        group(
          'nodeLocked',
          area({ width: 180, height: 46 }, [
            row([icon('page-facing-up', 26), text('labelNeedFragmentNum', 'number')], { gap: 3, x: -56, y: 0 }),
            okButton('buttonUnlock', '解锁', { width: 96, height: 44, x: 36, y: 0 }),
            okButton('buttonAdUnlock', '解锁', { width: 96, height: 44, icon: 'video', x: 36, y: 0 }),
          ]),
          { x: 0, y: -52 },
        ),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
    group('nodeMaterials', row([piece(1), piece(2), piece(3), piece(4)], { gap: 2 }), { x: 0, y: -4 }),
  ]),
);
