import { bar } from '@/kit/controls';
import { area, at, bubble, color, group, image, picture, plainButton, say, spot, text } from '@/kit/words';
import { WHOLE } from '../table/dinnerTable';

const PANEL = { width: 300, height: 78 } as const;
const rounds = ['第一回合', '第二回合', '第三回合', '第四回合', '第五回合'] as const;

/** The banner of a round, which comes in from the left. */
const banner = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  group(`nodeRound${n}`, bubble('plateRed', [say(rounds[n - 1]!, 'heading')], { padding: { left: 54, right: 54, top: 12, bottom: 16 } }), {
    ...at(-288, 250),
    hidden: true,
  });
const answer = <const N extends 1 | 2 | 3>(n: N) =>
  plainButton(`buttonOption${n}`, '……', { width: 320, height: 58, size: 23, label: `labelOption${n}`, x: 0, y: 68 * (2 - n) });
const mark = <const N extends string>(field: N, which: string, x: number, y: number) =>
  group(field, picture(`game/quarrel/${which}`), { ...at(x, y), hidden: true });

export default area(WHOLE, [
  image('spriteBg', { width: 1440, height: 576 }, { x: 0, y: 0 }),
  group(
    'nodeRoot',
    area({ ...WHOLE }, [
      spot('nodeRole', { x: -700, y: -118 }),
      group('nodeCloud', area({}, [image('spriteCloud', { width: 150, height: 140 })]), { x: 292, y: 84, hidden: true }),
    ]),
    { x: 0, y: 39 },
  ),
  group(
    'nodeMyInfo',
    area(PANEL, [
      bubble('panelSmall', [], { ...PANEL, x: 0, y: 0 }),
      image('spriteHeadMe', 58, { x: -112, y: 3 }),
      say('我', 'name', { x: -62, y: 18, size: 22 }),
      say('底气', 'note', { x: 116, y: 18 }),
      bar('progressBarMy', { width: 214, height: 19, x: 30, y: -12 }),
    ]),
    at(170, 53),
  ),
  group(
    'nodeHerInfo',
    area(PANEL, [
      bubble('panelSmall', [], { ...PANEL, x: 0, y: 0 }),
      image('spriteHeadHer', 58, { x: 112, y: 3 }),
      image('spriteNameHer', { width: 66, height: 30 }, { x: 46, y: 18 }),
      say('火气', 'note', { x: -116, y: 18 }),
      bar('progressBarHer', { width: 214, height: 19, x: -30, y: -12, fill: color.tomato }),
    ]),
    at(854, 53),
  ),
  group(
    'nodeTime',
    bubble('panelSmall', [text('labelCountDown', 'bigNumber', { size: 46, color: color.tomatoDark, first: '0' })], {
      padding: { left: 22, right: 22, top: 8, bottom: 14 },
    }),
    at(512, 44),
  ),
  group('nodeBtns', area({}, [answer(1), answer(2), answer(3)]), { ...at(512, 424), hidden: true }),
  banner(1),
  banner(2),
  banner(3),
  banner(4),
  banner(5),
  mark('nodeState1', 'state1', 512, 330),
  mark('nodeState2', 'state2', 512, 330),
  mark('nodeState3', 'state3', 512, 330),
  mark('nodeAnim1', 'strike', 232, 200),
  mark('nodeAnim2', 'hit', 792, 330),
  mark('nodeAnim3', 'thaw', 792, 250),
  mark('nodeResult1', 'result1', 512, 300),
  mark('nodeResult2', 'result2', 512, 300),
  mark('nodeResult3', 'result3', 512, 300),
  spot('nodeBlock', { x: 0, y: 0, width: 3000, height: 1200, hidden: true }),
]);
