import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import type { ExtraOption } from '@/game/story/mgrStory';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { E_DRIVE_TEST_TEST_STATE } from './licence';
import type { DrivingCoachDialogueRow } from './rows';

const COACH = 'NPCDrivingCoach';
/**
 * Types of options. `HIDDEN_WITH_BICYCLE`: hidden from players with a bicycle by subscription. `FORMAL_TESTS`: show how many days the test is still
 * away.
 */
const HIDDEN_WITH_BICYCLE = 10;
const FORMAL_TESTS: readonly (number | undefined)[] = [24, 28, 49, 52];
/** Ids of the options that testers can always choose. */
const FOR_TESTERS = [702, 704, 707, 709, 710, 717, 718, 712, 713, 715, 716] as const;

function fitsFailures(row: DrivingCoachDialogueRow, failed: number): boolean {
  const threshold = row.bCopUseOther && game.mgrGame.isDouyinZhitouAd() ? (row.otherFailedCount ?? 0) : row.testFailedCount;
  if (row.symbol === 'EQUAL') return failed === threshold;
  return row.symbol === 'GREATOREQUAL' && failed >= threshold && (row.symbolExt !== 'LESS' || failed <= (row.testFailedCountExt ?? 0));
}

/** Returns the words of an option, or null if it isn't offered. */
function labelOf(row: OptionRow): string | null {
  const { name, type, adEventId } = row;
  if (!game.GameProxy.isOffered(row)) return null;
  if (row.needCoin) return game.GameProxy.pricedName(row);
  if (adEventId) {
    const bHidden = type === HIDDEN_WITH_BICYCLE && game.mgrGame.isBycycleVip();
    return !bHidden && game.mgrAd.preCheckCanTriggerAdEvent(adEventId) ? name : null;
  }
  const { mgrDrivingTest } = game;
  const bWaiting = FORMAL_TESTS.includes(type) && mgrDrivingTest.getTestState() === E_DRIVE_TEST_TEST_STATE.CAN_NOT_TEST;
  return bWaiting ? `距离正式考试剩余:${mgrDrivingTest.getTestTestLeftDay()}天` : name;
}

/** Returns how an option changes mood, fullness and health and how long it takes, for the player to read before choosing. */
function costsOf({ name, feelNum = 0, fullNum = 0, healthNum = 0, needMins = 0 }: OptionRow): string {
  const changes = game.mgrPlayerState.tellTreat([feelNum, fullNum, healthNum], needMins);
  const parts = [...changes, needMins && `时长${needMins}分`].filter(Boolean);
  return parts.length ? `${name}:${parts.join('  ')}` : '';
}

/** Returns the greetings of 严教练 that fit the player's progress. */
function dialoguesNow(): DrivingCoachDialogueRow[] {
  const { mgrDrivingTest } = game;
  const testState = mgrDrivingTest.getTestState();
  return Object.values(cfg.get_driving_coach_dialogue_db_map()).filter(
    (row) => row.state === mgrDrivingTest.state && row.testState === testState && fitsFailures(row, mgrDrivingTest.getTestFailedCount()),
  );
}
/** Returns the options that 严教练 offers now. All greetings that fit the player have the same options. */
export const coachOffers = (): readonly OptionRow[] => dialoguesNow()[0]?.optionIds.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []) ?? [];

/** Opens the talk with 严教练: he says how far the player is, and offers the next step. */
export function checkContent(): void {
  const dialogue = randomOne(dialoguesNow());
  if (!dialogue) return;
  let { storyId } = dialogue;
  const offered: (ExtraOption & { use(): void })[] = [];
  const costs: string[] = [];
  const talks = game.mgrPlot.getTaskOptions(COACH);
  const meant = game.mgrPlot.getMeant(COACH, coachOffers().filter(game.GameProxy.isOffered), talks);
  for (const id of dialogue.optionIds) {
    const row = cfg.get_fix_NPC_option_db(id);
    const content = row && labelOf(row);
    if (!content) continue;
    const bAd = !row.needCoin && Boolean(row.adEventId);
    if (bAd) game.mgrSdk.statisVideoPointEvent(row.adEventId!, 1);
    if (bAd && row.adStoryId) storyId = row.adStoryId;
    offered.push({ content, bAd, bTask: row === meant, use: () => game.GameProxy.tryUseOption(row, COACH) });
    costs.push(costsOf(row));
  }
  for (const task of talks) offered.push({ ...task, bTask: task === meant, use: () => task.callback(null) });
  // The player can always leave without taking a test.
  offered.push({ content: '下次再说', use: () => {} });
  game.GameProxy.playStory(storyId, costs.filter(Boolean).join('\n'), offered, (number) => offered[number - 1]?.use());
}

/** Lets testers choose any test, without price or wait. */
function showTesterPicker(): void {
  const options = FOR_TESTERS.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []).map((row) => ({ text: row.name, value: row }));
  game.mgrTip.showPicker('', options, (row) => game.GameProxy.useOption(row));
}

export function speakWithCoach(): void {
  if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) showTesterPicker();
  else checkContent();
}
