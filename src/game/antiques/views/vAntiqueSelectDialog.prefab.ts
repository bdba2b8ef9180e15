/*
 * Lays out the antique shop: the keeper, a level title with stars, three offers on the counter,
 * and the buttons beneath. `offer` builds the three alike, and its type parameters keep each field
 * name literal, so that the view script can reach the fields by number, as in `buttonItem2`.
 * Several parts share a spot and are switched by the script: three stars or five beside the title,
 * and the refresh button or the video button at (410, 522). The bought stamps and the panel of
 * explanations start hidden.
 */
import { here } from '@/kit/here';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, blueButton, bubble, column, group, icon, image, panel, picture, price, roundButton, row, say, text, touchable } from '@/kit/words';
import { stars } from '../treasureList';

/**
 * Added to y alone, to every place that goes through `on`. The title and both groups of stars use
 * the same point, (410, 106), and have to move together, since `BESIDE` places the stars relative
 * to it. The offers stand at x 190, 410 and 630, in steps of 220 for areas 190 wide; a wider offer
 * would need wider steps.
 */
const CENTRE = 32;
/** Turns a place on the screen into one in the content, whose middle lies a little lower. */
const on = (x: number, y: number) => ({ x: at(x, y).x, y: at(x, y).y + CENTRE });

/** Places of the stars beside the title of a level. */
const BESIDE = [-112, -142, -172, -202, -232].map((x) => [x, 0] as const);

/** A thing on the counter, and the card with its fee and marks. */
const offer = <
  const B extends string,
  const I extends string,
  const N extends string,
  const P extends string,
  const G extends string,
  const W extends string,
  const M extends string,
>(
  button: B,
  picturing: I,
  name: N,
  cost: P,
  goodNum: G,
  badNum: W,
  bought: M,
  x: number,
) =>
  touchable(
    button,
    area({ width: 190, height: 300 }, [
      image(picturing, 196, { x: 0, y: 38 }),
      panel(
        [
          text(name, 'name', { width: 156, textAlign: 'center', overflow: 'shrink' }),
          price(cost, { big: true }),
          row([picture('game/antiques/good'), text(goodNum, 'number'), picture('game/antiques/bad'), text(badNum, 'number')], { gap: 5 }),
        ],
        { width: 184, gap: 3, padding: { left: 10, right: 10, top: 8, bottom: 14 }, x: 0, y: -90 },
      ),
      group(bought, picture('game/antiques/stamp-bought'), { x: 0, y: 38, hidden: true }),
    ]),
    on(x, 322),
  );

/** 白先生's counter: three things, each with the numbers of its good and bad marks. */
export default fullScreenDialog({ title: '古玩店', money: true, ground: 'game/antiques/shop' }, [
  area({ width: 984, height: 492 }, [
    standing(
      'keeper',
      { who: 'NPCantiquerian', says: '看中哪件，先别说喜欢。看不中，柜子里还有，一天翻两回。', face: 'smile' },
      { width: 180, widest: 190, ...on(878, 308) },
    ),
    image('spriteTitle', { width: 184, height: 50 }, on(410, 106)),
    group('nodeLow', stars('nodeLowStars', BESIDE.slice(0, 3)), on(410, 106)),
    group('nodeHigh', stars('nodeHighStars', BESIDE), on(410, 106)),
    offer('buttonItem1', 'spriteItem1', 'labelName1', 'labelPrice1', 'goodNum1', 'badNum1', 'nodeBuyed1', 190),
    offer('buttonItem2', 'spriteItem2', 'labelName2', 'labelPrice2', 'goodNum2', 'badNum2', 'nodeBuyed2', 410),
    offer('buttonItem3', 'spriteItem3', 'labelName3', 'labelPrice3', 'goodNum3', 'badNum3', 'nodeBuyed3', 630),
    group('nodePointer', icon('backhand-index-pointing-down', 44), on(410, 152)),
    blueButton('buttonRefresh', '看看别的', { width: 210, height: 56, label: 'labelRefresh', ...on(410, 522) }),
    blueButton('buttonAd', '再翻翻柜子', { width: 210, height: 56, icon: 'video', ...on(410, 522), hidden: true }),
    roundButton('buttonExplain', 'open-book', '', { size: 60, ...on(580, 522) }),
    group(
      'nodeExplain',
      panel(
        [
          column(
            [
              say('先付鉴宝的钱，东西就归你。', 'body'),
              say('再问他五处：毛病越问越便宜，', 'body'),
              say('好处越问越贵。', 'body'),
              say('问完了，多退少补。', 'body'),
              bubble('inset', [say('牌子上写着，它有几处好，几处坏。', 'note', { color: color.ink })], { padding: 10 }),
            ],
            { gap: 2 },
          ),
        ],
        { width: 350, ...here },
      ),
      { ...on(796, 470), hidden: true },
    ),
  ]),
]);
