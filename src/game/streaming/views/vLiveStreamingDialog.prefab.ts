/*
 * Describes the whole stream screen as one 1024 by 576 area: the stream itself, the header, the
 * cards and comments, and the panels for levels, products, gifts, buying and coupons. Nothing here
 * reacts to input. The strings are the names by which the dialog code fills, shows and hides the
 * parts, so renaming one breaks the code that reads it. Panels that open on demand start hidden.
 * The three comment buttons come from one function whose const type parameter keeps the number a
 * literal, so that a name such as labelComment2 stays exact for the type checker.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { giftLayer } from '@/kit/giftLayer';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { color, hex } from '@/kit/style';
import {
  area,
  at,
  bubble,
  closeButton,
  column,
  deco,
  group,
  icon,
  image,
  mainButton,
  okButton,
  panel,
  picture,
  pill,
  plainButton,
  price,
  richText,
  roundButton,
  row,
  rule,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * Shared by the studio picture and the touch area over it, so that taps on the stream are taken
 * exactly where the picture is. It leaves 120 units of the screen's width and 48 of its height for
 * what surrounds the stream.
 */
const glass = { width: 904, height: 528 } as const;
const white = { color: color.white } as const;
/**
 * Look of the small bubbles in the header. Each use spreads it first and then adds its own values,
 * because the later key wins. The name bubble replaces the whole padding object, so it has to
 * state all four sides again. With 2 at the bottom, 32 of the 34 units of height are left for the
 * content.
 */
const chip = { row: true, height: 34, gap: 6, padding: { left: 8, right: 14, top: 0, bottom: 2 } } as const;
/**
 * Both looks of the follow button use this, so the button keeps its size when the view swaps one
 * for the other. They lie at the same place in a touch area of 76 by 44, which is 6 units taller
 * than the bubble, and only the look for an anchor who isn't followed starts visible. The padding
 * leaves 34 units of height for the word.
 */
const follow = { width: 76, height: 38, padding: { left: 0, right: 0, top: 0, bottom: 4 }, justify: 'center' } as const;

/** A comment that the player can send. An answer to the anchor is yellow. */
const comment = <const N extends 1 | 2 | 3>(n: N) =>
  touchable(
    `buttonComment${n}`,
    area({ width: 160, height: 50 }, [
      group(`nodeCommentNormal${n}`, bubble('button-plain', [], { width: 160, height: 50 }), here),
      group(`nodeCommentSpecial${n}`, bubble('button-main', [], { width: 160, height: 50 }), { ...here, hidden: true }),
      group(`nodeComment${n}`, richText(`labelComment${n}`, 'title', { width: 0 }), { x: 0, y: 3 }),
    ]),
  );

/** Size of the panels with lists, which cover the left of the stream. */
const side = { width: 330, height: 440, gap: 8, padding: { left: 14, right: 14, top: 16, bottom: 18 } } as const;
/**
 * One line of the bill in the buying panel, with the label at one end and the amount at the other.
 * That panel is 344 wide with 20 of padding at each side, which leaves 304, so 300 fits. The
 * coupon line adds a height of 44, because it holds a button that high. The side panels are
 * reckoned in the same way: 330 less 28 of padding gives 302, the width of their lists.
 */
const line = { width: 300, spread: true } as const;

/**
 * Later children lie over earlier ones, so nodeBits is behind the phone picture and nodeBeyond in
 * front of it. The close button of a panel is its sibling, not its child: it has its own hidden
 * flag and must be shown, hidden and moved along with the panel. For example, the gift panel is
 * 644 wide around x 520, so its right edge is at 842, and its close button is at 838. Its list
 * holds four cells of 146 and three gaps of 6, which take 602 of its 612 units.
 */
export default area({ width: 1024, height: 576 }, [
  // ——— the stream on the phone
  image('spriteStudio', glass, here),
  touchable('buttonPlayBg', area(glass, []), here),
  image('spriteShop', 92, at(428, 412)),
  group('nodeAnchor', figure('figureAnchor', 1.14, here), at(560, 484)),
  spot('nodeBits', at(428, 408)),
  giftLayer('gifts', here),
  picture('game/streams/phone', here),
  spot('nodeBeyond', at(512, 288)),
  spot('nodeHearts', at(512, 288)),

  group(
    'nodeHead',
    row(
      [
        bubble('pill', [icon('red-circle', 14), text('labelAnchorName', 'title', { size: 17 })], {
          ...chip,
          padding: { left: 10, right: 14, top: 0, bottom: 0 },
        }),
        touchable(
          'buttonAttention',
          area({ width: 76, height: 44 }, [
            group('nodeNoAttention', bubble('button-danger', [say('关注', 'title', { ...white, size: 16 })], follow), here),
            group('nodeAttention', bubble('button-plain', [say('已关注', 'title', { size: 16 })], follow), { ...here, hidden: true }),
          ]),
        ),
        touchable(
          'buttonLevel',
          area({ width: 186, height: 44 }, [
            bubble(
              'toast',
              [icon('star', 20), text('labelTopLevel', 'number', white), bar('barTopLevel', { width: 92, height: 12, fill: hex('#ff9fb4') })],
              {
                ...chip,
                ...here,
                width: 186,
              },
            ),
          ]),
        ),
        bubble('toast', [icon('red-heart', 20), text('labelHostAmount', 'number', white)], chip),
      ],
      { gap: 8, items: 'center' },
    ),
    at(290, 56),
  ),
  group('nodeAddHostAmount', text('labelAddHostAmount', 'number', { color: hex('#ff6f8a'), size: 20 }), { ...at(500, 92), hidden: true }),
  pill('labelDate', 'mantelpiece-clock', { ...at(696, 56), width: 112 }),
  pill('labelGold', 'coin', { ...at(830, 56), width: 122 }),
  closeButton('buttonClose', at(934, 56)),

  spot('nodeBulletHistory', at(82, 396)),
  spot('nodeBubble', at(566, 188)),
  spot('nodeSpecialBubble', at(566, 188)),

  touchable(
    'buttonHappyGift',
    area({ width: 84, height: 92 }, [
      group('nodeHappyGiftActive', deco('rays', { width: 96, height: 96 }), { x: 0, y: 12 }),
      picture('game/streams/lucky', { x: 0, y: 12 }),
      bubble('toast', [text('labelHappyGiftTime', 'number', { ...white, size: 15 })], {
        x: 0,
        y: -34,
        height: 26,
        padding: { left: 10, right: 10, top: 0, bottom: 2 },
      }),
    ]),
    { ...at(910, 136), hidden: true },
  ),

  // ——— the next level, the current product, and buttons
  touchable(
    'buttonLevelInfor',
    bubble(
      'card',
      [
        image('spriteNormalLevel', 38),
        column([text('labelNormalLevelName', 'label', { width: 128, overflow: 'shrink' }), text('labelNormalLevel', 'note', { size: 14 })], {
          gap: 0,
          items: 'start',
          grow: 1,
        }),
        okButton('buttonNormalLevelObtain', '领', { width: 48, height: 44 }),
      ],
      { row: true, width: 256, height: 58, gap: 8, padding: { left: 10, right: 8, top: 4, bottom: 4 } },
    ),
    at(782, 352),
  ),
  group(
    'nodeNormalShop',
    panel(
      [
        image('spriteNormalShop', 60),
        column(
          [
            text('labelNormalShopName', 'title', { width: 110, overflow: 'shrink' }),
            row([price('labelNormalShopPrice'), text('labelNormalShopDiscount', 'note', { size: 14, color: color.leafDark })], { gap: 6 }),
          ],
          { gap: 2, items: 'start', grow: 1 },
        ),
        mainButton('buttonNormalShopBuy', '买', { width: 56, height: 46 }),
      ],
      { row: true, width: 256, height: 84, gap: 8, padding: { left: 10, right: 10, top: 6, bottom: 10 } },
    ),
    at(782, 430),
  ),

  row([comment(1), comment(2), comment(3)], { ...at(420, 514), gap: 8 }),
  row(
    [
      roundButton('buttonSendGift', 'wrapped-gift', '送礼', { size: 60, kind: 'blue' }),
      roundButton('buttonShop', 'shopping-bags', '商品', { size: 60 }),
    ],
    { ...at(752, 512), gap: 10 },
  ),
  picture('game/streams/thumb', at(54, 484)),
  group('nodeThumb', picture('game/streams/thumb'), at(972, 484)),

  // ——— lists at the left
  group(
    'nodeLeftLevel',
    panel(
      [
        row([text('labelLeftLevel', 'name', { size: 20 })], { width: 300, height: 34 }),
        bar('barLeftLevel', { width: 300, height: 15, fill: hex('#ff7fa0') }),
        text('labelLeftExp', 'note', { width: 300 }),
        list('nodeLevelLIst', { width: 302, height: 314, cell: [296, 84], gap: 8 }),
      ],
      side,
    ),
    { ...at(246, 300), hidden: true },
  ),
  closeButton('buttonLeftLevelClose', { ...at(404, 90), hidden: true }),
  group(
    'nodeLeftShop',
    panel(
      [
        row([say('今天卖过的', 'name', { size: 20 })], { width: 300, height: 34 }),
        list('nodeShopItemList', { width: 302, height: 350, cell: [296, 84], gap: 8 }),
      ],
      side,
    ),
    { ...at(246, 300), hidden: true },
  ),
  closeButton('buttonLeftShopClose', { ...at(404, 90), hidden: true }),

  // ——— gifts
  group(
    'nodeGift',
    panel(
      [
        row([say('送点什么', 'name', { size: 20 }), group('nodeGiftTip', text('labelGiftTip', 'note'))], { width: 600, height: 32, spread: true }),
        list('nodeGriftList', { width: 612, height: 224, cell: [146, 106], columns: 4, gap: 6 }),
      ],
      { width: 644, height: 292, gap: 6, padding: { left: 14, right: 14, top: 12, bottom: 16 } },
    ),
    { ...at(520, 396), hidden: true },
  ),
  closeButton('buttonGiveUp', { ...at(838, 256), hidden: true }),

  // ——— buying
  group(
    'nodeBuyShopItem',
    panel(
      [
        row(
          [
            image('spriteBuyShopItem', 72),
            column([text('labelBuyShopItemName', 'name', { width: 210, overflow: 'shrink', size: 21 }), text('labelBuyShopItemLeft', 'note')], {
              items: 'start',
              gap: 2,
            }),
          ],
          { width: 300, gap: 14 },
        ),
        group(
          'nodeAmount',
          row(
            [
              plainButton('buttonSub', '−', { width: 56, height: 46 }),
              text('labelBuyAmount', 'bigNumber', { width: 70, textAlign: 'center' }),
              plainButton('buttonAdd', '+', { width: 56, height: 46 }),
            ],
            { gap: 8 },
          ),
        ),
        rule(300),
        row([say('总价', 'label'), text('labelAllPrice', 'number')], line),
        row([say('粉丝省下', 'label'), text('labelFansDiscount', 'number', { color: color.leafDark })], line),
        row(
          [
            say('折扣券', 'label'),
            row(
              [
                group('nodeUseCoupon', text('labelUseCoupon', 'number', { color: color.leafDark }), { hidden: true }),
                group('nodeNotUseCoupon', text('labelCouponAmount', 'note')),
                plainButton('buttonUse', '选', { width: 56, height: 44, size: 17 }),
              ],
              { gap: 8 },
            ),
          ],
          { ...line, height: 44 },
        ),
        row([say('应付', 'title'), price('labelCurOverPrice', { big: true })], line),
        mainButton('buttonBuyShopItem', '买 下', { width: 300, height: 56 }),
      ],
      { width: 344, gap: 7, padding: { left: 20, right: 20, top: 18, bottom: 22 } },
    ),
    { ...at(512, 292), hidden: true },
  ),
  closeButton('buttonShopItemBuyColse', { ...at(682, 90), hidden: true }),
  group(
    'nodeCoupon',
    panel(
      [
        say('用哪张券？', 'name', { size: 20 }),
        list('nodeCouponList', { width: 262, height: 190, cell: [256, 56], gap: 6 }),
        mainButton('buttonUseCoupon', '使 用', { width: 200, height: 52 }),
      ],
      { width: 296, gap: 10, padding: { left: 14, right: 14, top: 16, bottom: 20 } },
    ),
    { ...at(840, 300), hidden: true },
  ),
  closeButton('buttonNodeCouponColse', { ...at(984, 146), hidden: true }),

  group(
    'nodeObtainLevelReward',
    panel(
      [
        image('spriteObtainLevel', 84),
        text('labelObtainLevelName', 'name'),
        text('labelObtainLevelDesc', 'body', { width: 270, textAlign: 'center' }),
        mainButton('buttonCloseObtainLevelReward', '收 下', { width: 180, height: 52 }),
      ],
      { width: 320, gap: 8, padding: { left: 20, right: 20, top: 20, bottom: 24 } },
    ),
    { ...at(512, 288), hidden: true },
  ),
  group(
    'nodeOver',
    panel([text('labelOver', 'name'), text('labelOverNext', 'body'), mainButton('buttonLeave', '明天见', { width: 180, height: 52 })], {
      width: 320,
      gap: 8,
      padding: { left: 20, right: 20, top: 22, bottom: 24 },
    }),
    { ...at(560, 300), hidden: true },
  ),
]);
