/*
 * Lays out the screen for furnishing a home: the scene under its camera, and over it a layer with
 * the furniture list, the buttons for a chosen piece, the title and the way out. No handlers are
 * attached here; code that uses `editorStage` reaches the built nodes by the names given to the
 * pieces. The empty-bag tip, the operation buttons and the floor button start hidden, so that code
 * has to show them when they apply.
 */
import { list } from '@/kit/list';
import { keeper } from '@/kit/people';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, blueButton, bubble, closeButton, group, panel, picture, roundButton, row, say, spot, text, touchable } from '@/kit/words';
import { sceneCamera } from './homeStage';

export const screen = { width: 1024, height: 576 } as const;
/**
 * Three cells of 90 with two gaps and two paddings of 5 make the list 290 wide. It fits into the
 * 292 that a padding of 4 on both sides leaves of this width.
 */
const WIDTH = 300;

/** A panel with the player behind it, who looks over its upper edge and comments. */
const withKeeper = <const P extends Pieces>(height: number, children: P): Piece<All<P> & { keeper: SpeakingPortrait }> =>
  piece(() => {
    const node = area({ width: WIDTH, height }, []).build();
    const somebody = keeper({ who: 'role', says: '', face: 'smile' }, 128);
    // The order of adding matters: this part of the figure goes behind the panel, the `before`
    // parts go over it.
    node.addChild(somebody.behind);
    node.addChild(panel(children, { width: WIDTH, height, padding: { left: 4, right: 4, top: 10, bottom: 12 }, gap: 4 }).build());
    for (const part of somebody.before) node.addChild(part);
    // Positions count from the middle, so half the height is the upper edge: 394 gives 197.
    somebody.stand(-82, height / 2);
    return node;
  });

export const arrow = <const N extends string>(field: N, which: 'arrowLeft' | 'arrowRight') =>
  touchable(field, bubble('tab', [picture(`2d/ui/kit/${which}`)], { width: 62, height: 46, justify: 'center' }));
/** The list of furniture in the bag. */
const furniturePanel = withKeeper(394, [
  say('拖出来，摆进去', 'title'),
  area({ width: 292, height: 290 }, [
    list('nodeList', { width: 290, height: 290, cell: [90, 90], columns: 3, gap: 5, padding: 5, x: 0, y: 0 }),
    group('nodeNoneTip', say('包里没有家具了。\n去住得下看看？', 'body', { width: 250, textAlign: 'center', color: color.ink2 }), {
      x: 0,
      y: 0,
      hidden: true,
    }),
  ]),
  row([arrow('buttonPrew', 'arrowLeft'), text('labelPage', 'number', { width: 70, textAlign: 'center' }), arrow('buttonNext', 'arrowRight')], {
    gap: 16,
    height: 46,
  }),
]);

/** The buttons over the chosen piece. */
export const operations = row(
  [
    roundButton('nodeTranslate', 'counterclockwise-arrows-button', '转一转', { size: 76 }),
    roundButton('nodeDelete', 'backpack', '收回', { size: 76 }),
  ],
  { gap: 12 },
);

export const editorStage = area(screen, [
  group('nodeGame', sceneCamera),
  group(
    'nodeUI',
    area(screen, [
      spot('nodeSigns', { x: 0, y: 0 }),
      group('nodeOperation', operations, { x: 0, y: 0, hidden: true }),
      group('nodeFurnitureBg', furniturePanel, { x: 346, y: -66, anchor: 'LR' }),
      group(
        'nodeTitlePlate',
        piece(() => titlePlate('装修新家')),
        { x: -400, y: 250, anchor: 'LLT' },
      ),
      blueButton('buttonChangeFloor', '换一层', { width: 120, x: -246, y: 250, anchor: 'LLT', hidden: true }),
      closeButton('buttonClose', { x: 480, y: 254, anchor: 'LRT' }),
    ]),
  ),
]);
