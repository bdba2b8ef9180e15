/*
 * Runs a book with two levels: spreads of faces, and a person's page with a list of stories and
 * the text of the open one. The cell fillers are set before the lists get data; then the ids are
 * sorted into spreads and the first spread is shown. A touched face leads through openCharacter to
 * openStory and showStory, and the OK button leads back to showPages. The story cells read
 * curStoryId when they are filled, so it has to change before they are refreshed.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCharacterBookDialog.prefab';
import type { vCharacterBookNpcItem } from './vCharacterBookNpcItem';
import type { vCharacterBookRewardItem } from './vCharacterBookRewardItem';
import type { vCharacterBookStoryItem } from './vCharacterBookStoryItem';

/**
 * Also fixes which ids share a page: 1 to 9 on the first, 10 to 18 on the second.
 */
const ON_A_PAGE = 9;
const NOBODY = -1;
/** Design units: height of the visible text with a reward below, its height without one, and y of its upper edge. */
const WINDOW = { withReward: 208, alone: 360, top: 168 } as const;

/** The book of the town's people: two pages of faces, and two pages for each person. */
export class vCharacterBookDialog extends dialog<typeof prefab>() {
  private pageIndex = 0;
  /** Pair of pages → the people on its left and on its right page. */
  private characterIds: [number[], number[]][] = [];
  private curCharacterId = NOBODY;
  /**
   * NOBODY stands for "no story open" here as well.
   */
  private curStoryId = NOBODY;
  private faces!: ReuseList<number, vCharacterBookNpcItem>[];
  private stories!: ReuseList<number, vCharacterBookStoryItem>;

  override onResourceLoaded(): void {
    this.faces = [this.nodeListNpc1, this.nodeListNpc2].map((list) =>
      list.setTouchScrollEnabled(false).setCells('vCharacterBookNpcItem', (item: vCharacterBookNpcItem, characterId: number) => {
        item.fOnClick = (id) => this.openCharacter(id);
        item.fillData(characterId);
      }),
    );
    this.stories = this.nodeListStory.setCells('vCharacterBookStoryItem', (item: vCharacterBookStoryItem, storyId: number) => {
      item.fOnClick = (id) => this.openStory(id);
      item.fillData(storyId, this.curStoryId);
    });
    this.nodeRewardList.setCells('vCharacterBookRewardItem', (item: vCharacterBookRewardItem, [itemId, amount]: [number, number]) =>
      item.fillData(itemId, amount),
    );
    for (const id of game.mgrAnniversary2023.getCharacterIds(true)) {
      // The page follows from the id itself, not from its place in the list, so a missing id
      // leaves its page one face shorter. Ids count from 1: id 9 gives half 0, id 10 gives 1, id
      // 19 gives 2.
      const half = Math.ceil(id / ON_A_PAGE) - 1;
      // Even halves are left pages and odd ones right pages. Id 19 with half 2 lands on the left
      // of spread 1. The pair is created by the first id that needs it, so a spread without people
      // stays undefined, and hasPages relies on that.
      (this.characterIds[Math.floor(half / 2)] ??= [[], []])[(half % 2) as 0 | 1].push(id);
    }
    this.showPages();
    // vCharacterStoryRewardDialog sends this message when it closes; the visible faces then work
    // out their hearts and new marks again.
    MsgHandler.registerListeners(this, { [MESSAGE.MSG_REFRESH_CHARACTERBOOK]: () => this.faces.forEach((list) => list.refreshActiveCells()) });
  }

  // ——— pages with all people

  private showPages(): void {
    this.curCharacterId = NOBODY;
    // Without this reset, opening the same person again would stop at the comparison in openStory,
    // and the story would be neither recorded as clicked nor drawn.
    this.curStoryId = NOBODY;
    this.nodeNpcs.active = true;
    this.nodeNpcInfor.active = false;
    const open = this.characterIds[this.pageIndex] ?? [[], []];
    for (const [half, list] of this.faces.entries()) list.setDatas(open[half as 0 | 1]);
    // Spread 0 carries pages 1 and 2, spread 1 carries pages 3 and 4.
    this.labelPage1.string = `第${2 * this.pageIndex + 1}页`;
    this.labelPage2.string = `第${2 * this.pageIndex + 2}页`;
    this.buttonLeft.node.active = this.hasPages(this.pageIndex - 1);
    this.buttonRight.node.active = this.hasPages(this.pageIndex + 1);
  }
  private hasPages(index: number): boolean {
    // Index -1 also reads as undefined, so the left end needs no check of its own.
    return this.characterIds[index] !== undefined;
  }
  private leaf(step: 1 | -1, refusal: string): void {
    // Checked before the step, so that pageIndex stays on a spread that exists.
    if (!this.hasPages(this.pageIndex + step)) {
      game.mgrTip.showMsgTip(refusal);
      return;
    }
    this.pageIndex += step;
    this.showPages();
  }
  onTouchButtonLeft(): void {
    this.leaf(-1, '当前在第一页，不能继续了');
  }
  onTouchButtonRight(): void {
    this.leaf(1, '当前已经在最后一页了，前面的区域，以后再来');
  }

  // ——— a person and their stories

  private openCharacter(characterId: number): void {
    this.curCharacterId = characterId;
    this.nodeNpcs.active = false;
    this.nodeNpcInfor.active = true;
    const { name, header, introduction } = cfg.get_character_book_db(characterId)!;
    if (header) this.spriteNpc.loadSpriteFrameAdaptDouble(header);
    this.labelName.string = name;
    this.labelIntroduction.string = introduction;
    const storyIds = game.mgrAnniversary2023.getCharacterStoryIds(this.curCharacterId);
    // The list gets its ids before the first story is opened, because openStory refreshes the
    // cells to mark the open one.
    this.stories.setDatas(storyIds);
    if (storyIds[0]) this.openStory(storyIds[0]);
  }
  private openStory(storyId: number): void {
    // A touch on the story already open changes nothing, so the reader keeps their place in the
    // text.
    if (storyId === this.curStoryId) return;
    this.curStoryId = storyId;
    // The click is recorded before the cells are refreshed, since each cell asks for it to decide
    // on its red point.
    game.mgrCharacterStory.clickCharacterStory(storyId);
    this.stories.refreshActiveCells();
    this.showStory();
  }
  private showStory(): void {
    const { mgrCharacterStory } = game;
    const { title, content, rewards } = cfg.get_character_story_db(this.curStoryId)!;
    this.labelTitle.string = title;
    this.labelDesc.string = content;
    const hasReward = rewards.length > 0;
    this.nodeRewardDesc.active = hasReward;
    const height = hasReward ? WINDOW.withReward : WINDOW.alone;
    this.nodeView.node.setContentSize(this.nodeView.node.width, height);
    // Keeps the upper edge at 168 whatever the height: y is 168 - 104 = 64 with a reward and 168 -
    // 180 = -12 without one.
    this.nodeView.node.y = WINDOW.top - height / 2;
    this.nodeView.refit();
    this.nodeView.scrollToTop();
    if (!hasReward) return;
    // The unlock is tried before the state is read, so the state below already includes its
    // result.
    mgrCharacterStory.tryUnlock(this.curStoryId);
    const taken = mgrCharacterStory.getCharacterStoryRewardState(this.curStoryId).bObtain;
    this.nodeNoObtain.active = !taken;
    this.nodeRewardList.active = taken;
    if (taken) this.nodeRewardList.setDatas(rewards);
    else CustomTween.rotateForever(this.nodeRewardLight.node, 5);
  }

  onTouchButtonObtainReward(): void {
    // showStory reads the state again afterwards, so the reward appears as taken only if the
    // manager says so.
    game.mgrCharacterStory.tryObtainReward(this.curStoryId);
    this.showStory();
  }
  onTouchButtonOk(): void {
    // Goes back to the faces instead of closing the book.
    this.showPages();
  }
}
