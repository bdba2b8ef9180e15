import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, column, deco, flat, group, icon, image, mainButton, picture, plainButton, row, say, spot, text, touchable } from '@/kit/words';
import { overseer } from '@/world/stage/overseer';
import { crewSite } from './crewSite';

/** Card of a worker at the edge of the screen. Tools can be dropped on it, too. */
const man = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeState${n}`,
    bubble(
      'pill',
      [
        image(`spriteIcon${n}`, 44),
        column(
          [
            row([text(`labelWorkerName${n}`, 'title'), text(`labelMood${n}`, 'note')], { width: 94, spread: true }),
            bar(`progressBarWorker${n}`, { width: 94, height: 13 }),
          ],
          {
            gap: 3,
          },
        ),
        image(`spriteStateIcon${n}`, 36),
      ],
      { row: true, width: 204, height: 58, gap: 8, padding: { left: 9, right: 7, top: 3, bottom: 6 } },
    ),
  );

/** A tool that the player can drag onto a worker, with its name and effect. `tag` says what it costs, or how many are left. */
export const slot = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeIItem${n}`,
    area({ width: 82, height: 82 }, [
      bubble('card', [], { width: 82, height: 82 }),
      image(`spriteItem${n}`, 36, { x: 0, y: 18 }),
      text(`labelItemName${n}`, 'note', { x: 0, y: -10, width: 78, textAlign: 'center', overflow: 'shrink' }),
      text(`labelDoes${n}`, 'note', { x: 0, y: -27, width: 78, textAlign: 'center', color: color.leafDark }),
      group(
        `nodeTag${n}`,
        bubble('toast', [text(`labelItem${n}`, 'number', { color: 0xffffff, size: 14 })], { padding: { left: 8, right: 8, top: 1, bottom: 2 } }),
        {
          x: 24,
          y: 38,
        },
      ),
      group(`nodeUsed${n}`, bubble('cardDone', [say('用过了', 'title')], { width: 82, height: 82, justify: 'center', padding: 4 })),
    ]),
  );

/** Progress of the work, as a way along which a barrow moves. */
export const way = (x: number, width: number) =>
  group(
    'nodeEngineeringProgress',
    area({ width, height: 46 }, [
      bubble('pill', [], { width, height: 46 }),
      bar('progressBarWay', { width: width - 62, height: 12, fill: 0xffc53a, x: -9, y: -5 }),
      spot('nodeProgressStandard', { x: -9, y: -5, width: width - 62, height: 12 }),
      spot('nodeRounds', { x: -9, y: -5 }),
      icon('chequered-flag', 26, { x: width / 2 - 24, y: 3 }),
      group('nodeProgressPoint', area({}, [picture('game/crew/barrow', { x: 0, y: 14 })])),
      group(
        'nodeProgressText',
        bubble('toast', [text('labelProgress', 'number', { color: 0xffffff, size: 15 })], { padding: { left: 10, right: 10, top: 2, bottom: 3 } }),
        {
          x: 0,
          y: -32,
        },
      ),
    ]),
    { x, y: 253, anchor: 'LT' },
  );

const HELPER = { x: 465, y: 190, anchor: 'LRT' } as const;

/** Parts that shifts and the long project share: the site, the workers' cards, the foreman, the horn, and the button for a helper. */
export const crewHudParts = (kind: 'shift' | 'project') =>
  [
    crewSite(kind),
    spot('nodeWeather'),
    group('nodeWorkers', column([man(1), man(2), man(3)], { gap: 10 }), { x: -396, y: 179, anchor: 'LLT' }),
    overseer({ x: 446, y: -226, anchor: 'LRB' }),
    touchable(
      'buttonHorn',
      area({ width: 76, height: 76 }, [
        deco('round76-plain', { x: 0, y: 0 }),
        icon('loudspeaker', 38, { x: 0, y: 11 }),
        say('喇叭', 'title', { size: 15, x: 0, y: -19 }),
        bubble('panelSmall', [say('快跑8秒，费点劲', 'note', { size: 14 })], {
          row: true,
          height: 28,
          padding: { left: 8, right: 8, top: 0, bottom: 3 },
          x: -46,
          y: 52,
        }),
      ]),
      { x: 462, y: -238, anchor: 'LRB' },
    ),
    touchable(
      'buttonAutoHangingBasket',
      area({ width: 70, height: 70 }, [
        deco('round60-plain'),
        icon('building-construction', 30, { x: 0, y: 8 }),
        say('帮送', 'note', { x: 0, y: -16 }),
        icon('video', 24, { x: 26, y: 24 }),
      ]),
      HELPER,
    ),
  ] as const;

/** Shows how long the helper still sends off the baskets, in place of the button that called him. */
export const helper = () =>
  group(
    'nodeHelper',
    area({ width: 70, height: 70 }, [
      deco('round60-plain'),
      icon('building-construction', 30, { x: 0, y: 8 }),
      text('labelHelper', 'number', { x: 0, y: -16, size: 16 }),
    ]),
    { ...HELPER, hidden: true },
  );

/** Bubble over the tool in hand, which says what the tool does. */
export const inHand = () =>
  group('nodeInHand', bubble('speech', [text('labelInHand', 'title')], { speaker: 'below', padding: { left: 14, right: 14, top: 7, bottom: 9 } }), {
    x: 0,
    y: 0,
    hidden: true,
  });

/** Ends the shift early. */
export const finish = () => plainButton('buttonOver', '收工', { width: 96, height: 46, x: 450, y: 254, anchor: 'LRT' });

/** Covers the screen until the player starts the work, and says in one line what the work is about. */
export const beginning = (says: string) =>
  group(
    'nodeBlock',
    area({ width: 1600, height: 700 }, [
      flat(0x3b2a6b, { width: 1600, height: 700, opacity: 70 }),
      area({ x: 0, y: -30 }, [
        column(
          [
            bubble('speech', [text('labelBeginning', 'title', { first: says })], { padding: { left: 18, right: 18, top: 10, bottom: 14 } }),
            mainButton('buttonStart', '开工', { width: 200, height: 84 }),
          ],
          {
            gap: 12,
          },
        ),
      ]),
    ]),
  );
