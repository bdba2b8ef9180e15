import { buttonInk } from '@/kit/skins';
import { color, hex } from '@/kit/style';
import { area, bubble, column, deco, group, icon, image, okButton, picture, plainButton, roundButton, row, say, text, touchable } from '@/kit/words';

/** What waits on the phone, on its corner. */
const notice = <const N extends string>(field: N, which: string) =>
  group(field, area({ width: 30, height: 30 }, [deco('badge', { width: 30, height: 30, x: 0, y: 0 }), icon(which, 20, { x: 0, y: 0 })]), {
    x: 28,
    y: 26,
    hidden: true,
  });

/** Round the right thumb. The large one does what the place offers. */
export const thumbButtons = [
  touchable(
    'buttonAction',
    area({ width: 104, height: 104 }, [
      deco('round104-main', { x: 0, y: 0 }),
      image('spriteAction', 52, { x: 0, y: 15 }),
      text('labelAction', 'name', { size: 21, color: hex(buttonInk.main), x: 0, y: -26 }),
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
    ]),
    { x: 332, y: -232, anchor: 'LRB' },
  ),
  roundButton('buttonBag', 'backpack', '背包', { x: 344, y: -142, anchor: 'LRB' }),
  roundButton('buttonMap', 'world-map', '地图', { x: 440, y: -108, anchor: 'LRB' }),
] as const;

const small = { width: 70, height: 44, size: 17 } as const;

/** Settings, and what is needed so rarely that it folds away. */
const leftTop = group(
  'nodeLeftTopButtons',
  row(
    [
      group(
        'nodeTelescoping',
        row(
          [
            plainButton('buttonSupperEasy', '精彩', small),
            plainButton('buttonGameBox', '更多', small),
            plainButton('buttonDesktop', '桌面', small),
            plainButton('buttonShare', '分享', small),
            plainButton('buttonDouyinSide', '侧栏', small),
            plainButton('buttonInvite', '邀请', small),
            plainButton('buttonHome', '标题', small),
            plainButton('buttonBreakAway', '脱困', small),
            plainButton('buttonUpdateNotice', '公告', small),
            plainButton('buttonCloudStorage', '云存', small),
          ],
          {
            width: 304,
            gap: 8,
            justify: 'end',
          },
        ),
        { hidden: true },
      ),
      touchable('buttonTelescopingOut', area({ width: 44, height: 44 }, [picture('2d/ui/hud/fold')])),
      touchable('buttonTelescopingIn', picture('2d/ui/hud/unfold'), { hidden: true }),
    ],
    { gap: 8 },
  ),
);

const upperRight = group(
  'nodeUpperRight',
  row([okButton('buttonStopAllDay', '结束今天', { icon: 'bed', width: 126, height: 44, size: 17 }), leftTop], {
    width: 480,
    gap: 10,
    justify: 'end',
  }),
  {
    x: 260,
    y: 178,
    anchor: 'LRT',
  },
);

/** What the town has to offer beyond the day's work: each comes when its time has come. */
const rightTop = group(
  'nodeRightTopButtons',
  column(
    [
      roundButton('buttonTask', 'clipboard', '', { size: 48 }),
      roundButton('buttonAchieve', 'trophy', '', { size: 48 }),
      roundButton('buttonRadioStation', 'radio', '', { size: 48 }),
      roundButton('buttonAddSpeed', 'running-shoe', '', { size: 48 }),
      roundButton('buttonExpress', 'package', '', { size: 48 }),
    ],
    { gap: 10 },
  ),
  { x: 476, y: 60, anchor: 'LRT' },
);

const setting = roundButton('buttonSetting', 'gear', '', { size: 48, x: 476, y: 257, anchor: 'LRT' });

export const topButtons = [upperRight, rightTop, setting] as const;

/** Nobody can overlook it. */
export const emergency = group(
  'nodeEmergency',
  bubble('toast', [icon('health', 26), text('labelEmergency', 'title', { color: color.white })], {
    row: true,
    height: 48,
    padding: { left: 18, right: 20, top: 0, bottom: 0 },
  }),
  { x: 0, y: 168, anchor: 'LT', hidden: true },
);
