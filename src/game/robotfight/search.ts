import { game } from '@/zvframework/game';
import { Base64, readName } from '@/zvframework/record/Base64';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { getHaveProps } from './bag';
import { soundFoe } from './foes';
import { hall, type RobotData } from './record';
import { CHOICE } from './rows';

/** The host's ranking of robots. A search finds entries in it, not people who are online. */
const BOARD = '10';
const FIND = 'bFind';
/** Places above and below the player's own that are searched. */
const PLACES_SEARCHED = 15;
/** Greatest difference between the ranks of two opponents. */
const MAX_RANK_DIFFERENCE = 2;
/** Seconds for which changes are collected before they are reported. */
const REPORT_DELAY = 3;

const entry = slot.memory(() => ({ bWaiting: false }));
/** Reports the player's changed robot to the ranking, so that others meet it as it is now. */
export function entryChanged(): void {
  if (entry.bWaiting || hall.record.robotId === 0) return;
  entry.bWaiting = true;
  slot.after(REPORT_DELAY, report);
}
function report(): void {
  entry.bWaiting = false;
  const { uuid, nickName } = game.mgrSdk;
  const { robotId, robotLevel, rankLevel } = hall.record;
  if (!uuid || uuid === '0' || robotId === 0) return;
  game.mgrSdk.reportUserInfoInRank(BOARD, {
    uid: uuid,
    score: String(rankLevel),
    base64Name: Base64.encode(nickName),
    hfRobotId: String(robotId),
    hfRobotLevel: String(robotLevel),
    hfProps: JSON.stringify(getHaveProps()),
  });
}

/** Looks for an opponent: asks for the player's place first, then for entries near it. */
export function findRobot(): void {
  game.mgrSdk.getUserInfoByIdInRank(BOARD, game.mgrSdk.uuid, FIND);
}
export function onMsgGetRankUserInfo({ rankId, userData, userInfo }: { rankId: string; userData?: string; userInfo?: Partial<RankUser> }): void {
  if (rankId !== BOARD || userData !== FIND) return;
  // Players without a place search at the lower end, among new players.
  const own = Number(userInfo?.rank) || 60 - PLACES_SEARCHED;
  const first = Math.max(1, own - PLACES_SEARCHED);
  game.mgrSdk.getUserInfoListByRankId(
    BOARD,
    Array.from({ length: own + PLACES_SEARCHED - first + 1 }, (_, i) => String(first + i)),
    FIND,
  );
}

interface Answer {
  rankId: string;
  code: number;
  userData?: string;
  userInfoList?: Record<string, RankUser>;
}
export function onMsgGetRankUserInfoList({ rankId, code, userData, userInfoList }: Answer): void {
  if (rankId !== BOARD) return;
  if (code !== 1) {
    game.mgrTip.showMsgTip('获取互助组数据失败!');
    return;
  }
  if (userData !== FIND) return;
  const found = Object.values(userInfoList ?? {}).flatMap((entry) => {
    const bNear = Math.abs(Math.floor(Number(entry?.score)) - hall.record.rankLevel) <= MAX_RANK_DIFFERENCE;
    const robot = bNear && entry.uid !== game.mgrSdk.uuid ? read(entry) : null;
    return robot ? [robot] : [];
  });
  const foe = randomOne(found);
  if (foe) game.mgrHappyFight.enemyRobotInfo = foe;
}
/** Checks an entry of the ranking, because anybody can write anything there. Returns null if it is no robot. */
function read(entry: RankUser): RobotData | null {
  const text = (key: string): string => (typeof entry[key] === 'string' ? (entry[key] as string) : '');
  return soundFoe({
    base64Name: readName(entry.base64Name),
    robotId: text('hfRobotId'),
    robotLevel: text('hfRobotLevel'),
    props: propsOf(text('hfProps')),
  });
}
function propsOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // A robot whose props can't be read fights without any.
    return [];
  }
}

/** Returns the robot of an opponent made by the game. It changes with rank and day. */
export const generateAIRobotId = (rankLevel: number): number => CHOICE[(rankLevel + game.mgrGameTimer.getCurDayIndex()) % CHOICE.length]!;
