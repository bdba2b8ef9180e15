import { finishChallenge, isChallengeOver, isInChallenge } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import type { Messages } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import type { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { ZVBase64 } from '@/zvsdk/ZVBase64';

const BOARD = '1';
const ANSWER_TIMEOUT = 5;
/** 元 above which the host is also told where the money came from. */
const REVIEW_LIMIT = 500_000;
const EVENT = { uploaded: 76_351, changes: 76_352, reasons: 76_353, flagged: 76_400 } as const;
const OFFLINE = '上传失败!请检查网络后重试！';

type Answer = 'SDK_GET_RANK_USER_INFO_RESULT' | 'SDK_REPORT_USER_INFO_IN_RANK_RESULT';
let waiting: Timer | null = null;

/** Asks for the result on the last evening of a challenge. */
export const offerUpload = (): void => void game.mgrTip.alertPrompt('提示', '挑战结束,快提交您的成绩吧!', '确定', uploadRankInfo);

/** Says why the upload failed. On the last evening it also offers a way out, so that a player without a network isn't stuck there. */
function offerAgain(why: string): void {
  game.mgrTip.showMsgTip(why);
  if (!isChallengeOver()) return;
  game.mgrTip.alertPrompt2('提示', '成绩还没有交上去。再试一次吗？', '不交了', '再试一次', () => finishChallenge(false), uploadRankInfo);
}

function whyNot(): string | undefined {
  if (!isInChallenge()) return '上传失败!未处于挑战中！';
  if (game.mgrSdk.uuid === '0') return '上传失败!uuid==0';
  if (game.mgrGameTimer.timeCode !== 1) return OFFLINE;
  return game.mgrRank.isInSeason() ? undefined : '上传失败!赛季不存在!';
}

export function uploadRankInfo(): void {
  const { mgrRank, mgrGreyArea, mgrSdk, mgrGameTimer } = game;
  const total = mgrGameTimer.getTotalAssets();
  if (Math.ceil(total) > REVIEW_LIMIT) {
    mgrSdk.statisCommonEvent(EVENT.changes, mgrRank.getMoneyChangeStr());
    mgrSdk.statisCommonEvent(EVENT.reasons, `${total},${mgrRank.getMoneyReasonStr()}`);
  }
  const refusal = whyNot();
  if (refusal) {
    offerAgain(refusal);
    return;
  }
  const entryOf = (amount: number) => ({
    uid: mgrSdk.uuid,
    score: mgrRank.processScore(amount, mgrGameTimer._debugCurServerTime),
    base64Name: ZVBase64.encode(mgrSdk.nickName),
    titleId: String(mgrRank.getTitleId()),
  });
  // Sends nothing while the answer to an earlier upload is still awaited.
  if (waiting?.isRunning()) return;
  const amount = Math.max(0, Math.ceil(total));
  const entry = entryOf(amount);
  if (Number.isNaN(Number(entry.score))) offerAgain('上传失败!score is NaN!');
  else if (!mgrGreyArea.isBlackMan() && mgrGreyArea.checkMoneySingle(mgrRank.getMoneyReasonArr()) && mgrGreyArea.checkMoneyAll(amount)) {
    // A better result that the player has already brought in this season stays on the board.
    listen('SDK_GET_RANK_USER_INFO_RESULT', ({ code, userInfo }) => {
      if (code === 1 && userInfo && mgrRank.analysisScore(userInfo.score) >= total) goHome(userInfo, '榜上还是你上回的成绩，那回更多。');
      else report(entry);
    });
    mgrSdk.getUserInfoByIdInRank(BOARD, mgrSdk.uuid);
  } else {
    mgrSdk.statisCommonEvent(EVENT.flagged, mgrSdk.uuid);
    mgrGreyArea.uploadCurRankInfo(entry);
    mgrGreyArea.markBlackMan();
    report(entryOf(0));
  }
}

function goHome(place: RankUser, result?: string): void {
  finishChallenge(true, result);
  game.mgrRank.keepPlace(place);
  // Restarting the day must not bring back a life that doesn't know of this result.
  game.mgrGameTimer.keepDayStart();
}
function report(entry: RankUser): void {
  listen('SDK_REPORT_USER_INFO_IN_RANK_RESULT', ({ code, userInfo }) => {
    if (code === 1) goHome(userInfo ?? entry);
    else offerAgain(OFFLINE);
  });
  game.mgrSdk.statisCommonEvent(EVENT.uploaded, entry.score);
  game.mgrSdk.reportUserInfoInRank(BOARD, entry);
}

/** Calls `heard` with the board's answer about the player. Without an answer the player may try again. */
function listen(message: Answer, heard: (answer: Messages[Answer]) => void): void {
  const own = game.mgrSdk.uuid;
  const fits = ({ rankId, uid, userInfo }: Messages[Answer]) => rankId === BOARD && (uid ?? userInfo?.uid ?? own) === own;
  waiting = slot.answer(message, ANSWER_TIMEOUT, fits, (answer) => (answer ? heard(answer) : offerAgain(OFFLINE)));
}

/** For testers: fills the board as if many players took part. */
export function _debugUpLoadRankInfo2(): void {
  const { mgrRank, mgrSdk, mgrGameTimer } = game;
  const poor = [100, 1000, 2000, 3000, 4000, 5000, 6000, 7000, 8000, 9000].map((from) => [from, from < 1000 ? 1000 : from + 1000] as const);
  for (const [from, to] of [...poor, [500_000, 1_000_000] as const]) {
    for (let i = 0; i < 10; i++) {
      mgrSdk.reportUserInfoInRank(BOARD, {
        uid: String(random(1_000_000, 9_999_999)),
        score: mgrRank.processScore(random(from, to), mgrGameTimer._debugCurServerTime),
        base64Name: ZVBase64.encode(`${mgrSdk.nickName}${i}`),
      });
    }
  }
}
