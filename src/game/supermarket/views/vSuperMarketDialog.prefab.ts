/*
 * Lays out the supermarket's full-screen dialog: the room with its keeper, the shelf with its tabs
 * and arrows, the trolley and the buttons. The names given to the nodes become the fields that
 * `vSuperMarketDialog` uses through the type of this prefab, so renaming one means changing the
 * view too. Texts left empty here, such as the keeper's words, are filled in there.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, group, image, picture, roundButton, say, spot, text, touchable } from '@/kit/words';

/**
 * Makes an arrow for turning the shelf's pages. It starts hidden, and `showShelf` shows it when
 * there is something to turn to. `N` keeps the literal name of the field, so that the view's type
 * knows it.
 */
const arrow = <const N extends string>(field: N, which: 'arrowLeft' | 'arrowRight', x: number) =>
  touchable(field, bubble('tabPaper', [picture(`2d/ui/kit/${which}`)], { width: 48, height: 64, justify: 'center' }), { x, y: 64, hidden: true });

/**
 * The list has 640 / 160 = 4 columns and 288 / 144 = 2 rows, which are the 8 offers and 4 per row
 * that `SHELF` and `ROW` count on in the view. The order of the tabs must match the lists that
 * `fill` builds: the three shelves by number, then the bargains.
 */
export default fullScreenDialog({ title: '满满超市', money: true }, [
  area({ width: 984, height: 492, x: 0, y: 0 }, [
    picture('game/supermarket/room', { x: 0, y: -82 }),
    standing('keeper', { who: 'Supermarket', says: '' }, { width: 146, widest: 290, x: 362, y: 132 }),
    picture('game/supermarket/till', { x: 352, y: -97 }),

    // The shelf shows eight offers. The shop's cat lies on it while some places are free.
    group(
      'nodeCat',
      area({ width: 300, height: 144 }, [picture('game/supermarket/cat', { x: 0, y: 9 }), picture('game/supermarket/notForSale', { x: 0, y: -50 })]),
      { x: 72, y: -8 },
    ),
    list('nodeListFood', { width: 640, height: 288, cell: [160, 144], columns: 4, gap: 0, padding: 0, x: -168, y: 64 }),
    group('nodeBeiHuo', bubble('speech', [say('这一架正在补货，\n猫先替我们看着。', 'title', { textAlign: 'center' })]), {
      x: -168,
      y: 80,
      hidden: true,
    }),
    arrow('buttonPrev', 'arrowLeft', -484),
    arrow('buttonNext', 'arrowRight', 168),
    tabs('tabs', {
      x: -168,
      y: 230,
      tabWidth: 144,
      tabs: [
        { says: '厨房', button: 'buttonOption1' },
        { says: '果蔬', button: 'buttonOption2' },
        { says: '百货', button: 'buttonOption3' },
        { says: '今日特价', button: 'buttonOption4' },
      ],
    }),

    // The player with the trolley, and the goods in it.
    image('spriteShopper', { width: 140, height: 170 }, { path: 'game/supermarket/shopper', x: -290, y: -166 }),
    spot('nodeCart', { x: -180, y: -158, width: 110, height: 40 }),
    picture('game/supermarket/trolley', { x: -185, y: -194 }),

    roundButton('buttonBag', 'backpack', '背包', { x: 262, y: -196 }),
    roundButton('buttonTurntable', 'ferris-wheel', '转盘', { x: 442, y: -196 }),
    group(
      'nodePriceWave',
      bubble('ribbon', [text('labelPriceWave', 'number', { color: 0xffffff })], { padding: { left: 14, right: 14, top: 3, bottom: 3 } }),
      {
        x: 300,
        y: 292,
      },
    ),
  ]),
]);
