import { game } from '@/zvframework/game';
import { Base64, readName } from '@/zvframework/record/Base64';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { getHaveProps } from './bag';
import { soundFoe } from './foes';
import { hall, type RobotData } from './record';
import { CHOICE } from './rows';

/** The board with the town's robots, by rank. A search finds entries of it, not people. */
const BOARD = '10';
const FIND = 'bFind';
/** Places above and below one's own. */
const NEAR = 15;
/** How far apart two may be on the ladder. */
const STEPS = 2;
/** Seconds in which several changes become one entry. */
const GATHER = 3;

const entry = slot.memory(() => ({ bWaiting: false }));
/** The own robot has changed: others should meet it as it is now. */
export function entryChanged(): void {
  if (entry.bWaiting || hall.record.robotId === 0) return;
  entry.bWaiting = true;
  slot.after(GATHER, report);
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

/** Finds an opponent: asks for the player's own rank first, then for an entry nearby. */
export function findRobot(): void {
  game.mgrSdk.getUserInfoByIdInRank(BOARD, game.mgrSdk.uuid, FIND);
}
export function onMsgGetRankUserInfo({ rankId, userData, userInfo }: { rankId: string; userData?: string; userInfo?: Partial<RankUser> }): void {
  if (rankId !== BOARD || userData !== FIND) return;
  // Players without a rank search at the lower end, among the newcomers.
  const own = Number(userInfo?.rank) || 60 - NEAR;
  const first = Math.max(1, own - NEAR);
  game.mgrSdk.getUserInfoListByRankId(
    BOARD,
    Array.from({ length: own + NEAR - first + 1 }, (_, i) => String(first + i)),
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
    const bNear = Math.abs(Math.floor(Number(entry?.score)) - hall.record.rankLevel) <= STEPS;
    const robot = bNear && entry.uid !== game.mgrSdk.uuid ? read(entry) : null;
    return robot ? [robot] : [];
  });
  const foe = randomOne(found);
  if (foe) game.mgrHappyFight.enemyRobotInfo = foe;
}
/** Anybody can write anything there. */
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
    // A robot whose things can't be read fights with its bare hands.
    return [];
  }
}

/** The next two ranks have seen another one already: each evening somebody else is in the hall. */
export const generateAIRobotId = (rankLevel: number): number => CHOICE[(rankLevel + game.mgrGameTimer.getCurDayIndex()) % CHOICE.length]!;
