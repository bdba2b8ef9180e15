import { ROUND } from '#content/goods/anniversary/balloons';
import { Node } from '@/engine/node';
import { fill, name } from '@/kit/build';
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, color, column, group, icon, image, inset, mainButton, panel, picture, row, say, text, touchable } from '@/kit/words';

const TICKET = 'ticket-party-popper';
const ROUNDS = 5;
const POOL = 16;

/** Tabs on the left. */
const menu = <const N extends 1 | 2 | 3 | 4>(n: N, says: string, which: string) =>
  touchable(
    `buttonMenu${n}`,
    area({ width: 92, height: 96 }, [
      bubble('tabPaper', [], { width: 92, height: 88, ...here }),
      group(`active${n}`, bubble('tabOn', [], { width: 92, height: 88 }), here),
      icon(which, 38, { x: 0, y: 14 }),
      text(`labelMenu${n}`, 'name', { size: 18, x: 0, y: -24, first: says }),
    ]),
  );

/** A card of the prize wall: closed until the player pays for it. */
const card = (width: number, height: number) =>
  partsOf(
    area({ width, height }, [
      bubble('card', [], { width, height, ...here }),
      bubble('button-main', [], { width: width - 12, height: height - 10, ...here }),
      picture('icon/wrapped-gift', { width: 36, height: 36, x: 0, y: 4 }),
      group(
        'nodeRewarded',
        area({ width, height }, [
          bubble('cardDone', [], { width, height, ...here }),
          image('icon', 44, here),
          text('amount', 'number', { x: 20, y: -22 }),
        ]),
        here,
      ),
    ]),
  );
const cardsOf = <const N extends string>(
  field: N,
  count: number,
  columns: number,
  size: readonly [width: number, height: number],
): Piece<{ [K in N]: ReturnType<typeof card>[] }> =>
  piece(() => {
    const cards = Array.from({ length: count }, () => card(...size));
    const node = new Node();
    for (const one of cards) node.addChild(one.node);
    return name(fill(node, 'grid', [], { columns, gap: 8 }), field, cards);
  });

const kind = <const N extends 1 | 4 | 5 | 6 | 7>(n: N) =>
  column(
    [
      picture(`game/balloons/balloon${n}`, { width: 98, height: 210 }),
      text(`labelName${n}`, 'name'),
      text(`labelDesc${n}`, 'note', { width: 138, textAlign: 'center' }),
    ],
    {
      width: 146,
      gap: 4,
    },
  );
const introduction = panel(
  [
    say('便民中心在街道放出了好多装有惊喜礼物的气球，想办法把它们打下来吧！', 'title', { width: 780, textAlign: 'center' }),
    row([kind(1), kind(4), kind(5), kind(7), kind(6)], { gap: 8, items: 'start' }),
    say('完成工作可获得一定数量的弹珠哦~', 'title', { color: color.leafDark }),
    say('听说里面还有节日限定的特殊装扮哦？还有超多神秘的隐藏奖励！！', 'note', { width: 780, textAlign: 'center' }),
  ],
  { width: 846, height: 470, gap: 18, justify: 'center', padding: { left: 20, right: 20, top: 22, bottom: 20 } },
);

const bigRound = () =>
  partsOf(
    area({ width: 92, height: 84 }, [
      bubble('card', [], { width: 92, height: 84, ...here }),
      group('active', bubble('cardOn', [], { width: 92, height: 84 }), here),
      image('icon', 42, { x: 0, y: 8 }),
      text('round', 'note', { x: 0, y: -28 }),
      group('lock', icon('locked', 26), { x: 30, y: 24 }),
    ]),
  );
const bigRounds: Piece<{ nodeBigRewards: ReturnType<typeof bigRound>[] }> = piece(() => {
  const rounds = Array.from({ length: ROUNDS }, bigRound);
  const node = new Node();
  for (const one of rounds) node.addChild(one.node);
  return name(fill(node, 'row', [], { gap: 8 }), 'nodeBigRewards', rounds);
});
const lottery = panel(
  [
    column(
      [
        row([text('labelCurRound', 'name'), say('本轮大奖', 'note')], { gap: 10 }),
        inset([image('spriteBigRewardIcon', 104), text('labelDesc', 'note', { width: 230, textAlign: 'center' })], { width: 262, height: 192 }),
        row([say('消耗', 'note'), icon(TICKET, 26), text('labelTicketCost', 'number'), say('可戳开一个庆典奖品', 'note')], { gap: 5 }),
        say('同一奖池内的奖品概率均等', 'note', { width: 262, textAlign: 'center' }),
        row([say('已拥有：', 'note'), icon(TICKET, 26), text('labelTicketAmount', 'number')], { gap: 5 }),
      ],
      { gap: 12, width: 270 },
    ),
    column([row([say('大奖预览', 'note'), bigRounds], { gap: 8 }), cardsOf('nodeRewards', ROUND, 5, [100, 98])], { gap: 14 }),
  ],
  { row: true, width: 876, height: 476, gap: 10, padding: { left: 18, right: 18, top: 18, bottom: 22 } },
);

const clothes = panel(
  [
    image('spriteClothes', 170, { path: 'icon/kimono' }),
    row([say('当前拥有碎片：', 'title'), text('labelFragmentAmount', 'bigNumber')], { gap: 4 }),
    say('一百片，能拼出一件。拼错了也能穿。', 'note'),
    mainButton('buttonChange', '兑换服装', { width: 220, height: 62 }),
  ],
  { width: 560, height: 440, gap: 18, justify: 'center' },
);

const special = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeSpecialReward${n}`,
    area({ width: 270, height: 104 }, [
      bubble('card', [], { width: 270, height: 104, ...here }),
      image(`bigRewardIcon${n}`, 68, { x: -92, y: 4 }),
      text(`desc${n}`, 'note', { width: 164, x: 42, y: 22, textAlign: 'left', overflow: 'shrink' }),
      group(`nodeShowRatio${n}`, column([say('刷新奖池出现概率：', 'note', { size: 14 }), text(`labelShowRatio${n}`, 'number')], { gap: 0 }), {
        x: 42,
        y: -22,
      }),
      group(`nodeShow${n}`, say('已进入本轮奖池', 'label', { color: color.plate }), { x: 42, y: -24 }),
      group(`nodeHave${n}`, say('已获得奖励', 'label', { color: color.leafDark }), { x: 42, y: -24 }),
    ]),
  );
const pool = panel(
  [
    column(
      [
        row([say('神秘大奖', 'name'), text('labelCurRound2', 'note')], { gap: 10 }),
        special(1),
        special(2),
        special(3),
        row(
          [say('消耗', 'note'), icon(TICKET, 26), text('labelTicketCost2', 'number'), say('已拥有：', 'note'), text('labelTicketAmount2', 'number')],
          { gap: 5 },
        ),
      ],
      { gap: 10 },
    ),
    cardsOf('nodeRewards2', POOL, 4, [122, 98]),
  ],
  { row: true, width: 880, height: 476, gap: 24, padding: { left: 18, right: 18, top: 18, bottom: 22 } },
);

/** The page about balloons, and the prizes for their tickets. */
export default fullScreenDialog({ title: '打气球', ground: 'scene/park' }, [
  column([menu(1, '气球', 'balloon'), menu(2, '戳奖', 'wrapped-gift'), menu(3, '礼服', 'piece-dress'), menu(4, '神秘', 'crystal-ball')], {
    gap: 6,
    width: 96,
  }),
  area({ width: 880, height: 480 }, [
    group('nodeContent1', introduction, here),
    group('nodeContent2', lottery, here),
    group('nodeContent3', clothes, here),
    group('nodeContent4', pool, here),
    group('nodeTime', row([say('时间：', 'note', { color: color.white }), text('labelTime', 'number', { color: color.white })], { gap: 4 }), {
      x: 270,
      y: 291,
    }),
  ]),
]);
