/*
 * Lays out the window for a player without a group: on the left the ways to find, join or create
 * one, on the right a street that shows either a hint or three recommended groups. The three
 * offers come from one function whose number goes into the node names, so the dialog class finds
 * nodeEmail1 to nodeEmail3 as typed fields. Each offer's join button and its waiting mark share
 * one place, and the class shows one of the two.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, blueButton, bubble, column, group, mainButton, okButton, picture, plainButton, row, say, text } from '@/kit/words';
import { GLASS, glass, smaller } from '../groups/parts';

/**
 * The same plate as the member codes in the house; the offers add only their position.
 */
const code = { width: 134, height: 28, padding: { top: 2, bottom: 4 } } as const;

/** A recommended group: a free window, with the president in the next one. */
const offer = <const K extends 1 | 2 | 3>(k: K) =>
  group(
    `nodeEmail${k}`,
    area({ width: 164, height: 250 }, [
      smaller(
        0.68,
        area({ width: 244, height: 206, x: 0, y: 44 }, [
          glass([picture(`game/helpGroup/room${k}`, { ...GLASS, ...here }), group(`nodeSpine${k}`, figure(`figure${k}`, 0.82), { x: 0, y: -156 })], {
            x: 0,
            y: 12,
          }),
          picture('game/helpGroup/frame', here),
        ]),
      ),
      text(`labelName${k}`, 'title', { size: 14, color: color.white, outline: { color: color.ink, width: 4 }, x: 40, y: 8 }),
      bubble('plate', [text(`labelEmail${k}`, 'number', { size: 15, color: color.white })], { ...code, x: 0, y: -26 }),
      okButton(`buttonJoin${k}`, '申请加入', { width: 124, height: 46, size: 19, x: 0, y: -82 }),
      group(
        `nodeApplied${k}`,
        bubble('toast', [say('等回信', 'title', { color: color.white })], { height: 36, padding: { left: 16, right: 16, top: 4, bottom: 8 } }),
        {
          x: 0,
          y: -82,
          hidden: true,
        },
      ),
    ]),
  );

/**
 * The hint is what the player sees first, while the offers start hidden in the same place until a
 * search succeeds. Three offers of 164 with two gaps of 6 take 504, which fits the street's width
 * of 540.
 */
export default windowDialog({ title: '互助组', width: 860, row: true, gap: 20 }, [
  group(
    'nodePageNoJoin',
    column(
      [
        say('一栋楼，一家一扇窗。', 'title'),
        say('缺什么，放个篮子下去，', 'label'),
        say('楼里总有人家里多一个。', 'label'),
        mainButton('buttonFindGroup', '寻找推荐组', { width: 230, height: 60, icon: 'magnifying-glass-tilted-left' }),
        plainButton('buttonJoinSpecialGroup', '加入特定组', { width: 230, height: 52 }),
        blueButton('buttonCreateGroup', '创建互助组', { width: 230, height: 52 }),
      ],
      { gap: 10, width: 250 },
    ),
  ),
  area({ width: 540, height: 348 }, [
    picture('game/helpGroup/street', here),
    group(
      'nodeHint',
      area({ width: 10, height: 10 }, [
        picture('game/post/peek', { width: 168, height: 274, x: 116, y: -10 }),
        bubble('speech', [say('一个人住，饭总是煮多。', 'title'), say('找栋楼吧，我熟。', 'title')], {
          speaker: 'right',
          x: -94,
          y: 66,
          gap: 2,
          padding: { left: 16, right: 16, top: 9, bottom: 12 },
        }),
      ]),
      here,
    ),
    group('nodePageFindGroup', row([offer(1), offer(2), offer(3)], { gap: 6 }), { ...here, hidden: true }),
  ]),
]);
