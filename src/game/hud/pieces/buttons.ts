import type { Node } from '@/engine/node';
import { eye } from '@/engine/text/legible';
import { type Piece, piece } from '@/kit/piece';
import { upArrow } from '@/kit/pointOut';
import { buttonInk } from '@/kit/skins';
import { color, hex } from '@/kit/style';
import { area, bubble, column, deco, group, icon, image, picture, plainButton, roundButton, row, say, spot, text, touchable } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

/** A badge at the corner of the phone button, for news. */
const notice = <const N extends string>(field: N, which: string) =>
  group(field, area({ width: 30, height: 30 }, [deco('badge', { width: 30, height: 30, x: 0, y: 0 }), icon(which, 20, { x: 0, y: 0 })]), {
    x: 28,
    y: 26,
    hidden: true,
  });

/** Buttons at the lower right. The large one offers the nearest action. */
export const thumbButtons = [
  touchable(
    'buttonAction',
    area({ width: 104, height: 104 }, [
      deco('round104-main', { x: 0, y: 0 }),
      image('spriteAction', 36, { x: 0, y: 6 }),
      text('labelAction', 'name', { size: 21, width: 78, textAlign: 'center', overflow: 'shrink', color: hex(buttonInk.main), x: 0, y: -22 }),
      // The key for this button, shown to players who use a keyboard.
      text('labelActionKey', 'note', { first: '空格', size: 13, color: hex(buttonInk.main), x: 0, y: -41, hidden: true }),
      group('nodeClosing', picture('2d/ui/hud/closing'), { x: 0, y: 0, hidden: true }),
      // Name of the person or place, on the upper edge of the button.
      group(
        'nodeActionName',
        bubble('panelSmall', [text('labelActionName', 'name', { size: 17 })], {
          row: true,
          height: 30,
          padding: { left: 10, right: 10, top: 0, bottom: 3 },
        }),
        { x: 0, y: 42 },
      ),
    ]),
    { x: 436, y: -212, anchor: 'LRB' },
  ),
  touchable(
    'buttonPhone',
    area({ width: 76, height: 76 }, [
      deco('round76-plain', { x: 0, y: 0 }),
      image('spritePhone', 40, { x: 0, y: 11 }),
      say('手机', 'name', { size: 16, x: 0, y: -20 }),
      notice('nodePhoneNewMessage', 'speech-balloon'),
      notice('nodePhoneTaobaoMessage', 'shopping-bags'),
      notice('nodePhoneHouseMovingMessage', 'package'),
      notice('nodeZelianTip', 'red-heart'),
      // Reminder of the almanac, which is worth most before the first job of the day. Its right edge is the button's left edge.
      row(
        [
          group(
            'nodePhoneFate',
            row(
              [
                bubble('panelSmall', [say('开工前看看手机黄历', 'name', { size: 15 })], {
                  row: true,
                  height: 30,
                  padding: { left: 8, right: 8, top: 0, bottom: 3 },
                }),
              ],
              // High enough for a finger.
              { height: 44 },
            ),
            { hidden: true },
          ),
        ],
        { width: 240, justify: 'end', x: -134, y: 36 },
      ),
    ]),
    { x: 332, y: -232, anchor: 'LRB' },
  ),
  roundButton('buttonBag', 'backpack', '背包', { x: 344, y: -142, anchor: 'LRB' }),
  roundButton('buttonMap', 'world-map', '地图', { x: 440, y: -108, anchor: 'LRB' }),
] as const;

/** Sizes of the small buttons. On a small screen they are larger and farther apart, so that a thumb hits only one. */
const sizesNow = () =>
  eye.wants > 0 ? { small: { width: 92, height: 56, size: 22 }, gap: 14 } : { small: { width: 70, height: 44, size: 17 }, gap: 8 };
/** The button for following the game, with an arrow that some hosts show. */
const followOf = (look: { width: number; height: number; size: number }): Piece<{ buttonFollow: ScleableButton; nodeFollowArrow: Node }> =>
  piece(() => {
    const button = plainButton('buttonFollow', '关注', look).build();
    button.addChild(group('nodeFollowArrow', upArrow, { x: 0, y: -look.height, hidden: true }).build());
    return button;
  });
const rareOf = ({ small, gap }: ReturnType<typeof sizesNow>) =>
  group(
    'nodeLeftTopButtons',
    row(
      [
        group(
          'nodeTelescoping',
          row(
            [
              plainButton('buttonGiveUpChallenge', '放弃', small),
              plainButton('buttonSupperEasy', '精彩', small),
              plainButton('buttonGameBox', '游戏盒', small),
              plainButton('buttonZQ', '高级', small),
              plainButton('nodeLicenseQQ', '版号', small),
              plainButton('nodelicense', '版号', small),
              plainButton('buttonDesktop', '桌面', small),
              plainButton('buttonShare', '分享', small),
              plainButton('buttonDouyinSide', '侧栏', small),
              plainButton('buttonInvite', '邀请', small),
              followOf(small),
              plainButton('buttonCoCreate', '共创', small),
              plainButton('buttonCDK', '兑换码', small),
              plainButton('buttonHome', '回标题', small),
              plainButton('buttonBreakAway', '脱困', small),
              plainButton('buttonUpdateNotice', '公告', small),
              plainButton('buttonCloudStorage', '云存', small),
              plainButton('buttonRecordFile', '存档', small),
            ],
            { gap },
          ),
          { hidden: true },
        ),
        plainButton('buttonTelescopingOut', '更多', small),
        plainButton('buttonTelescopingIn', '收起', { ...small, hidden: true }),
      ],
      { gap },
    ),
  );

/** Rarely used buttons, which can be folded away. */
const rare: ReturnType<typeof rareOf> = piece(() => rareOf(sizesNow()).build());

const line = { gap: 6 } as const;
const disc = { size: 60 } as const;

/** Buttons at the right edge: above those for the player's own things, below those for events in town. */
const offers = column(
  [
    group(
      'nodeRightTopButtons',
      row(
        [
          spot('nodeJumpOtherGame', { width: 76, height: 76, hidden: true }),
          roundButton('buttonBreakPromise', 'warning', '失信', disc),
          roundButton('buttonExpress', 'package', '快递', disc),
          touchable(
            'buttonWorkingRoad',
            area({ width: 60, height: 60 }, [
              deco('round60-plain', { x: 0, y: 0 }),
              icon('motorway', 30, { x: 0, y: 8 }),
              say('生涯', 'name', { size: 15, x: 0, y: -15 }),
              group(
                'nodeFutureTip',
                area({ width: 26, height: 26 }, [deco('badge', { x: 0, y: 0 }), say('!', 'note', { color: color.white, x: 0, y: 0 })]),
                {
                  x: 22,
                  y: 22,
                  hidden: true,
                },
              ),
            ]),
          ),
          roundButton('buttonMedal', 'sports-medal', '勋章', disc),
          roundButton('buttonAchieve', 'trophy', '成就', disc),
          roundButton('buttonTask', 'clipboard', '任务', disc),
        ],
        line,
      ),
    ),
    row(
      [
        roundButton('buttonNewYear2024', 'red-paper-lantern', '新年', disc),
        roundButton('buttonNewYear2024GalaCountdown', 'performing-arts', '晚会', disc),
        roundButton('buttonDragonBoat', 'dragon-face', '端午', disc),
        roundButton('buttonAnniversary', 'admission-tickets', '永兴节', disc),
        roundButton('buttonCurActivity', 'watermelon', '顶门', disc),
        roundButton('buttonActivity', 'party-popper', '活动', disc),
        roundButton('buttonMoreGame', 'wrapped-gift', '福利', disc),
        roundButton('buttonLoyalty', 'star', '积分', disc),
        roundButton('buttonRebuildList', 'building-construction', '重建', disc),
        roundButton('buttonFoodAndClothing', 'sheaf-of-rice', '温饱', disc),
        roundButton('buttonRadioStation', 'radio', '电台', disc),
        roundButton('buttonAddSpeed', 'running-shoe', '加速', disc),
      ],
      line,
    ),
    rare,
  ],
  { width: 258, height: 184, gap: 7, items: 'end' },
);

const setting = roundButton('buttonSetting', 'gear', '', { size: 48, x: 476, y: 257, anchor: 'LRT' });

export const topButtons = [
  group('nodeOffers', offers, { x: 371, y: 94, anchor: 'LRT' }),
  // Events unfold to the left of the other buttons.
  group('nodeRightButtons', spot('nodeActivity'), { x: 236, y: 89, anchor: 'LRT' }),
  setting,
] as const;

/** The warning before the player faints, below the tips under the clock. */
export const emergency = group(
  'nodeEmergency',
  bubble('toast', [icon('health', 26), text('labelEmergency', 'title', { color: color.white })], {
    row: true,
    height: 48,
    padding: { left: 18, right: 20, top: 0, bottom: 0 },
  }),
  { x: 0, y: 116, anchor: 'LT', hidden: true },
);
