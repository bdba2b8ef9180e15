import { badge, bar } from '@/kit/controls';
import type { AnyPiece } from '@/kit/piece';
import { area, bubble, closeButton, column, deco, group, icon, image, panel, pill, roundButton, row, say, spot, text, touchable } from '@/kit/words';
import { stationFloor } from '../floor/stationFloor';

/** A round button for a video. It shows the offer, or how long its effect still lasts. */
const offer = <const B extends string, const A extends string, const T extends string, const L extends string, const G extends string>(
  [button, ad, time, label, background]: [B, A, T, L, G],
  symbol: AnyPiece,
  says: string,
) =>
  touchable(
    button,
    area({ width: 64, height: 64 }, [
      group(background, icon('sparkles', 82), { x: 0, y: 0 }),
      deco('round60-plain', { x: 0, y: 0 }),
      symbol,
      group(ad, row([icon('video', 18), say(says, 'note')], { gap: 2 }), { x: 0, y: -18 }),
      group(time, text(label, 'note', { width: 56, textAlign: 'center', overflow: 'shrink' }), { x: 0, y: -18 }),
    ]),
  );

export default area({ width: 1024, height: 576 }, [
  stationFloor(),

  touchable(
    'buttonExp',
    panel(
      [
        image('spriteExp', 44),
        column(
          [
            row(
              [
                text('labelTitle', 'title', { width: 82, overflow: 'shrink' }),
                text('labelExp', 'note', { width: 60, textAlign: 'right', overflow: 'shrink' }),
              ],
              {
                gap: 2,
              },
            ),
            bar('progressBarExp', { width: 140, height: 13, fill: 0x7a6ad0 }),
          ],
          { gap: 3 },
        ),
      ],
      { row: true, gap: 8, padding: { left: 10, right: 12, top: 6, bottom: 10 } },
    ),
    { x: -392, y: 248, anchor: 'LLT' },
  ),
  spot('nodeExp', { x: -440, y: 248, anchor: 'LLT' }),

  pill('labelTimeHour', 'alarm-clock', { width: 128, x: 12, y: 260, anchor: 'LT' }),
  group(
    'nodeHighFlowFlag',
    bubble('plateRed', [text('labelHighTimeLeft', 'note', { color: 0xffffff })], { padding: { left: 12, right: 12, top: 1, bottom: 5 } }),
    {
      x: 12,
      y: 228,
      anchor: 'LT',
      hidden: true,
    },
  ),
  group('nodeGold', pill('labelGold', 'coin', { width: 150 }), { x: 360, y: 260, anchor: 'LRT' }),
  group('nodeGoldAdd', bubble('plateRed', [say('×2', 'note', { color: 0xffffff })], { padding: { left: 8, right: 8, top: 0, bottom: 4 } }), {
    x: 428,
    y: 236,
    anchor: 'LRT',
    hidden: true,
  }),
  closeButton('buttonClose', { x: 478, y: 258, anchor: 'LRT' }),

  group(
    'nodeCrazy',
    offer(['buttonCrazy', 'nodeCrazyAd', 'nodeCrazyTime', 'labelCreayTime', 'nodeCrazyBg'], icon('fire', 32, { x: 0, y: 9 }), '人气'),
    {
      x: -466,
      y: -76,
      anchor: 'LLB',
    },
  ),
  group(
    'nodeIncomeAdd',
    offer(
      ['buttonIncomeAdd', 'nodeIncomeAddAd', 'nodeIncomeAddTime', 'labelIncomeAddTime', 'nodeIncomeAddBg'],
      icon('money-bag', 32, { x: 0, y: 9 }),
      '双倍',
    ),
    {
      x: -466,
      y: -152,
      anchor: 'LLB',
    },
  ),
  group(
    'nodeManage',
    area({ width: 76, height: 76 }, [
      roundButton('buttonManage', 'clipboard', '管理', { x: 0, y: 0 }),
      group('nodeManageRedP', badge('labelManageRedP'), { x: 28, y: 28, hidden: true }),
    ]),
    { x: -460, y: -236, anchor: 'LLB' },
  ),
  roundButton('buttonShelvesSupply', 'package', '补货', { size: 104, kind: 'main', x: 446, y: -220, anchor: 'LRB', hidden: true }),
  roundButton('buttonScanner', 'mobile-phone', '扫码枪', { size: 60, x: 466, y: -122, anchor: 'LRB' }),
  roundButton('buttonSuperStaffHire', 'man-superhero', '帮手', { size: 76, kind: 'ok', x: 50, y: -200, hidden: true }),
]);
