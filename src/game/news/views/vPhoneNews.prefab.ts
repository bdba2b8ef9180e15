/*
 * Lays out the newspaper page: a row of three tabs above three contents that share one area, of
 * which the view shows one at a time. The first content holds a card with the season's picture and
 * a teaser, and also the full article, which stays hidden until the card is touched. The other two
 * are scrolling lists of fixed small ads. `vPhoneNews` reaches the pieces by the names given here,
 * so a name has to change in both places.
 */
import { scroll } from '@/kit/fields';
import { phonePage } from '@/kit/phoneApp';
import type { Piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, row, say, text, touchable } from '@/kit/words';

const WIDTH = 288;
/**
 * Three tabs with two gaps of 6 fill the width exactly: 3 × 92 + 2 × 6 = 288.
 */
const tab = { width: 92, height: 44 } as const;

/**
 * `N` keeps the number as a literal type, so the view gets exact names such as `buttonMenu1` and
 * `labelMenu1`. The `active` bubble has the size of the tab and starts hidden; the view turns it
 * on for the chosen tab.
 */
const menu = <const N extends 1 | 2 | 3>(number: N, says: string) =>
  touchable(
    `buttonMenu${number}`,
    area(tab, [
      bubble('tab', [], { ...tab, x: 0, y: 0 }),
      group(`active${number}`, bubble('tabOn', [], { ...tab, x: 0, y: 0 }), { hidden: true }),
      text(`labelMenu${number}`, 'title', { first: says, x: 0, y: 1 }),
    ]),
  );

/** A small ad: what a neighbour offers or wants, and where. */
const notice = (sign: Piece, title: string, words: string) =>
  bubble('card', [sign, column([say(title, 'title', { width: 212 }), say(words, 'note', { width: 212 })], { gap: 2, items: 'start' })], {
    row: true,
    width: 282,
    gap: 10,
    padding: 10,
    items: 'start',
  });

/**
 * Shared by both lists of ads. The height is what the tabs leave of the area, less a gap of 8: 388
 * - 44 - 8 = 336. With 3 on the left, a card of 282 also leaves 3 on the right.
 */
const page = { width: WIDTH, height: 336, gap: 8, padding: { left: 3, bottom: 8 } } as const;

/**
 * Prices and opening hours in the ads are plain text and aren't read from the tables, so they must
 * be edited by hand when the game's values change.
 */
export default phonePage({ title: '永兴早知道', tint: 0xf3e3c2 }, [
  area({ width: WIDTH, height: 388 }, [
    group('nodeMenu', row([menu(1, '农事'), menu(2, '街坊'), menu(3, '便民')], { gap: 6 }), { x: 0, y: 172 }),
    group(
      'nodeContent1',
      area({ width: WIDTH, height: 388 }, [
        touchable(
          'buttonDetail1',
          bubble(
            'card',
            [
              image('spriteSeason', { width: 258, height: 118 }),
              text('labelTitle1', 'name', { width: 258, size: 22, lineHeight: 28 }),
              text('labelTeaser1', 'note', { width: 258, height: 60, overflow: 'clamp' }),
              row([say('本报记者 · 廖小纸', 'note'), say('看全文 ›', 'note', { color: color.plate })], { spread: true, width: 258 }),
            ],
            { width: 282, gap: 10, padding: 12, items: 'start' },
          ),
          { x: 0, y: -22 },
        ),
        group(
          'nodeContent1Detail',
          scroll('scrollViewDetail', { width: WIDTH, height: 384, gap: 10, padding: { left: 6, top: 4, bottom: 12 } }, [
            text('labelHead1', 'name', { width: 274, size: 22, lineHeight: 28 }),
            text('labelDetail1', 'body', { width: 274, size: 17, lineHeight: 27 }),
            group('nodeComments', column([say('街坊说两句', 'title')], { width: 276, gap: 8, items: 'start' })),
          ]),
          { x: 0, y: 0, hidden: true },
        ),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodeContent2',
      scroll('scrollView2', page, [
        notice(icon('cat', 36), '寻猫', '橘色，胖，会开冰箱。找到不用送回来，告诉它家里换锁了。有福杂货隔壁。'),
        notice(icon('scarf', 36), '失物招领', '钟楼下拾得红手套一只，右手的。问过老七，他说右手有了，缺的是左手。'),
        notice(icon('guitar', 36), '音乐角', '每天下午，阿澈在公园唱歌。不收钱，收掌声；掌声不够，收馒头。'),
        notice(icon('chess-pawn', 36), '棋友会', '三缺一，二缺二，都来。葛老爷子在街心公园，手里永远有炸。'),
        notice(icon('hammer-and-wrench', 36), '征求', '谁家借走了谢师傅的扳手？他不生气，他只是想拧一颗螺丝，拧了三天了。'),
        notice(icon('love-letter', 36), '感谢信', '谢谢雨天把伞塞给我就跑掉的姑娘。伞我晾干了，你跑太快，没看清脸。'),
        notice(icon('bento-box', 36), '拼饭', '一锅永兴，一个人吃不完一锅，两个人吃不够一锅。诚征第一点五个人。'),
      ]),
      { x: 0, y: -26, hidden: true },
    ),
    group(
      'nodeContent3',
      scroll('scrollView3', page, [
        notice(icon('alarm-clock', 36), '几点开门', '工地七点到晚七点，早餐摊七点到十点。晚上九点全城熄灯，留一盏钟楼。'),
        notice(icon('baozi', 36), '今天吃什么', '馒头七毛，肉包两块，锅盔四块，汤面八块。越靠近钟楼，越靠近早饭。'),
        notice(icon('bed', 36), '今晚睡哪儿', '好再来宾馆十八块起。天黑以后才想起来订房的，请自带好运气。'),
        notice(icon('hospital', 36), '头晕眼花', '先吃东西，再看医生。反过来也行，但医生也会先让你吃东西。'),
        notice(icon('recycling-symbol', 36), '废品回收', '瓶子五毛，纸壳八毛，废铁一块二，旧电器两块。柴叔称，柴婶喊。'),
        notice(icon('delivery-truck', 36), '取快递', '上午十一点前下的单，当天下午四点到飞鸟驿站；晚了，就明天十一点。'),
        notice(icon('locked', 36), '防小偷', '小偷只在公园上夜班。睡在有门的地方，门是他们最大的难题。'),
      ]),
      { x: 0, y: -26, hidden: true },
    ),
  ]),
]);
