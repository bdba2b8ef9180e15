import { cfg } from '@/cfg';
import { feastMoment, feastTime, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { Base64 } from '@/zvframework/record/Base64';
import { random, randomOne } from '@/zvframework/tools/random';
import { dateOf, serverNow } from './NewYear';
import { ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID, BOARD } from './TownProgress';

/** Tester functions for the festival, for the tester page. */

/** Wood handed in by made-up players: least and most in each group of five. */
const BANDS = [
  [50, 100],
  [101, 200],
  [201, 300],
  [301, 400],
  [401, 500],
  [501, 600],
] as const;
const EACH = 5;
/** Wood that the town collects on each of its first six days. */
const A_DAY = 91_700_000;
const FIRST_DAY = -16;

const anyOf = (rows: Record<string, { id: number }>): number => randomOne(Object.values(rows))?.id ?? 0;
/** Returns random clothes for a made-up player. */
const _debugClothInfo = (): number[] => [
  anyOf(cfg.get_role_headwear_db_map()),
  anyOf(cfg.get_role_cloth_db_map()),
  anyOf(cfg.get_hair_style_db_map()),
  anyOf(cfg.get_hair_dye_db_map()),
  anyOf(cfg.get_emote_db_map()),
];

export function _debugUpLoadRankInfo(): void {
  const { mgrSdk, mgrNewYear2024: feast } = game;
  for (const [band, [least, most]] of BANDS.entries()) {
    for (let i = 0; i < EACH; i++) {
      const total = random(least, most);
      mgrSdk.reportUserInfoInRank(BOARD, {
        uid: String(random(1_000_000, 9_999_999)),
        score: feast.processScore(total),
        base64Name: Base64.encode(`${mgrSdk.nickName}${band}${i}`),
        clothStr: _debugClothInfo().join('_'),
      });
      mgrSdk.requireAddUserScore(ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID, total);
    }
  }
}

let bAdded = false;
/** Raises the town's progress to that of one of its first days. This can't be undone. */
export function _debugAddProgress(): void {
  const { mgrTip, mgrSdk, mgrNewYear2024: feast } = game;
  if (bAdded) {
    mgrTip.showMsgTip('已经设置过全服进度!重启游戏后可再次设置!');
    return;
  }
  if (!feast.allServerRankInfo) {
    mgrTip.showMsgTip('当前未获取全服信息!无法增加!');
    return;
  }
  mgrTip.showMsgTip(`当前全服进度为${feast.getAllServerScore()},设置进度不可逆,请慎重选择!`);
  const targets = Array.from({ length: 6 }, (_, day) => ({ from: feastMoment('newYear', FIRST_DAY + day), score: A_DAY * (day + 1) }));
  const dateText = (time: number): string => {
    const date = new Date(time);
    return JSON.stringify([date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours()]);
  };
  mgrTip.showPicker(
    '',
    targets.map((value) => ({ text: `${dateText(value.from)}进度:${value.score}`, value })),
    ({ from, score }) => {
      const missing = score - feast.getAllServerScore();
      if (serverNow() === 0) mgrTip.showMsgTip('请检查网络后重试！');
      else if (feastTime() < from) mgrTip.showMsgTip('当前还未到这个时间');
      else if (missing <= 0) mgrTip.showMsgTip('全服进度已经大于或等于要设置的进度');
      else {
        bAdded = true;
        mgrSdk.requireAddUserScore(ALL_SCORE_RANK_ID, ALL_SCORE_USER_ID, missing);
        mgrTip.showMsgTip('设置成功,请重启游戏后查看进度是否更新');
      }
    },
  );
}

/** Moves the time to a minute before the next evening of the gala. */
export function _debugNextShow(): void {
  const { mgrNewYear2024: feast, mgrTip } = game;
  const next = Object.values(cfg.get_year2024_gala_time_db_map()).find(({ galaStartTime }) => dateOf(galaStartTime) > serverNow() + 60_000);
  if (next) moveDate(dateOf(next.galaStartTime) - 60_000);
  feast.readCounter();
  mgrTip.showMsgTip(next ? `第${next.id}晚，一分钟后开演` : '八场都演完了!');
}
