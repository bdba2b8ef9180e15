/*
 * Lays out what the driving school adds to the driver's panel and exports it as one piece. The
 * names given to the pieces are the properties through which `SchoolDrive` fills in texts and
 * switches nodes on and off, so a renamed piece has to be renamed there too. The rule rows are
 * built once, and a manoeuvre with fewer rules hides the rest.
 */
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { type Piece, piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, backButton, bubble, group, image, pill, text } from '@/kit/words';
import { driverPanel } from '@/world/driving/driverPanel';

/** Most rules that a manoeuvre can show. */
export const RULES = 5;
/**
 * Height of a rule row. `showRules` also sizes the frame by it: three rules give 44 + 3 * 34 =
 * 146.
 */
export const ROW = 34;
/**
 * The names are made in a loop, so their types are spelled out here. They admit any number: the
 * compiler won't notice a row beyond `RULES`.
 */
type Rows = { [K in `nodeRule${number}` | `nodeNow${number}` | `nodeGou${number}` | `nodeCha${number}`]: Node } & {
  [K in `labelRule${number}`]: Label;
} & {
  [K in `spriteRule${number}`]: Sprite;
};

/**
 * Five rows with centres at 34, 0, -34, -68 and -102. Tick and cross share one place, so at most
 * one of them may be active.
 */
const rules = Array.from({ length: RULES }, (_, i) => {
  const n = i + 1;
  return group(
    `nodeRule${n}`,
    area({ width: 244, height: ROW }, [
      group(`nodeNow${n}`, bubble('cardOn', [], { width: 244, height: ROW - 2 }), { x: 0, y: 0 }),
      group(`nodeGou${n}`, image(`spriteRule${n}`, 24, { path: 'icon/check-mark-button' }), { x: -102, y: 0 }),
      group(`nodeCha${n}`, image(`spriteCross${n}`, 24, { path: 'icon/cross-mark' }), { x: -102, y: 0 }),
      text(`labelRule${n}`, 'label', { width: 190, x: 16, y: 0 }),
    ]),
    { x: 0, y: 34 - ROW * i },
  );
});

/**
 * Starts empty; `showRules` writes the name of the manoeuvre into it.
 */
const title: Piece<{ labelRuleTitle: Label }> = piece(() => titlePlate('', { field: 'labelRuleTitle', width: 180 }));

/**
 * The driving school's additions to the driver's panel: rules and time of day for practice, points and time left for the test, and the person beside
 * the driver.
 */
export const schoolPanel = area({ width: 1024, height: 576 }, [
  driverPanel,
  group(
    'nodePractice',
    area({ width: 272, height: 200 }, [
      group('nodeRulePanel', bubble('panel', [], { width: 272, height: 132 }), { x: 0, y: 12 }),
      area({ width: 0, height: 0, x: 0, y: 0 }, rules) as Piece<Rows>,
      group('nodeTitlePlate', title, { x: -24, y: 80 }),
    ]),
    { x: -356, y: 124, anchor: 'LLT' },
  ),
  group(
    'nodeTest',
    area({ width: 270, height: 40 }, [
      pill('labelScore', 'hundred-points', { width: 112, x: -75, y: 0, first: '100' }),
      pill('labelLeftTime', 'stopwatch', { width: 130, x: 62, y: 0 }),
    ]),
    { x: -356, y: 252, anchor: 'LLT' },
  ),
  pill('labelDate', 'two-oclock', { width: 112, x: 0, y: 262, anchor: 'LT' }),
  group(
    'nodeBeside',
    area({ width: 340, height: 84 }, [
      image('spriteBeside', 76, { x: 132, y: 0 }),
      group(
        'nodeWords',
        bubble('speech', [text('labelTips', 'title', { width: 216, color: color.ink })], {
          speaker: 'right',
          padding: { left: 14, right: 14, top: 8, bottom: 10 },
        }),
        {
          x: -34,
          y: 0,
        },
      ),
    ]),
    { x: 334, y: 236, anchor: 'LRT' },
  ),
  backButton('buttonBack', { x: -468, y: 252, anchor: 'LLT' }),
]);
