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
  roundButton,
  row,
  say,
  text,
  touchable,
} from '@/kit/words';
import { moduleSlot } from '../ModuleSlotNode';
import { rideView } from '../RideView';
import { SLOT } from '../slotCell';

const whole = { width: 1024, height: 576, ...here } as const;
/** A list beside the tabs, with five cells in view. */
const shelf = <const S extends string, const N extends string>(node: S, field: N) =>
  group(
    node,
    panel([list(field, { width: SLOT.width + 6, height: 384, cell: [SLOT.width, SLOT.height], gap: 3 })], { width: 98, height: 404, padding: 8 }),
    { ...at(170, 279), anchor: 'LL' },
  );
/** Size of the panel with facts and buttons for the chosen thing. */
const FACTS = { width: 226, height: 478 } as const;
const RIGHT = { ...at(896, 322), anchor: 'LR' } as const;
const WIDE = 198;

const tip = <const N extends string>(field: N) => roundButton(field, 'red-question-mark', '', { size: 48, ...at(64, 522), anchor: 'LL' });
const lines = <const S extends string, const E extends string, const F extends string>(speed: S, effect: E, fun: F) =>
  column(
    [
      row([say('速度', 'note'), text(speed, 'number')], { width: WIDE, gap: 8, justify: 'start' }),
      text(effect, 'note', { width: WIDE, color: color.ink }),
      text(fun, 'note', { width: WIDE, color: color.ink }),
    ],
    { gap: 3, items: 'start' },
  );

const takingApart = area(whole, [
  group(
    'nodeHave',
    area(whole, [
      picture('game/robotshop/round', at(500, 250)),
      group('nodeThing', image('spriteChooes', 176), at(500, 366)),
      mainButton('buttonDisassembly', '拆 卸', { width: 230, height: 66, size: 30, ...at(515, 523) }),
      text('labelNeed', 'note', { color: color.white, ...at(709, 556) }),
    ]),
    here,
  ),
  group(
    'nodeNothing',
    panel([say('包里没有能拆的旧货', 'title'), say('街坊家里多的是', 'note'), blueButton('buttonFind', '去找谢师傅', { width: 190 })], {
      width: 270,
      gap: 10,
      ...at(500, 392),
    }),
    here,
  ),
  group('nodeAsks', panel([say('还拆吗？', 'title'), say('左边点一件', 'note')], { width: 270, gap: 10, ...at(500, 392) }), here),
  shelf('nodeShelf1', 'nodeHaveItemList'),
  group(
    'nodeGet',
    panel([say('可能拆出', 'name'), list('nodeGetItemList', { width: 184, height: 334, cell: [178, 60], gap: 6 })], {
      width: 206,
      height: 404,
      gap: 4,
      padding: 10,
    }),
    { ...at(908, 279), anchor: 'LR' },
  ),
  pill('labelPropCurHaveAmount', 'screwdriver', { width: 110, ...at(709, 523) }),
  tip('buttonDisassemblyTip'),
  figure('figurePlayer', 0.68, { ...at(276, 560), right: true }),
]);

const puttingTogether = area(whole, [
  shelf('nodeShelf2', 'nodeCompoundItemList'),
  group(
    'nodeCompoundHave',
    area(whole, [
      picture('game/robotshop/round', at(500, 250)),
      group('nodeModule', image('spriteCompoundModuleIcon', 148), at(500, 362)),
      panel([list('nodeCompoundList', { width: 480, height: 92, cell: [92, 86], rows: 1, gap: 4 })], {
        width: 500,
        height: 108,
        padding: 8,
        ...at(500, 510),
      }),
      group(
        'nodeModuleFacts',
        panel(
          [
            text('labelCompoundModuleName', 'name', { width: WIDE, textAlign: 'center', overflow: 'shrink' }),
            text('labelCompoundModuleDesc', 'label', { width: WIDE, textAlign: 'center' }),
            text('labelLife', 'note'),
            touchable(
              'buttonPlan',
              bubble('card', [image('spritePlan', 38), text('labelPlan', 'label', { width: 136, overflow: 'shrink' })], {
                row: true,
                width: WIDE,
                height: 50,
                gap: 8,
                padding: 6,
              }),
            ),
            row([say('把握', 'title'), text('labelSuccessAmount', 'bigNumber')], { width: WIDE, spread: true }),
            group(
              'nodeCompoundButtonLayout',
              column(
                [
                  row(
                    [
                      plainButton('buttonSubScrewAmount', '−', { width: 46, height: 46 }),
                      area({ width: 90, height: 50 }, [
                        image('spriteScrewIcon', 34, { x: 0, y: 11 }),
                        group('nodeScrew', bubble('badgeSun', [text('labelCurScrewAmount', 'number')], { width: 34, height: 24, padding: 0 }), {
                          x: 26,
                          y: 18,
                        }),
                        group(
                          'nodeUse',
                          row([text('labelUseScrewAmount', 'number'), text('labelHaveScrewAmount', 'note')], {
                            gap: 1,
                            width: 90,
                            justify: 'center',
                          }),
                          { x: 0, y: -16 },
                        ),
                      ]),
                      plainButton('buttonAddScrewAmount', '+', { width: 46, height: 46 }),
                    ],
                    { width: WIDE, spread: true },
                  ),
                  blueButton('buttonAddLuck', '再加20%', { width: WIDE, height: 46, icon: 'video' }),
                  mainButton('buttonCompound', '合 成', { width: WIDE, height: 58, size: 28 }),
                ],
                { gap: 8 },
              ),
            ),
          ],
          { ...FACTS, gap: 8, padding: { left: 14, right: 14, top: 16, bottom: 20 } },
        ),
        RIGHT,
      ),
    ]),
    here,
  ),
  group('nodeCompoundNull', panel([say('选一个组件看看', 'title')], { width: 220, ...at(500, 392) }), here),
  tip('buttonCompoundTip'),
]);

const fitting = area(whole, [
  shelf('nodeShelf3', 'nodeEquipItemList'),
  group(
    'nodeEquipHave',
    area(whole, [
      rideView('ride', 0.86, at(530, 436)),
      group(
        'nodeEquipSlotLayout',
        panel([row([moduleSlot('slot1'), moduleSlot('slot2'), moduleSlot('slot3')], { gap: 6 })], {
          padding: { left: 10, right: 10, top: 8, bottom: 12 },
          height: 128,
        }),
        at(500, 506),
      ),
      group(
        'nodeSlotMoule',
        area({ width: 262, height: 112 }, [
          panel([list('nodeSlotMouleList', { width: 240, height: 80, cell: [SLOT.width, SLOT.height], rows: 1, gap: 3 })], {
            width: 262,
            height: 104,
            padding: 10,
            ...here,
          }),
          group('nodeNoModule', say('包里没有组件，先去合成', 'label'), here),
        ]),
        { ...at(500, 390), hidden: true },
      ),
      group(
        'nodeVehicleFacts',
        panel(
          [
            text('labelVehicle', 'name', { width: WIDE, textAlign: 'center', overflow: 'shrink' }),
            group('nodeEquipCur', lines('labelCurSpeed', 'labelCurEffect', 'labelCurFun')),
            group('nodeEquipTo', icon('down-arrow', 26)),
            group('nodeEquipNext', lines('labelNextSpeed', 'labelNextEffect', 'labelNextFun')),
            group('nodeEquipSuccessAmount', row([say('把握', 'title'), text('labelEquipSuccessAmount', 'bigNumber')], { width: WIDE, spread: true })),
            group(
              'nodeEquipButtonLayout',
              column(
                [
                  blueButton('buttonEquipAddSuccess', '再加20%', { width: WIDE, height: 46, icon: 'video' }),
                  mainButton('buttonEquip', '装 上', { width: WIDE, height: 56, size: 26 }),
                ],
                { gap: 8 },
              ),
            ),
            text('labelHint', 'note', { width: WIDE, textAlign: 'center' }),
            plainButton('buttonEquipDisassembly', '拆下来', { width: WIDE, height: 50, icon: 'video' }),
          ],
          { width: FACTS.width, gap: 8, padding: { left: 14, right: 14, top: 16, bottom: 20 } },
        ),
        RIGHT,
      ),
    ]),
    here,
  ),
  group('nodeEquipNull', panel([say('你还没有车', 'title'), say('谢师傅那儿有自行车', 'note')], { width: 240, gap: 6, ...at(500, 392) }), here),
  tip('buttonEquipTip'),
]);

const selling = area(whole, [
  group(
    'nodeCounter',
    panel([list('nodeShopList', { width: 356, height: 450, cell: [112, 126], columns: 3, gap: 6 })], { width: 380, height: 474 }),
    { ...at(818, 320), anchor: 'LR' },
  ),
  column(
    [
      pill('labelCurFaildItemHaveAmount', 'brain', { width: 110 }),
      blueButton('buttonRecycle', '卖零件', { width: 150 }),
      plainButton('buttonUseCard', '摇一摇', { width: 190, label: 'labelUseCard' }),
    ],
    { gap: 10, ...at(264, 490) },
  ),
]);

/** 小光's shop: 小光 in the middle, and the panels of the four tabs around him. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robotshop/shop', here),
  group(
    'nodeRobot',
    area(whole, [
      figure('figureRobot', 0.98, at(500, 352)),
      group('nodeRole', touchable('buttonRole', area({ width: 130, height: 170 }, [])), at(500, 190)),
      group('nodeGift', icon('wrapped-gift', 64), at(602, 330)),
    ]),
    here,
  ),
  group('nodeDisassembly', takingApart, here),
  group('nodeCompound', puttingTogether, here),
  group('nodeEquip', fitting, here),
  group('nodeShop', selling, here),
  group(
    'nodeShopShow',
    area({ width: 250, height: 60 }, [
      deco('speechTail', { x: -92, y: -34 }),
      bubble('speech', [text('label', 'label', { width: 226, textAlign: 'center' })], {
        padding: { left: 12, right: 12, top: 9, bottom: 11 },
        ...here,
      }),
    ]),
    at(664, 120),
  ),
  group('nodeTabs', list('nodeListType', { width: 106, height: 390, cell: [100, 88], gap: 10 }), { ...at(64, 279), anchor: 'LL' }),
  group('nodeMenu', row([sign('机器人小铺', { width: 176 }), pill('labelGold', 'coin', { width: 132 })], { gap: 20 }), {
    ...at(178, 37),
    anchor: 'LLT',
  }),
  closeButton('buttonBack', { ...at(984, 38), anchor: 'LRT' }),
]);
