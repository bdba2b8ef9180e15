/*
 * Builds the farm bar and the action buttons at the lower right. In the bar, a row of tabs and
 * small buttons sits above a panel where three lists share one place, and the view activates one
 * of them. The bar is nodeFarm inside nodePlace, so the view can slide it by its own y while
 * nodePlace holds the position on the screen. The action buttons lie on top of each other and
 * start hidden until the view picks one.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import type { Piece } from '@/kit/piece';
import { buttonInk } from '@/kit/skins';
import { color, hex } from '@/kit/style';
import { area, bubble, deco, group, icon, image, row, say, text, touchable } from '@/kit/words';

/**
 * Width of the bar, its panel and nodePlace. The panel's content needs 10 + 544 + 4 + 44 + 8 =
 * 610, so a wider list needs a larger value here.
 */
const WIDTH = 612;
const key = { width: 48, height: 46 } as const;
/** A small button: an icon above a short word. */
const look = <const N extends string, B>(field: N, which: string, word: Piece<B>) =>
  touchable(field, area(key, [bubble('tab', [], { ...key, x: 0, y: 0 }), icon(which, 24, { x: 0, y: 9 }), word]));
/**
 * Place of the word below the icon. The callers pass it in because the word is fixed in two
 * buttons and a text field in the third.
 */
const place = { x: 0, y: -12 } as const;

/**
 * Seven cells of 66 with gaps of 5 take 492 of the 544, so an eighth is cut off and has to be
 * scrolled to.
 */
const content = <const N extends string>(field: N) =>
  list(field, { width: 544, height: 72, cell: [66, 66], rows: 1, gap: 5, padding: 4, x: 0, y: 0 });

/**
 * The order of the menu tabs must match the view's lists, which are picked by the chosen index.
 * The season buttons are numbered 1 to 4, after the tab for all seasons. The heights suit the
 * view's slide of -84: with nodePlace at -222, the tab row moves from -177 to -261, still above
 * the screen's lower edge at -288, while the panel's top ends at -287.
 */
const bar = area({ width: WIDTH, height: 130 }, [
  row(
    [
      tabs('tabsMenu', {
        tabWidth: 62,
        tabs: [
          { says: '工具', button: 'buttonTool' },
          { says: '种子', button: 'buttonSeed' },
          { says: '基因', button: 'buttonGene' },
        ],
      }),
      tabs('tabsSeason', {
        tabWidth: 44,
        tabs: [
          { says: '全部', button: 'buttonSeedAll' },
          ...['春', '夏', '秋', '冬'].map((says, i) => ({ says, button: `buttonSeedSeason${i + 1}` })),
        ],
      }),
      group(
        'nodeLooks',
        row(
          [
            look('buttonCrop', 'magnifying-glass-tilted-left', say('看菜', 'note', place)),
            look('buttonTransform', 'counterclockwise-arrows-button', say('换土', 'note', place)),
            look('buttonFarmLevelInfo', 'ear-of-corn', text('labelFarmLevel', 'note', place)),
          ],
          { gap: 3 },
        ),
      ),
      touchable(
        'buttonUp',
        area({ width: 50, height: 44 }, [
          bubble('tab', [], { width: 50, height: 44, x: 0, y: 0 }),
          group('nodeArrowUp', deco('arrowDown'), { x: 0, y: 2 }),
        ]),
        { hidden: true },
      ),
    ],
    { width: WIDTH - 4, spread: true, gap: 4, x: 0, y: 45 },
  ),
  bubble(
    'panelSmall',
    [
      area({ width: 544, height: 72 }, [content('nodeToolList'), content('nodeSeedList'), content('nodeGeneList')]),
      touchable('buttonDown', area({ width: 44, height: 66 }, [deco('arrowDown', { x: 0, y: 0 })])),
    ],
    { row: true, width: WIDTH, height: 86, gap: 4, padding: { left: 10, right: 8, top: 5, bottom: 9 }, x: 0, y: -24 },
  ),
  text('labelEmpty', 'label', { color: color.ink2, x: -20, y: -22 }),
]);

const big = { width: 76, height: 76 } as const;
/**
 * Place of the picture, which leaves room for the word at -19.
 */
const up = { x: 0, y: 10 } as const;
/** A large button at the lower right that uses the chosen tool or item. Only one is shown at a time. */
const operate = <const N extends string, B>(field: N, says: string, what: Piece<B>) =>
  touchable(
    field,
    area(big, [deco('round76-main', { x: 0, y: 0 }), what, say(says, 'name', { size: 17, color: hex(buttonInk.main), x: 0, y: -19 })]),
    { x: 0, y: 0, hidden: true },
  );

/** The farm bar, with the player's tools, seeds and genes. */
export default area({ width: 1024, height: 576 }, [
  group('nodePlace', area({ width: WIDTH, height: 130 }, [group('nodeFarm', bar, { x: 0, y: 0 })]), { x: -14, y: -222, anchor: 'LB' }),
  group(
    'nodeFarmOperate',
    area(big, [
      operate('buttonPlow', '翻土', icon('hoe', 38, up)),
      operate('buttonSeeding', '播种', image('spriteSeedNameIcon', 38, up)),
      operate('buttonFeeding', '施肥', icon('fertilizer', 38, up)),
      operate('buttonWater', '浇水', icon('green-watering-can', 38, up)),
      operate('buttonDisinsection', '除虫', icon('insecticide', 38, up)),
      operate('buttonExtract', '提取', icon('test-tube', 38, up)),
      operate('buttonHybridization', '杂交', image('spriteGeneNameIcon', 38, up)),
      operate('buttonHarvest', '收获', image('spriteHarvest', 38, up)),
    ]),
    { x: 334, y: -232, anchor: 'LRB' },
  ),
]);
