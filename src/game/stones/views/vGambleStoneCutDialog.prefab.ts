/*
 * Arranges the screen on which stones are cut: the saw with the stone in the middle, the player's
 * stones at the left, and the facts and price of a jade at the right. The order of the entries
 * matters, as later ones lie over earlier ones: the stone comes after the machine, the saw after
 * the stone, and the desks after the commentators behind them. `nodeBtns` and `nodeHint` share one
 * place at the bottom, so just one of them should be visible at a time; the hint starts hidden,
 * like the light, the beam and the bag.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import {
  area,
  at,
  blueButton,
  bubble,
  closeButton,
  color,
  column,
  deco,
  group,
  icon,
  image,
  mainButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  rule,
  say,
  spot,
  text,
} from '@/kit/words';
import { saw } from '../Saw';
import { torch } from '../torch';

/**
 * Common width of the rows in `nodeInfo`. The panel is 256 wide with 14 of padding on either side,
 * which leaves 228, so a wider row would no longer fit.
 */
const WIDE = 226;
/**
 * A caption at the left edge and its value at the right. The type parameter keeps the name of the
 * field as a literal, so that the view's class can know `labelWeight` and the others by name.
 */
const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'number')], { width: WIDE, spread: true });
/**
 * One line for something that affects the price, with its description and the change it makes.
 * Each line is a group of its own and can be hidden without the others. The description shrinks to
 * fit 170, which leaves 56 of the 226 for the change.
 */
const effect = <const G extends string, const T extends string, const C extends string>(node: G, says: T, change: C) =>
  group(node, row([text(says, 'note', { width: 170, overflow: 'shrink' }), text(change, 'number')], { width: WIDE, spread: true }));
/**
 * Height shared by the five buttons of `nodeBtns`. Their widths add up to 760, and with four gaps
 * of 12 the full row would take 808.
 */
const big = { height: 60 } as const;

/** The hall with the saw, two commentators, and a wall of stones that others have cut. */
export default area({ width: 1024, height: 576 }, [
  picture('game/stonehall/hall', here),
  group('nodeLight', area({ width: 10, height: 10 }, [group('nodeRays', deco('rays', here), here)]), { ...at(468, 310), hidden: true }),
  figure('figureRole', 0.92, at(468, 446)),
  picture('game/stonehall/machine', at(468, 452)),
  group('nodeTarget', area({ width: 200, height: 180 }, [image('spriteStone', { width: 154, height: 140 }, here)]), at(468, 338)),
  spot('nodeHalves', at(468, 318)),
  saw('saw', at(468, 330)),
  figure('figureGe', 0.68, { ...at(252, 496), right: true }),
  figure('figureBai', 0.68, at(688, 496)),
  picture('game/stonehall/desk1', at(254, 436)),
  picture('game/stonehall/desk2', at(684, 436)),
  spot('nodeSaysGe', at(252, 304)),
  spot('nodeSaysBai', at(688, 304)),
  group('nodeBeam', picture('game/stonehall/beam', here), { ...here, hidden: true }),
  torch(at(346, 348)),
  group('nodeBag', icon('backpack', 62), { ...at(668, 526), hidden: true }),
  group('nodeList', panel([list('nodeStones', { width: 171, height: 346, cell: [80, 80], columns: 2, gap: 5, padding: 3 })], { padding: 10 }), {
    ...at(108, 266),
    anchor: 'LL',
  }),
  group(
    'nodeInfo',
    panel(
      [
        bubble(
          'inset',
          [
            area({ width: 96, height: 76 }, [
              spot('nodeJade', here),
              group('nodeUnknown', say('?', 'bigNumber', { color: color.edge, size: 52 }), here),
            ]),
            column(
              [
                text('labelBreed', 'name', { width: 116, overflow: 'shrink', textAlign: 'center' }),
                text('labelColor', 'title', { color: color.leafDark }),
              ],
              {
                gap: 2,
              },
            ),
          ],
          { row: true, width: WIDE, height: 92, gap: 6, padding: 8 },
        ),
        column([fact('重量', 'labelWeight'), fact('进价', 'labelBuyPrice'), fact('底价', 'labelBasePrice')], { gap: 3 }),
        rule(WIDE),
        group(
          'nodeEffects',
          column(
            [
              effect('nodeEffect1', 'labelEffect1', 'labelChange1'),
              effect('nodeEffect2', 'labelEffect2', 'labelChange2'),
              effect('nodeEffect3', 'labelEffect3', 'labelChange3'),
              group('nodeNoEffect', say('没有别的好说', 'note')),
            ],
            { gap: 3, width: WIDE, height: 76 },
          ),
        ),
        bubble(
          'inset',
          [
            column([say('最终价格', 'note'), text('labelFinalPrice', 'bigNumber', { width: 130, overflow: 'shrink' })], { gap: 0, items: 'start' }),
            area({ width: 80, height: 70 }, [image('spriteRate', 84, here)]),
          ],
          { row: true, width: WIDE, height: 84, gap: 4, padding: { left: 14, right: 6, top: 6, bottom: 6 } },
        ),
      ],
      { width: 256, gap: 8, padding: { left: 14, right: 14, top: 14, bottom: 20 } },
    ),
    { ...at(882, 276), anchor: 'LR' },
  ),
  group(
    'nodeBtns',
    row(
      [
        mainButton('buttonCut', '切！', { width: 180, ...big }),
        plainButton('buttonRecevie', '收下', { width: 120, ...big }),
        mainButton('buttonSell', '出售', { width: 140, ...big }),
        mainButton('buttonThrow', '砌进墙里', { width: 170, ...big }),
        plainButton('buttonToSave', '挽回损失', { width: 150, ...big, icon: 'video' }),
      ],
      { gap: 12 },
    ),
    at(468, 536),
  ),
  group(
    'nodeHint',
    row([text('labelHint', 'title', { color: 0xfff6d8 }), blueButton('buttonShop', '去挑原石', { width: 150, height: 50 })], { gap: 18 }),
    { ...at(468, 536), hidden: true },
  ),
  group('nodeMenu', row([sign('玉石坊', { width: 132 }), pill('labelMoney', 'coin', { width: 132 })], { gap: 24 }), {
    ...at(160, 38),
    anchor: 'LLT',
  }),
  closeButton('buttonBack', { ...at(986, 38), anchor: 'LRT' }),
]);
