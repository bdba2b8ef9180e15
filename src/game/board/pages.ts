/*
 * Holds the pages and pieces that the board prefabs put together. The class of the board finds the
 * nodes by the field names given here, so a page name such as `nodeContent13` must match the one
 * in its menus. Button names likewise pair with its touch handlers.
 */
import { area, blueButton, column, group, mainButton, okButton, picture, plainButton, row, say, text, touchable } from '@/kit/words';
import { lines, page } from './boardParts';

/** The neighbours' requests. This page hangs on both boards, as do `heroes` and `newDistrict`. */

export const commissions = page('nodeContent12', '居民委托', [
  row(
    [
      lines(
        '谁家要找猫，谁家要搬柜子，谁家的话说了三遍没人听——都写在便民中心的委托簿上。\n' +
          '做一件，记一分。分能换东西，情分不能换，但也有人替你记着。',
        400,
      ),
      picture('game/board/stamp'),
    ],
    { gap: 18 },
  ),
  row([mainButton('buttonTrust', '看委托'), blueButton('buttonTrustShop', '委托商店'), plainButton('buttonCharacterBook', '人物风云录')], {
    gap: 14,
  }),
]);

/**
 * `who` names the portrait's folder, so a wrong one breaks only the picture, while `name` and
 * `deed` are the words shown.
 */
const honoured = (who: string, name: string, deed: string) =>
  column([picture(`portrait/${who}/smile`, { width: 92, height: 106 }), say(name, 'title'), say(deed, 'note', { width: 160, textAlign: 'center' })], {
    gap: 4,
  });

/**
 * This is a bare list rather than a page, because each board spreads it into its own
 * `nodeContent11` and adds a button below.
 */
export const heroes = [
  row(
    [
      honoured('NPCBaozi', '袁嫂', '破皮的包子一律送人，本月共送四十一个'),
      honoured('NPCGongtou', '雷叔', '吼了三十年，工地上没有一个人砸着脚'),
      honoured('NPCYiSheng', '陆医生', '半夜敲门也开，开了还问你吃没吃饭'),
    ],
    { gap: 18, items: 'start' },
  ),
] as const;

export const newDistrict = page('nodeContent13', '永兴新区', [
  row(
    [
      picture('game/board/plan'),
      lines('新区要盖楼、修路、种树。图纸上的太阳很大，工地上的也很大。\n想看一眼将来住的地方，就去永兴建设门口站一站。戴好帽子。', 300),
    ],
    { gap: 22 },
  ),
  mainButton('buttonGotoConstruction', '去看看工地', { width: 180 }),
]);

/**
 * The contest's two faces, `nodeChallenge` and `nodeChallengeDefault`, share one sheet and neither
 * is hidden here. The board class must switch one of them off, depending on whether a season is
 * found.
 */
export const season = group(
  'nodeContent21',
  area({ width: 640, height: 386 }, [
    picture('game/board/sheet', { x: 0, y: 0 }),
    say('赚钱大赛', 'heading', { color: 0x4a3346, size: 28, x: -4, y: 132 }),
    group(
      'nodeChallenge',
      column(
        [
          lines('七天时间，从五十块起，看谁攒得多。奖给名次，掌声给所有人。', 520),
          text('labelChallengeTime', 'title'),
          row([
            mainButton('buttonTakePart', '我要参加', { width: 170 }),
            okButton('buttonReward', '领取奖励', { width: 170, label: 'labelReward' }),
            plainButton('buttonRank', '排行榜', { width: 140 }),
          ]),
        ],
        { gap: 20 },
      ),
      { x: 0, y: -30 },
    ),
    group('nodeChallengeDefault', column([lines('这一届比完了，奖状还没晒干。\n下一届什么时候开始，看这张纸什么时候换。', 420)]), { x: 0, y: -20 }),
  ]),
  { x: 76, y: -24, hidden: true },
);

/**
 * Sits in the column of notes, below the fourth: that one is centred at 150 - 3 × 80 = -90, this
 * at -184.
 */
export const coupon = touchable('buttonHalfHair', picture('game/board/coupon'), { x: -372, y: -184 });
