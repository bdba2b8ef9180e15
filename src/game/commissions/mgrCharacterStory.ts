import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { CharacterStoryRow } from './rows';

interface RewardState {
  /** Whether the story was ever open: from then on it stays open. */
  bUnlock: boolean;
  bObtain: boolean;
}
interface StoryRecord {
  characterStoryRewardState: Record<number, RewardState>;
  /** Stories that the player has read in the book. */
  clickCharacterStorys: number[];
}

const BOOK = 9530;

/** The player's progress in the book of the town's people: stories read, and rewards taken. */
export class mgrCharacterStory extends GameManager {
  static override readonly RECORD_KEY = 'mgrCharacterStory';
  private static record: StoryRecord;

  static override onLoad(): void {
    mgrCharacterStory.loadRecord();
    mgrCharacterStory.loadDefault();
    slot.on(mgrCharacterStory, { SIDE_QUEST_REWARD: mgrCharacterStory.tellNews });
  }
  static loadRecord(): void {
    mgrCharacterStory.record = mgrCharacterStory.read<StoryRecord>({
      characterStoryRewardState: mapOf({ bUnlock: false, bObtain: false }),
      clickCharacterStorys: listOf(0),
    });
  }
  static saveRecord(): void {
    mgrCharacterStory.save(mgrCharacterStory.record);
  }
  static loadDefault(): void {
    for (const { id } of mgrCharacterStory.storiesWithReward()) mgrCharacterStory.getCharacterStoryRewardState(id);
    mgrCharacterStory.saveRecord();
  }
  private static storiesWithReward(): CharacterStoryRow[] {
    return Object.values(cfg.get_character_story_db_map()).filter(({ rewards }) => rewards.length > 0);
  }
  /** Shows stories that have just opened, if the player has the book. */
  private static tellNews(): void {
    if (game.mgrBag.getItemAmount(BOOK) < 1) return;
    const news = mgrCharacterStory.storiesWithReward().filter(({ id }) => !mgrCharacterStory.getCharacterStoryRewardState(id).bUnlock);
    for (const { id } of news) {
      mgrCharacterStory.tryUnlock(id);
      if (mgrCharacterStory.getCharacterStoryRewardState(id).bUnlock) game.mgrDirector.openDialog('vCharacterStoryRewardDialog', { storyId: id });
    }
  }

  static isOpen(storyId: number): boolean {
    return Condition.holds(cfg.get_character_story_db(storyId)?.contidion, `character_story_db ${storyId}`);
  }

  // ——— rewards

  static getCharacterStoryRewardState(storyId: number): RewardState {
    return (mgrCharacterStory.record.characterStoryRewardState[storyId] ??= { bUnlock: false, bObtain: false });
  }
  static tryUnlock(storyId: number): void {
    const state = mgrCharacterStory.getCharacterStoryRewardState(storyId);
    if (state.bUnlock || !mgrCharacterStory.isOpen(storyId)) return;
    state.bUnlock = true;
    mgrCharacterStory.saveRecord();
  }
  static isCanObtainReward(storyId: number, bTip = true): boolean {
    const { bUnlock, bObtain } = mgrCharacterStory.getCharacterStoryRewardState(storyId);
    const refusal = bUnlock ? bObtain && '当前奖励已领取，请勿重复点击' : '完成对应任务即可领取风云录奖励';
    if (refusal && bTip) game.mgrTip.showMsgTip(refusal);
    return !refusal;
  }
  static tryObtainReward(storyId: number): void {
    if (!mgrCharacterStory.isCanObtainReward(storyId)) return;
    mgrCharacterStory.getCharacterStoryRewardState(storyId).bObtain = true;
    mgrCharacterStory.saveRecord();
    for (const [itemId, amount] of cfg.get_character_story_db(storyId)!.rewards) {
      game.mgrBag.addItemAmount(itemId, amount, '');
      game.mgrTip.addGotItemTip(itemId, amount);
    }
  }

  // ——— reading

  static isCharacterStoryClick(storyId: number): boolean {
    return mgrCharacterStory.record.clickCharacterStorys.includes(storyId);
  }
  static clickCharacterStory(storyId: number): void {
    if (mgrCharacterStory.isCharacterStoryClick(storyId) || !mgrCharacterStory.isOpen(storyId)) return;
    mgrCharacterStory.record.clickCharacterStorys.push(storyId);
    mgrCharacterStory.saveRecord();
  }
  /** Whether a person's pages have something new to read, or a reward to take. */
  static showTipInNpcItem(characterId: number): boolean {
    const { isCanObtainReward, isCharacterStoryClick, isOpen } = mgrCharacterStory;
    return (cfg.get_character_book_db(characterId)?.storyIds ?? []).some(
      (storyId) => isCanObtainReward(storyId, false) || (!isCharacterStoryClick(storyId) && isOpen(storyId)),
    );
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCharacterStory: typeof mgrCharacterStory;
  }
}
