import { COP_DB_ID } from '@/cfgIds';
import { enterGameScene } from '@/world/control/enterGameScene';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { packText, unpackText } from '@/zvframework/record/compress';
import { roleKey } from '@/zvframework/record/recordKeys';
import { type Part, readJson } from '@/zvframework/record/recordLayouts';

/** Key of the player's usual life, which is kept in the record during the challenge. */
const LIFE_BEFORE = 'lifeBefore';
export const CHALLENGE_DAYS = 7;
/** 元 at the start, the same for all players. */
export const PURSE = 50;
const GOLD = ItemConst.ITEM_ID_GOLD;

export const isInChallenge = (): boolean => game.mgrGameTimer.getData(LIFE_BEFORE) !== undefined;
const isCopNotOpenChallenge = (): boolean => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_not_open_challenge) === 1;

export function startChallenge(): void {
  if (isInChallenge()) game.mgrTip.showMsgTip('你已经在挑战中了!');
  else if (game.mgrGameTimer.isPauseTime()) game.mgrTip.showMsgTip('正在体验中');
  else if (isCopNotOpenChallenge()) game.mgrTip.showMsgTip('当前渠道暂未开放此功能');
  else game.mgrDirector.openDialog('vChallengeStartDialog');
}

/** Starts the seven days with a new life. The usual one is kept and comes back afterwards. */
export function beginChallenge(): void {
  if (isInChallenge()) return;
  const { mgrGameTimer, mgrBag } = game;
  mgrGameTimer.beginLife({}, { [LIFE_BEFORE]: packText(mgrGameTimer.outputCurRecord()), day: 1, time: mgrGameTimer.dayStartTime });
  mgrBag.addItemAmount(GOLD, PURSE, '');
  enterGameScene();
}
/** Returns the usual life. If it is damaged, the life of the challenge goes on in its place. */
function lifeBefore(before: string): Part {
  try {
    return readJson(unpackText(before)) as Part;
  } catch (error) {
    console.error('the life before the challenge can not be read', error);
    const { [roleKey(LIFE_BEFORE, game.mgrGameRole.gameRoleId)]: _, ...now } = readJson(game.mgrGameTimer.outputCurRecord()) as Part;
    return now;
  }
}
/** Returns day and money of the usual life, while the slot plays the challenge; null otherwise. `played`: that slot's part of another save. */
export function tellWaitingLife(slot: number, played = game.mgrRecord.rolePart(slot)): { day: number; gold: number } | null {
  const before = played[roleKey(LIFE_BEFORE, slot)];
  if (before === undefined) return null;
  try {
    const life = readJson(unpackText(String(before))) as Part;
    return { day: Number(life[roleKey('day', slot)]) || 1, gold: game.mgrGameRole.getSavedGold(slot, life) };
  } catch (error) {
    console.error('the life before the challenge can not be read', error);
    return null;
  }
}
/** Returns to the usual life. `result`: text about the outcome of the challenge. */
export function finishChallenge(bUploaded: boolean, result = bUploaded ? '成绩已经上榜，月底领奖，' : ''): void {
  const before = game.mgrGameTimer.getData<string>(LIFE_BEFORE);
  if (before === undefined) return;
  game.mgrDirector.closeAllViews();
  game.mgrGameTimer.beginLife(lifeBefore(before), {});
  enterGameScene();
  game.mgrTip.showMsgTip(`${result}欢迎回到原来的生活!`);
}
/** Returns the part of the record that a restart within the challenge keeps: the usual life. */
export const keptByChallenge = (): Record<string, string> => {
  const before = game.mgrGameTimer.getData<string>(LIFE_BEFORE);
  return before === undefined ? {} : { [LIFE_BEFORE]: before };
};

/** Whether it is the last day of the challenge. */
export const isChallengeOver = (): boolean => isInChallenge() && game.mgrGameTimer.getCurDayIndex() >= CHALLENGE_DAYS;
