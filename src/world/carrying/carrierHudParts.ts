import { eye } from '@/engine/text/legible';
import { bar } from '@/kit/controls';
import { piece } from '@/kit/piece';
import { buttonInk } from '@/kit/skins';
import { color, hex } from '@/kit/style';
import { area, bubble, card, column, deco, group, icon, image, okButton, panel, pill, plainButton, row, say, text, touchable } from '@/kit/words';
import { endBanner } from '../stage/endBanner';
import { joystick } from '../stage/joystick';

const line = { width: 94, overflow: 'shrink' } as const;
/** Height of a tool on offer. `THUMB_HIGH`: its height on small screens, where the usual one is too low for a thumb. */
const [HIGH, THUMB_HIGH] = [48, 60] as const;
/** A tool on offer. Its effect is larger than its name, because it is read while running. */
const toolCard = <const N extends 1 | 2 | 3>(n: N, height: number) =>
  card(
    [
      image(`spriteTool${n}`, 34),
      column(
        [
          text(`labelToolName${n}`, 'note', { ...line, lineHeight: height > HIGH ? 23 : 20 }),
          text(`labelToolDoes${n}`, 'title', { ...line, color: color.leafDark }),
        ],
        {
          gap: 0,
          align: 'start',
        },
      ),
    ],
    { row: true, width: 142, height, gap: 4, padding: 4 },
  );
const tool = <const N extends 1 | 2 | 3>(n: N) => {
  const fitting: ReturnType<typeof toolCard<N>> = piece(() => toolCard(n, eye.wants > 0 ? THUMB_HIGH : HIGH).build());
  return touchable(`buttonTool${n}`, fitting);
};

/** The money that the player has earned in the shift. `what`: name of the sum. */
const purse = (what: string) =>
  bubble('pill', [icon('coin', 30), say(what, 'note'), text('labelRewardMoney', 'number', { width: 58, textAlign: 'center' })], {
    row: true,
    gap: 5,
    height: 34,
    padding: { left: 2, right: 8, top: 0, bottom: 0 },
  });

/**
 * The controls over a stage on which the player runs and carries: steering at the left thumb, sprint at the right one, readings above. `toolsAt`:
 * height of the running tools.
 */
export const carrierHudParts = (money: string, boost: { icon: string; says: string; disc: 'main' | 'blue' }, over?: string, toolsAt = 130) =>
  [
    joystick('nodeRockeClickRange', 'MSG_BRICK_ROLE_MOVE', 'MSG_BRICK_ROLE_MOVE_END'),

    group(
      'nodeTop',
      row(
        [
          pill('labelLeftTime', 'stopwatch', { width: 112 }),
          group('nodeMoneyIcon', purse(money)),
          // Far from the close button, which a thumb might hit instead.
          plainButton('buttonExplain', '?', { width: 44, height: 44, size: 24 }),
        ],
        { gap: 12 },
      ),
      { x: -308, y: 252, anchor: 'LLT' },
    ),
    // Running tools hang here, one below the other.
    group('nodeLayoutBuffs', column([], { gap: 6, width: 120, height: 200 }), { x: -440, y: toolsAt, anchor: 'LLT' }),

    // The offer of the strong tool, in a corner in which the player neither walks nor steers.
    group(
      'nodeAdBuff',
      area({ width: 92, height: 104 }, [
        touchable(
          'buttonAdBuff1',
          card([image('spriteItem1', 44), text('labelItemName1', 'note'), row([icon('video', 20), say('获取', 'note')], { gap: 3 })], {
            width: 92,
            gap: 2,
            padding: 6,
          }),
        ),
      ]),
      { x: 456, y: 126, anchor: 'LRT', hidden: true },
    ),
    // The tools on offer, beside the purse and low enough to cover neither heads nor the signs of baskets. The player gets one for free, or all for a
    // video.
    group(
      'nodeTools',
      panel(
        [
          say('挑一样\n白拿!', 'label', { color: color.tomatoDark }),
          tool(1),
          tool(2),
          tool(3),
          okButton('buttonAdTools', '全都要', { icon: 'video', width: 114, height: 48, size: 18 }),
        ],
        {
          row: true,
          gap: 6,
          padding: { left: 10, right: 8, top: 3, bottom: 7 },
        },
      ),
      { x: 134, y: 252, anchor: 'LT', hidden: true },
    ),

    group(
      'nodeAccelarate',
      area({ width: 104, height: 104 }, [
        deco(`round104-${boost.disc}`),
        icon(boost.icon, 50, { x: 0, y: 14 }),
        say(boost.says, 'label', { x: 0, y: -26, color: hex(buttonInk[boost.disc]) }),
        group('nodeSprintKey', bubble('chip', [say('空格', 'note')], { height: 24, padding: { left: 8, right: 8, top: 0, bottom: 0 } }), {
          x: 0,
          y: 48,
          hidden: true,
        }),
      ]),
      { x: 428, y: -222, anchor: 'LRB' },
    ),
    bar('progressBarEnergy', { width: 118, height: 14, fill: 0xffc53a, x: 428, y: -150, anchor: 'LRB' }),
    endBanner({ y: 40 }, over),
  ] as const;
