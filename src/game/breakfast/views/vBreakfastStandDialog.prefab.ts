/*
 * Lays out the breakfast stall on a screen of 1024 by 576, from back to front: the street with its
 * customers, the counter with the food and tools, then the awning and the top buttons. Small
 * builders take a number and make from it both the field name and the position, so that parts with
 * the same number line up. Many parts start hidden or without a picture, and the view and the
 * stall's classes show and fill them while the shift runs.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, at, blueButton, bubble, closeButton, group, icon, image, picture, pill, plainButton, say, spot, touchable } from '@/kit/words';
import { openSky } from '@/world/stage/StageWeather';
import { trashCan } from '@/world/stage/stall';

/**
 * Literal numbers instead of `number` let each builder return an exact field name, such as
 * `nodeBaozi2`, which the view can then use with its type.
 */
type N3 = 1 | 2 | 3;

/**
 * Drinks stand 66 apart and are 62 wide, which leaves a gap of 4.
 */
const DRINKS = { 1: 58, 2: 124, 3: 190 };
/**
 * Shared by the steamer, its buns, lid, steam and button. Moving one number here moves that whole
 * column together.
 */
const STEAMERS = { 1: 60, 2: 152, 3: 244 };
/**
 * The same for the grill: skewer, smoke and button of one number share this position.
 */
const SKEWERS = { 1: 792, 2: 874, 3: 956 };

// ——— the street: three tables with their customers

const TABLES = { 1: 196, 2: 512, 3: 828 };
/**
 * Height of the customers' places within `nodeGround`, which itself lies 80 above the middle of
 * the screen.
 */
const STANDS = -92;
/**
 * `TABLES` counts from the left edge, so half the screen width, 512, is taken off: table 1 lands
 * at 196 − 512 = −316. The view takes the same 34 off again to get the desk's `zIndex`, here 92,
 * so both numbers must change together.
 */
const desk = <const N extends N3>(n: N) => group(`nodeDesk${n}`, picture(`game/breakfast/desk${n}`), { x: TABLES[n] - 512, y: STANDS + 34 });
/**
 * Two places belong to each table, the odd one on its left and the even one on its right. Place 3
 * is at −79 and place 4 at 79, on both sides of the middle table.
 */
const place = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) => {
  // Places 1 and 2 give table 1, 3 and 4 give table 2, 5 and 6 give table 3.
  const table = Math.ceil(n / 2) as N3;
  return spot(`nodePos${n}`, { x: TABLES[table] - 512 + (n % 2 ? -79 : 79), y: STANDS });
};

// ——— the counter. Each `spriteIcon` is set by the view.

const shown = (width: number, height: number) => image('spriteIcon', { width, height }, { x: 0, y: 0 });
/**
 * A position for something that starts hidden. Not just steam uses it: the embers, the hint to
 * roll the pancake and the heat bar do too.
 */
const steam = (x: number, y: number) => ({ ...at(x, y), hidden: true });

const drink = <const N extends N3>(n: N) => group(`nodeDrink${n}`, area({ width: 62, height: 66 }, [shown(58, 58)]), at(DRINKS[n], 328));
/**
 * Has no field name, so the view can't reach it by one. It stays in sight as the empty steamer
 * under the buns and the lid.
 */
const steamer = (n: N3) => picture('game/breakfast/steamerEmpty', at(STEAMERS[n], 424));
const baozi = <const N extends N3>(n: N) => group(`nodeBaozi${n}`, area({ width: 88, height: 70 }, [shown(84, 60)]), at(STEAMERS[n], 424));
/**
 * The lid sits almost exactly over the buns, at 418 against 424, and comes after them in the tree
 * so that it covers them.
 */
const longzi = <const N extends N3>(n: N) => group(`nodeLongzi${n}`, picture('game/breakfast/steamerShut'), at(STEAMERS[n], 418));
const baoziSteam = <const N extends N3>(n: N) => group(`nodeAnimBaozi${n}`, picture('game/breakfast/steam'), steam(STEAMERS[n], 386));
const barbecue = <const N extends N3>(n: N) => group(`nodeBarbecue${n}`, area({ width: 66, height: 62 }, [shown(33, 55)]), at(SKEWERS[n], 366));
const barbecueSmoke = <const N extends N3>(n: N) => group(`nodeAnimBbq${n}`, picture('game/breakfast/steam'), steam(SKEWERS[n], 318));

/**
 * The face of a cooking button. Its `spriteIcon` has no picture until the view's `fillMakeButtons`
 * sets the icon of the chosen food; a button without a food is hidden by `refresh`.
 */
const cooking = (says: string) =>
  area({ width: 76, height: 76 }, [
    picture('2d/ui/kit/round76-plain', { x: 0, y: 0 }),
    image('spriteIcon', { width: 36, height: 36 }, { x: 0, y: 10 }),
    say(says, 'title', { x: 0, y: -17 }),
  ]);
/**
 * The number is the food's place in the player's choice: `buttonMakeBaozi2` cooks the second
 * chosen food of its kind. Three buttons match the limit of three foods.
 */
const makeBaozi = <const N extends N3>(n: N) => touchable(`buttonMakeBaozi${n}`, cooking('蒸'), at(STEAMERS[n], 512));
const makeBarbecue = <const N extends N3>(n: N) => touchable(`buttonMakeBarbecue${n}`, cooking('烤'), at(SKEWERS[n], 447));

/** A steel box with a pancake material, beside the griddle. */
const box = <const F extends string>(field: F, i: number) =>
  touchable(
    field,
    area({ width: 45, height: 54 }, [group('nodeLit', picture('game/breakfast/boxLit'), { x: 0, y: 0, hidden: true }), shown(42, 44)]),
    at(339 + i * 45.4, 354),
  );
/**
 * Cakes 1 to 4 lie at 759, 813, 867 and 921. As each is 54 wide, the spots touch without
 * overlapping.
 */
const cake = <const N extends 1 | 2 | 3 | 4>(n: N) => spot(`nodeCake${n}`, { ...at(705 + 54 * n, 517), width: 54, height: 50 });

/**
 * Order matters here, since later parts are drawn over earlier ones. `nodeOperation` is moved down
 * by 148 and each group directly inside it up by 148. The two cancel out, so a change to one needs
 * the same change to the other, or the food slips off the painted counter.
 */
export default area({ width: 1024, height: 576 }, [
  group('nodeStreet', picture('game/breakfast/street'), { x: 0, y: 0 }),
  // Rain and snow are drawn behind the customers, so that their orders can be read in any weather.
  openSky,
  group('nodeGround', area({ width: 1400, height: 300 }, [desk(1), desk(2), desk(3), place(1), place(2), place(3), place(4), place(5), place(6)]), {
    x: 0,
    y: 80,
  }),
  picture('game/breakfast/counter', { x: 0, y: 0 }),

  // Only the counter takes taps and drags. The parts on it are placed in coordinates of the whole screen.
  group(
    'nodeOperation',
    area({ width: 1640, height: 280 }, [
      area({ x: 0, y: 148 }, [steamer(1), steamer(2), steamer(3)]),
      group('nodeDrinks', area({}, [drink(1), drink(2), drink(3)]), { x: 0, y: 148 }),
      group('nodeSteamers', area({}, [baozi(1), baozi(2), baozi(3), longzi(1), longzi(2), longzi(3), baoziSteam(1), baoziSteam(2), baoziSteam(3)]), {
        x: 0,
        y: 148,
      }),
      group('nodeSteaming', area({}, [makeBaozi(1), makeBaozi(2), makeBaozi(3)]), { x: 0, y: 148 }),
      group(
        'nodeGrill',
        area({}, [
          group('nodeAnimFire', picture('game/breakfast/embers'), steam(875, 368)),
          barbecue(1),
          barbecue(2),
          barbecue(3),
          barbecueSmoke(1),
          barbecueSmoke(2),
          barbecueSmoke(3),
          makeBarbecue(1),
          makeBarbecue(2),
          makeBarbecue(3),
        ]),
        { x: 0, y: 148 },
      ),
      group(
        'nodeBoxes',
        area({}, [
          box('buttonMianliao', 0),
          box('buttonEgg', 1),
          box('buttonMaterial1', 2),
          box('buttonMaterial2', 3),
          box('buttonZuoliao1', 4),
          box('buttonZuoliao2', 5),
          box('buttonMeat1', 6),
          box('buttonMeat2', 7),
          box('buttonMeat3', 8),
        ]),
        { x: 0, y: 148 },
      ),
      group('nodeKept', area({}, [cake(1), cake(2), cake(3), cake(4), trashCan('nodeTrashCan', at(981, 516))]), { x: 0, y: 148 }),
      group(
        'nodeGriddle',
        area({}, [
          group(
            'nodeCakeBoard',
            area({ width: 344, height: 156 }, [
              spot('nodeCakeMask', { x: 0, y: 0 }),
              spot('nodeMaterialPa', { x: 0, y: 16 }),
              spot('nodeTools', { x: 0, y: 16 }),
            ]),
            at(520, 478),
          ),
          group(
            'nodeRoll',
            bubble('pill', [say('点一下，卷起来', 'title')], { padding: { left: 14, right: 14, top: 6, bottom: 8 } }),
            steam(520, 500),
          ),
          group('nodeAnimCake', picture('game/breakfast/steam', { width: 92, height: 88 }), steam(520, 400)),
          group(
            'nodeHeat',
            bubble('pill', [icon('fire', 24), bar('progressBarCakeTime', { width: 112, height: 13, fill: color.sun })], {
              row: true,
              padding: { left: 10, right: 12, top: 3, bottom: 5 },
            }),
            steam(520, 556),
          ),
        ]),
        { x: 0, y: 148 },
      ),
    ]),
    { x: 0, y: -148 },
  ),

  group('nodeAwning', picture('game/breakfast/awning'), { x: 0, y: 270, anchor: 'LT' }),
  group(
    'nodeMenu',
    area({ width: 400, height: 50 }, [
      bubble('plate', [say('早餐摊', 'heading', { size: 24 })], { padding: { left: 26, right: 26, top: 6, bottom: 10 }, x: -132, y: 0 }),
      pill('labelDate', 'alarm-clock', { x: 4, y: 1, width: 108 }),
      group('nodeGold', pill('labelGold', 'coin', { width: 126 }), { x: 134, y: 1 }),
    ]),
    { x: -298, y: 254, anchor: 'LLT' },
  ),
  plainButton('buttonChangePrice', '加价 20%', { icon: 'label', label: 'labelPrice', width: 140, height: 46, x: 236, y: 254, anchor: 'LRT' }),
  group(
    'nodeChuanDan',
    area({ width: 122, height: 46 }, [
      blueButton('buttonChuanDan', '发传单', { icon: 'page-facing-up', width: 122, height: 46, x: 0, y: 0 }),
      bar('progressBarChuanDan', { width: 92, height: 8, fill: color.sun, x: 0, y: -14 }),
    ]),
    { x: 376, y: 254, anchor: 'LRT' },
  ),
  closeButton('buttonClose', { x: 474, y: 254, anchor: 'LRT' }),
]);
