/*
 * Builds the pieces that the ticket screens share: the silver, the cells below it, the prize line
 * and the screen around the paper. The silver and the cells each build a node, attach a component
 * and publish that component under the field name given by the caller, which the generic N carries
 * into the result type. ticketScreen then places a finished paper among the counter, the coin and
 * the buttons, with the coin and the button column hidden at first. Positions count from the
 * middle with y upwards, so onPaper(400) turns (0, 0) into (-200, 199).
 */
import { Component } from '@/engine/component';
import { Foil } from '@/engine/foil';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Node as PlainNode } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { name, type Place, settle } from '@/kit/build';
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { changingSign } from '@/kit/screens';
import { color, hex } from '@/kit/style';
import { area, at, bubble, closeButton, column, group, image, mainButton, okButton, picture, plainButton, row, say, text } from '@/kit/words';
import type { ScratchArea } from './scratch/ScratchArea';

export const ink = hex('#9c2417');

/** Turns places from the upper left corner of a ticket into places from its middle. */
export const onPaper =
  (width: number, height = 398) =>
  (x: number, y: number) => ({ x: x - width / 2, y: height / 2 - y });

/** The silver of a ticket, with the area that counts what has been scratched off. */
export const silver = <const N extends string, A extends ScratchArea>(
  field: N,
  Area: new () => A,
  look: Place & { width: number; height: number; path: string },
): Piece<{ [K in N]: A }> =>
  piece(() => {
    // The outer node takes the place and later the counting area; the foil gets a child node of
    // its own, so that the area can be handed the cover separately.
    const node = settle(new PlainNode(), look);
    const cover = new PlainNode();
    const foil = cover.addComponent(Foil);
    // The size comes from look, on the next line, so the mode is set before the picture is loaded.
    foil.sizeMode = 'custom';
    cover.setContentSize(look.width, look.height);
    foil.loadSpriteFrame(look.path);
    node.addChild(cover);
    const counted = node.addComponent(Area);
    // The area is created without arguments and gets its cover and foil here. Object.assign
    // doesn't check these names against ScratchArea, so renaming a field there means changing it
    // here too.
    Object.assign(counted, { maskBg: cover, mask: foil });
    return name(node, field, counted, look);
  });

/** A cell below the silver: a picture, its amount, and whether it wins. */
export class TicketCell extends Component {
  /**
   * The fields are empty until cell assigns the parts, just after the component is added. Each
   * name must match the string used for that part in cell.
   */
  spriteIcon!: Sprite;
  spriteMoney!: Node;
  labelMoney!: Label;
  spriteWin!: Node;
  spriteGoldMoney!: Node;
  labelGoldMoney!: Label;
  spriteThank!: Node;
  labelBall!: Label;
}
/**
 * goldenStar repeats these two numbers for its own area, so change both together.
 */
export const CELL = { width: 84, height: 110 } as const;
export const cell = <const N extends string>(field: N, place: Place): Piece<{ [K in N]: TicketCell }> =>
  piece(() => {
    // The icon and the ball label share one spot, and so do the amount, the golden amount and the
    // thanks. Nothing is hidden here, so the code that fills a cell decides which of them is seen.
    const { node, ...parts } = partsOf(
      area(CELL, [
        bubble('card', [], { ...CELL, ...here }),
        group('spriteWin', picture('game/scratch/won'), here),
        image('spriteIcon', 66, { x: 0, y: 14 }),
        text('labelBall', 'bigNumber', { x: 0, y: 14 }),
        group('spriteMoney', area({ width: 70, height: 24 }, [text('labelMoney', 'number', here)]), { x: 0, y: -39 }),
        group(
          'spriteGoldMoney',
          bubble('plateRed', [text('labelGoldMoney', 'number', { color: color.sun })], { width: 74, height: 30, padding: { bottom: 5 } }),
          { x: 0, y: -39 },
        ),
        group('spriteThank', say('谢谢', 'title', { color: color.ink2 }), { x: 0, y: -39 }),
      ]),
    );
    const one = node.addComponent(TicketCell);
    Object.assign(one, parts);
    // The place is applied to the node, but the caller's field receives the TicketCell and not the
    // node.
    return name(settle(node, place), field, one, place);
  });

/** The star on a golden cell. */
export const goldenStar = group(
  'nodeStar',
  area(
    { width: 84, height: 110 },
    [0, 1, 2].map((i) => picture('game/scratch/star', { width: 22, height: 22, x: (i - 1) * 34, y: 48 - (i % 2) * 6 })),
  ),
  { ...here, hidden: true },
);

/** The common screen of all tickets: the counter, the ticket, and the buttons at the end. */
export const ticketScreen = <P, B>(title: string, paper: Piece<P>, more: Piece<B>) =>
  area({ width: 1024, height: 576 }, [
    picture('game/scratch/counter', here),
    bubble('speech', [text('labelSays', 'label')], { speaker: 'left', padding: { left: 14, right: 14, top: 8, bottom: 10 }, ...at(676, 44) }),
    group('nodePaper', paper, at(512, 317)),
    group('nodeCrumbs', area({ width: 10, height: 10 }, []), here),
    group('nodeCoin', picture('game/scratch/coin'), { ...here, hidden: true }),
    group(
      'nodeButtonLayout',
      column(
        [
          mainButton('buttonBuy', '再来一张', { width: 148, height: 56, size: 20, label: 'labelBuy' }),
          more,
          plainButton('buttonQuit', '回去', { width: 120 }),
        ],
        {
          gap: 10,
        },
      ),
      { ...at(936, 430), hidden: true },
    ),
    changingSign(title, { width: 168, ...at(100, 36), anchor: 'LLT' }),
    closeButton('buttonClose', { ...at(986, 34), anchor: 'LRT' }),
  ]);
/** The button for another ticket after a video. */
export const anotherByFilm = okButton('buttonAd', '再来一张', { width: 148, height: 50, icon: 'clapper-board', size: 17 });

/**
 * The given place is spread last, so its entries win over the defaults. TicketScreen expects
 * labelRaward from the paper, and this piece supplies it.
 */
export const sumOf = (place: Place) =>
  bubble(
    'inset',
    [
      row(
        [
          say('奖金', 'name', { color: ink }),
          text('labelRaward', 'bigNumber', { size: 40, lineHeight: 44, color: ink }),
          say('元', 'name', { color: ink }),
        ],
        { gap: 18 },
      ),
    ],
    {
      height: 62,
      justify: 'center',
      padding: 0,
      ...place,
    },
  );
/** The parts of every ticket's screen. */
export type TicketScreen = ReturnType<typeof ticketScreen<{ labelRaward: Label }, object>>;
