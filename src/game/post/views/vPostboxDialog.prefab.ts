import { tabs } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, at, blueButton, bubble, column, deco, group, mainButton, okButton, panel, picture, plainButton, row, say, text } from '@/kit/words';
import { head } from '../sheet';

/** A list of letters. All three lists lie in the same place. */
const letters = <const N extends string>(field: N) => list(field, { width: 592, height: 262, cell: [580, 70], gap: 6, x: 0, y: -2 });

const inside = area({ width: 640, height: 470 }, [
  picture('game/post/open', here),
  tabs('tabs', {
    tabs: [
      { says: '新信', button: 'buttonPageNew' },
      { says: '看过的', button: 'buttonPageLook' },
      { says: '星标', button: 'buttonPageStar' },
    ],
    x: -134,
    y: 170,
  }),
  text('labelListCapacity', 'number', { x: 232, y: 170, color: color.paper }),
  letters('nodeListNew'),
  letters('nodeListLook'),
  letters('nodeListStar'),
  group(
    'nodeEmpty',
    column([say('暂无邮件', 'name', { color: color.paper }), say('里面住着一点风', 'note', { color: color.paper2 })], { gap: 4 }),
    here,
  ),
  group(
    'nodeFunc',
    row([plainButton('buttonDelete', '扔掉', { width: 110, height: 50 }), okButton('buttonLook', '拆开看看', { width: 150, height: 50 })], {
      gap: 12,
    }),
    {
      x: 150,
      y: -172,
    },
  ),
  blueButton('buttonReceiveAll', '全部收下', { width: 170, height: 50, x: -198, y: -172 }),
]);

const line = { width: 232, spread: true } as const;
const desk = panel(
  [
    say('我的邮编', 'note'),
    row([text('labelMyAccount', 'number', { size: 19 }), plainButton('buttonCopy', '复制', { width: 78, height: 46, size: 17 })], { gap: 10 }),
    row([say('今日上限', 'label'), text('labelSendNum', 'number')], line),
    row([say('拥有信封', 'label'), text('labelOwnCostNum', 'number')], line),
    group('nodeBtnBgSendPost', mainButton('buttonSendPost', '写 信', { width: 220, height: 62, size: 26, icon: 'pencil' })),
    group(
      'nodeHelpEachOther',
      area({ width: 220, height: 52 }, [
        blueButton('buttonHelpEachOther', '互助组', { width: 220, height: 52, ...here }),
        // Marks new applications, which also raise the flag on the letterbox.
        group('nodeKnocks', deco('badge'), { x: 104, y: 20, hidden: true }),
      ]),
    ),
  ],
  { width: 262, gap: 9 },
);

/** The letterbox screen, which shows the postbox from inside. */
export default area({ width: 1024, height: 576 }, [
  picture('game/post/square', here),
  picture('game/post/door', at(36, 324)),
  group('nodeInside', inside, at(410, 324)),
  group('nodeDesk', desk, { ...at(876, 300), anchor: 'LR' }),
  group(
    'nodeLimitDouble',
    bubble(
      'ribbon',
      [
        row(
          [
            say('暑期限定：在', 'label', { color: color.white }),
            text('labelLimitDoubleTime', 'label', { color: color.white }),
            say('内每日邮件次数翻倍', 'label', { color: color.white }),
          ],
          { gap: 2 },
        ),
      ],
      { padding: { left: 18, right: 18, top: 6, bottom: 8 } },
    ),
    {
      ...at(440, 40),
      hidden: true,
    },
  ),
  ...head('邮筒'),
]);
